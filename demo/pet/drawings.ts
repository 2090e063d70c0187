/*
 * Builds the panda's parts as pieces of SVG text under names that the figures' bones refer to.
 * `parts` asks the drawing functions for front and side views and wraps their text with a box, as
 * one look or as five in outfit order. The outfit number is at once the index into colours, hats
 * and shoes and the end of a gradient's id. Looks find their gradients by id, so `colours` has to
 * stand in the same SVG.
 */
import * as head from '../../learning/lib/petHead.ts';

/**
 * The parts of the panda. Each is drawn around the joint on which it turns; all outfits of a part share its box.
 * "Side" parts belong to the panda that walks to the right.
 */
export interface Part {
  /** Left, top, width and height, counted from the joint. */
  box: [x: number, y: number, width: number, height: number];
  /** One drawing for each outfit, or one for all. */
  looks: string[];
}

/**
 * The layout reads the position in `looks` as the outfit number, so these stay in sequence and
 * match the rows of `cloths`.
 */
const OUTFITS = [0, 1, 2, 3, 4];
const everywhere = (box: Part['box'], drawn: string): Part => ({ box, looks: [drawn] });
/**
 * A drawing may be empty, as `cape` is for four outfits, but its entry must stay, or later outfits
 * would slide to a wrong index.
 */
const dressed = (box: Part['box'], draw: (cloth: number) => string): Part => ({
  box,
  looks: OUTFITS.map(draw),
});

/** Main colour, its shade, its light and the colour of what stands out. */
const cloths = [
  ['', '', '', ''],
  ['#ffd23e', '#eda51c', '#ffe684', '#ff8a3c'],
  ['#ffffff', '#cfdcf0', '#ffffff', '#2f6fd6'],
  ['#8256d8', '#5f36b0', '#a483ee', '#ffd23e'],
  ['#e5413a', '#b92a2c', '#f87a66', '#ffc53a'],
];

/**
 * A row without a main colour adds no gradient, yet the index still counts it, so the number in
 * the id stays equal to the outfit.
 */
export const colours = `${head.furColours}<radialGradient id="shine"><stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>${cloths
  .map(
    ([main, shade, light], i) =>
      main &&
      `<linearGradient id="cloth${i}" x2="0" y2="1"><stop stop-color="${light}"/><stop offset=".4" stop-color="${main}"/><stop offset="1" stop-color="${shade}"/></linearGradient>`,
  )
  .join('')}`;

/**
 * `turn` is 0 for the front and 1 for the side view. Here it only shifts the light by 40 units;
 * the outline stays, so the same coats fit both views.
 */
const belly = (turn: number) =>
  `<path d="M0-430C150-430 226-300 222-170 218-40 120 20 0 20S-218-40-222-170C-226-300-150-430 0-430Z" fill="url(#fur)" stroke="#d8cde0" stroke-width="5"/>
<path d="M-196-296Q-150-430 0-430T196-296Q120-336 0-336T-196-296Z" fill="#3b3444"/><ellipse cx="${turn * 40}" cy="-130" rx="150" ry="130" fill="url(#shine)"/>`;

/** The shape of a coat that ends at a height, a little wider than the panda. */
const coat = (cloth: number, hem: number, flare: number) =>
  `<path d="M0-440C150-440 222-330 232-200Q${240 + flare}-100 ${214 + flare} ${hem}Q0 ${hem + 52}-${214 + flare} ${hem}-${240 + flare}-100-232-200C-222-330-150-440 0-440Z" fill="url(#cloth${cloth})"/>`;
const button = (x: number, y: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="17" fill="${colour}"/><circle cx="${x - 5}" cy="${y - 5}" r="5" fill="#fff" opacity=".7"/>`;

/**
 * The result must follow `belly` in the text, because SVG paints later elements on top. Outfit 0
 * matches no case and stays bare.
 */
function garment(cloth: number, turn: number): string {
  // The middle of the front moves 78 units to the right in the side view, and collars stretch
  // unevenly with it: for outfit 2 the points at 150 on both sides become 173.4 on the right (150
  // + 78 * 0.3) and 103.2 on the left (150 - 78 * 0.6).
  const middle = turn * 78;
  const [, shade, , accent] = cloths[cloth];
  // In these paths a minus sign often also separates two numbers. A value placed after a written
  // minus must therefore stay positive, or two signs would meet and break the path.
  if (cloth === 1)
    return `${coat(1, 2, 12)}<path d="M${middle}-420Q${middle + turn * 30}-200 ${middle}-8" stroke="${shade}" stroke-width="9" fill="none"/>
${[-270, -180, -90].map((y) => button(middle + turn * 10 + 34, y, accent)).join('')}
<path d="M-168-150h92v44q0 40-46 40t-46-40Z" fill="${shade}" opacity=".55"/><path d="M-172-160h100" stroke="#fff3b8" stroke-width="13" stroke-linecap="round"/>
<path d="M-222 2Q0 56 222 2" stroke="${accent}" stroke-width="15" fill="none" stroke-linecap="round"/>`;
  if (cloth === 2)
    return `${coat(2, -70, 0)}<path d="M-230-150Q0-96 230-150M-233-108Q0-54 233-108" stroke="${accent}" stroke-width="15" fill="none"/>
<path d="M-206-330Q0-430 206-330L${150 + middle * 0.3}-226 ${middle}-262-${150 - middle * 0.6}-226Z" fill="${accent}"/><path d="M-168-304L-${126 - middle * 0.6}-250 ${middle}-284 ${126 + middle * 0.3}-250 170-304" stroke="#fff" stroke-width="8" fill="none" stroke-linejoin="round"/>
<g transform="translate(${middle} -262)"><path d="M0 0C-30-46-96-44-92-4-90 36-34 34 0 0ZM0 0C30-46 96-44 92-4 90 36 34 34 0 0Z" fill="#ef4b46"/><path d="M-8 4L-44 92-6 74ZM8 4L44 92 6 74Z" fill="#d33230"/><circle r="21" fill="#ff756b"/></g>`;
  if (cloth === 3)
    return `${coat(3, -6, 26)}<path d="M-238-22Q0 34 238-22" stroke="${accent}" stroke-width="17" fill="none" stroke-linecap="round"/>
<g fill="#ffe27a"><path d="M-128-190l13 27 30 4-22 21 6 30-27-15-27 15 6-30-22-21 30-4Z"/><path d="M138-130l10 21 23 3-17 16 4 23-20-11-20 11 4-23-17-16 23-3Z"/><circle cx="-60" cy="-84" r="11"/><circle cx="104" cy="-226" r="10"/><circle cx="40" cy="-60" r="8"/></g>
<path d="M-200-330Q0-240 200-330L210-286Q0-190-210-286Z" fill="${shade}"/><g transform="translate(${middle} -246)"><circle r="35" fill="url(#gold)" stroke="#fff3b8" stroke-width="8"/><path d="M8-20a21 21 0 1 0 12 30 24 24 0 0 1-12-30Z" fill="#8a5a10"/></g>`;
  if (cloth === 4)
    return `${coat(4, -40, 8)}<path d="M-224-40Q0 14 224-40" stroke="#fff8ec" stroke-width="34" fill="none" stroke-linecap="round"/><path d="M${middle}-420V-14" stroke="${shade}" stroke-width="9"/>
${[-270, -184, -98].map((y) => `<path d="M${middle - 62} ${y}h124" stroke="${accent}" stroke-width="13" stroke-linecap="round"/><circle cx="${middle}" cy="${y}" r="17" fill="${accent}"/><circle cx="${middle - 68}" cy="${y}" r="12" fill="none" stroke="${accent}" stroke-width="8"/><circle cx="${middle + 68}" cy="${y}" r="12" fill="none" stroke="${accent}" stroke-width="8"/>`).join('')}
<g fill="none" stroke="${accent}" stroke-width="8" opacity=".85"><circle cx="-152" cy="-150" r="34"/><path d="M-170-150h36M-152-168v36"/></g><path d="M-170-334Q0-262 170-334L180-304Q0-226-180-304Z" fill="${accent}"/>`;
  return '';
}

/**
 * Drawn downwards from the shoulder at 0 0. The sleeve comes after the fur and ends above the paw,
 * which stays visible.
 */
const arm = (cloth: number) => {
  const [, shade, , accent] = cloths[cloth];
  const trim = cloth === 4 ? '#fff8ec' : accent;
  // Outfit 3 has the widest sleeves. Its cuff reaches 109.5 on the right (100 and half the stroke
  // of 19), just inside the 114 that the box of `arm` allows.
  return `<path d="M-62-8C-62-60 62-60 66 0L78 150C84 250-66 256-68 160Z" fill="url(#dark)"/><path d="M-34 176Q-30 214 6 222" stroke="#7d7088" stroke-width="9" stroke-linecap="round" fill="none" opacity=".7"/>${
    cloth
      ? `<path d="M-70-6C-72-76 70-76 74 0L${cloth === 3 ? 104 : 86} 122Q4 152-${cloth === 3 ? 96 : 78} 122Z" fill="url(#cloth${cloth})" stroke="${shade}" stroke-width="4"/><path d="M-${cloth === 3 ? 92 : 76} 116Q4 146 ${cloth === 3 ? 100 : 84} 116" stroke="${trim}" stroke-width="19" fill="none" stroke-linecap="round"/>`
      : ''
  }`;
};

/** Boots go with the raincoat, shoes with the others. */
const leg = (cloth: number, toes: number) => {
  // `toes` moves only the front of the foot; the heel stays under the leg. With 34 the tip goes
  // from 92 to 126, so the box of `sideLeg` is 40 units wider than that of `leg`.
  const foot = `M-88 128C-88 84-60 70 0 70S${84 + toes} 80 ${92 + toes} 128Q${90 + toes} 152 ${64 + toes} 152H-62Q-88 152-88 128Z`;
  // Outfits without a colour here fall back to dark fur. The orange of outfit 1 is repeated in the
  // shaft of the boot below, so change both together.
  const shoes = ['', '#ff8a3c', '#2f6fd6', '#5f36b0', '#3b3444'];
  return `<path d="M-78-40C-78-90 78-90 78-40L82 110Q0 150-82 110Z" fill="url(#dark)"/>${
    cloth === 1
      ? `<path d="M-84 20Q0 40 84 20L86 110H-86Z" fill="#ff8a3c"/><path d="M-84 24Q0 44 84 24" stroke="#ffb37a" stroke-width="15" fill="none" stroke-linecap="round"/>`
      : ''
  }<path d="${foot}" fill="${shoes[cloth] || 'url(#dark)'}"/>${
    cloth
      ? `<path d="M-84 140H${88 + toes}" stroke="#fff" stroke-width="14" stroke-linecap="round" opacity=".85"/><path d="M${-30 + toes} 88q26-8 54 4" stroke="#fff" stroke-width="11" stroke-linecap="round" fill="none" opacity=".5"/>`
      : `<path d="M${-22 + toes} 92q26-10 56 2" stroke="#7d7088" stroke-width="11" stroke-linecap="round" fill="none" opacity=".7"/>`
  }`;
};

/** What hangs behind the panda. */
const cape = (cloth: number) =>
  cloth === 3
    ? `<path d="M-150 0H150Q250 190 300 372 230 350 190 384 130 350 80 390 30 352-20 388-70 350-120 390-180 352-230 380-270 356-300 372-250 190-150 0Z" fill="#4c2a96"/><path d="M-150 0H150L190 120H-190Z" fill="#6238b4"/>`
    : '';

/**
 * The joint stays at the origin even where a box moves away from it: the side smile starts 50
 * units to the right of its joint. The eyes are drawn at their height on the head and pushed down
 * by 250, which the bones undo with a `y` of -250.
 */
const headParts = (turn: 0 | 1) => ({
  hat: dressed(
    [-290, -900, 580, 420],
    (cloth) => `<g transform="translate(${turn * 34} 0)">${head.hats[cloth].drawn}</g>`,
  ),
  face: everywhere([-410, -604, 830, 626], head.face(turn)),
  ear: everywhere([-112, -112, 224, 224], head.ear),
  smile: everywhere([-90 + turn * 140, -140, 180, 80], head.smile(turn)),
  // They close towards their middle.
  eyes: everywhere(
    [-230 + turn * 130, -76, 460, 152],
    `<g transform="translate(0 250)">${head.openEyes(turn)}</g>`,
  ),
});

/** `stage` decides what grows on its head. */
export const parts = (stage: number): Record<string, Part> => {
  const front = headParts(0);
  const side = headParts(1);
  // Only the sprout depends on `stage`; other parts have one size and the bones scale them. The
  // keys must match `part` in the bones. The ear is the same in both views, so it has no side key.
  // `openMouth` is pushed down by 70 to turn and shrink around its middle, and its bone stands at
  // -70 in return.
  return {
    ...front,
    sideFace: side.face,
    sideHat: side.hat,
    sideSmile: side.smile,
    sideEyes: side.eyes,
    sprout: everywhere([-150, -290, 300, 310], head.sprouts[stage]),
    sleepingEyes: everywhere([-230, -270, 460, 80], head.closedEyes(52)),
    laughingEyes: everywhere([-230, -320, 460, 90], head.closedEyes(-62)),
    sadEyes: everywhere([-250, -460, 500, 290], head.sadEyes),
    sadMouth: everywhere([-60, -116, 120, 70], head.sadMouth),
    openMouth: everywhere([-76, -60, 152, 120], `<g transform="translate(0 70)">${head.openMouth}</g>`),
    body: dressed([-284, -450, 568, 500], (cloth) => belly(0) + garment(cloth, 0)),
    sideBody: dressed([-284, -450, 568, 500], (cloth) => belly(1) + garment(cloth, 1)),
    arm: dressed([-112, -74, 226, 316], arm),
    leg: dressed([-98, -92, 196, 250], (cloth) => leg(cloth, 0)),
    sideLeg: dressed([-98, -92, 236, 250], (cloth) => leg(cloth, 34)),
    cape: dressed([-304, -4, 608, 400], cape),
    z: everywhere(
      [-50, -50, 100, 100],
      '<path d="M-26-30H28L-28 30H28" stroke="#5d7fd6" stroke-width="17" stroke-linecap="round" stroke-linejoin="round" fill="none"/>',
    ),
    heart: everywhere(
      [-60, -50, 120, 110],
      '<path d="M0 44C-70 4-54-44-24-40-8-38 0-26 0-18 0-26 8-38 24-40 54-44 70 4 0 44Z" fill="#ff6f86" stroke="#fff" stroke-width="7"/>',
    ),
    shadow: everywhere([-300, -46, 600, 92], '<ellipse rx="290" ry="42" fill="#2c3a52" opacity=".22"/>'),
  };
};

export const styles = head.strokes;
/** How far each hat lifts the sprout. */
export const lifts = head.hats.map((hat) => hat.lifts);
