/**
 * The drawings of a panda's head, as parts of an SVG. Its neck lies at 0 0, and the face is 780 wide.
 * The head on the map and the figures of the demo server are both made of them.
 */

/** How far the face has turned to the right: 0 looks at us, 1 looks where it goes. */
type Turn = 0 | 1;

/**
 * The drawings below name these gradients by id, as in url(#dark), so a picture made of them must
 * carry this text in its defs, as petHead does. A gradient measures itself by the box of the shape
 * it fills. One "dark" therefore suits both the round ear and the slim patch around an eye, with
 * no sizes of their own here.
 */
export const furColours = `
<linearGradient id="fur" x2="0" y2="1"><stop offset=".45" stop-color="#fffefb"/><stop offset="1" stop-color="#e3dcea"/></linearGradient>
<radialGradient id="dark" cx=".38" cy=".25" r=".95"><stop stop-color="#655a70"/><stop offset=".5" stop-color="#433b4d"/><stop offset="1" stop-color="#2c2634"/></radialGradient>
<radialGradient id="blush"><stop stop-color="#ff8f9c" stop-opacity=".8"/><stop offset="1" stop-color="#ffa9b0" stop-opacity="0"/></radialGradient>
<linearGradient id="eye" x2="0" y2="1"><stop offset=".2" stop-color="#1b1218"/><stop offset=".75" stop-color="#5b3524"/><stop offset="1" stop-color="#a86a3c"/></linearGradient>
<linearGradient id="leaf" x2="0" y2="1"><stop stop-color="#a5e466"/><stop offset="1" stop-color="#4caf45"/></linearGradient>
<radialGradient id="gold" cx=".4" cy=".3" r=".9"><stop stop-color="#fff3a3"/><stop offset=".5" stop-color="#ffd23e"/><stop offset="1" stop-color="#f59f17"/></radialGradient>`;

/**
 * Drawn around its own 0 0, so whoever uses it moves it into place. The two inner ovals sit a
 * little to the right, which makes this the ear on the left of the picture; the other one is the
 * same text mirrored with scale(-1 1).
 */
export const ear = `<circle r="104" fill="url(#dark)"/><ellipse cx="4" cy="16" rx="56" ry="58" fill="#7d6b84"/><ellipse cx="6" cy="26" rx="40" ry="42" fill="#a98ba3"/>`;

/**
 * The dark fur around an eye. `wide` is half its width, and `slant` is in degrees. The oval is
 * rotated first and moved afterwards, so it tilts about its own middle and `x` stays its centre.
 */
const patch = (x: number, slant: number, wide: number) =>
  `<ellipse rx="${wide}" ry="118" transform="translate(${x} -246) rotate(${slant})" fill="url(#dark)"/>`;

/**
 * The outline stays the same for both turns; only what lies on it moves. Later shapes cover
 * earlier ones, so eyes and mouth have to be added after this text, or the patches and the fur
 * would hide them.
 */
export const face = (turn: Turn): string => {
  // Each feature takes its own share of this shift, which gives the face its roundness. At turn 1
  // the nose moves by 128 × 1.1 = 140.8, the left patch by 128 to -44, and the right patch by only
  // 110.08 to 282.08. What nears the far edge also gets narrower: that patch shrinks from 92 to
  // 74, and the right cheek from 82 to 40.
  const shift = turn * 128;
  return `<path d="M0-592C236-592 392-452 396-262C400-82 222 12 0 12S-400-82-396-262C-392-452-236-592 0-592Z" fill="url(#fur)" stroke="#d8cde0" stroke-width="5"/>
<path d="M-150-540Q-40-584 80-570" stroke="#fff" stroke-width="26" stroke-linecap="round" fill="none" opacity=".9"/>
${patch(-172 + shift, 28, 92)}${patch(172 + shift * 0.86, -28, 92 - turn * 18)}
<ellipse cx="${-272 + shift * 1.1}" cy="-128" rx="82" ry="56" fill="url(#blush)"/><ellipse cx="${272 + shift * 0.4}" cy="-128" rx="${82 - turn * 42}" ry="56" fill="url(#blush)"/>
<path d="M${shift * 1.1}-186c30 0 46 10 46 25 0 20-26 35-46 35s-46-15-46-35c0-15 16-25 46-25Z" fill="#33293a"/><ellipse cx="${shift * 1.1 - 10}" cy="-172" rx="17" ry="7" fill="#fff" opacity=".55"/>`;
};

/**
 * `wide` is half the width of the white; the coloured part is 8 less on either side, so a rim
 * remains at every width. The two glints keep their size and place, even in a narrowed eye.
 */
const eyeAt = (x: number, wide: number) => `<g transform="translate(${x} -250)">
<ellipse rx="${wide}" ry="68" fill="#fff"/><ellipse cy="4" rx="${wide - 8}" ry="60" fill="url(#eye)"/>
<circle cx="-17" cy="-24" r="21" fill="#fff"/><circle cx="18" cy="25" r="10" fill="#fff" opacity=".85"/></g>`;
/**
 * Middles of the left and the right eye. At turn 1 they are -22 and 278 instead of -160 and 160:
 * the far eye moves less, so the gap closes from 320 to 300. The numbers go with the patches in
 * `face`; change both together, or the eyes slide off the dark fur.
 */
const eyePlaces = (turn: Turn): [number, number] => [-160 + turn * 138, 160 + turn * 118];

/**
 * Only the far eye narrows, from 60 to 51 at turn 1.
 */
export const openEyes = (turn: Turn): string => {
  const [left, right] = eyePlaces(turn);
  return eyeAt(left, 60) + eyeAt(right, 60 - turn * 9);
};
/** Of a child that laughs, or sleeps. */
export const closedEyes = (curve: number): string =>
  eyePlaces(0)
    .map((x) => `<path d="M${x - 48}-246q48 ${curve} 96 0" class="line" stroke="#fff"/>`)
    .join('');
/** Of a child that begs. */
export const sadEyes = `${openEyes(0)}<path d="M-224-238L-98-294A66 74 0 0 0-224-238ZM224-238L98-294A66 74 0 0 1 224-238Z" fill="#433b4d" stroke="#433b4d" stroke-width="6"/>
<path d="M-236-396q50-8 96-44M236-396q-50-8-96-44" class="line" stroke="#433b4d"/>`;

/**
 * 141 is the way the nose goes in `face`, 128 × 1.1, rounded. The mouth so stays beneath it.
 */
const mouthAt = (turn: Turn) => turn * 141;
/**
 * A short line down from the nose, then two curves that end 56 to either side of it. The steps are
 * relative, so the first point alone moves the whole mouth.
 */
export const smile = (turn: Turn): string =>
  `<path d="M${mouthAt(turn)}-128v18m-56-6q14 34 56 8q42 26 56-8" class="line" stroke="#33293a"/>`;
/**
 * Has no turn, like `sadEyes`: it fits only a face that looks at us.
 */
export const sadMouth = `<path d="M-44-66q14-34 44-34t44 34" class="line" stroke="#33293a"/>`;
/**
 * Brings its own stroke settings, so unlike the other two mouths it does not need `strokes`. The
 * tongue comes second to lie on the red.
 */
export const openMouth = `<path d="M-62-116Q0-96 62-116Q60-22 0-22T-62-116Z" fill="#a83246" stroke="#33293a" stroke-width="11" stroke-linejoin="round"/><path d="M-36-46Q0-82 36-46Q20-28 0-28T-36-46Z" fill="#ff8b8f"/>`;

/** It grows with the panda: a sprout, a bud, a star. */
export const sprouts: readonly string[] = [
  `<path d="M0 10Q6-30 0-62" class="stem"/><path d="M0-56C-14-112-60-134-112-122-104-74-58-46 0-56Z" fill="url(#leaf)"/><path d="M0-56C8-120 60-150 118-134 108-80 62-46 0-56Z" fill="url(#leaf)"/><path d="M-80-104Q-40-92-8-62M84-114Q40-100 8-62" class="vein"/>`,
  `<path d="M0 10Q8-50 0-112" class="stem"/><path d="M0-40C-20-96-74-112-126-94-112-48-60-22 0-40Z" fill="url(#leaf)"/><path d="M0-40C16-100 72-122 130-102 118-52 64-22 0-40Z" fill="url(#leaf)"/><path d="M-92-82Q-46-72-8-44M94-88Q46-78 8-44" class="vein"/><path d="M0-204C40-176 54-140 34-112 14-94-14-94-34-112-54-140-40-176 0-204Z" fill="url(#gold)"/><path d="M-36-112Q-20-140 0-104 20-140 36-112 20-86 0-86T-36-112Z" fill="url(#leaf)"/>`,
  `<path d="M0 10Q8-40 0-96" class="stem"/><path d="M0-30C-20-86-78-100-132-80-116-34-62-10 0-30Z" fill="url(#leaf)"/><path d="M0-30C16-90 76-110 136-88 122-38 66-10 0-30Z" fill="url(#leaf)"/><path d="M-96-68Q-50-60-8-34M98-74Q50-66 8-34" class="vein"/><path d="M0-266L32-200 104-190 52-140 64-68 0-102-64-68-52-140-104-190-32-200Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="26" stroke-linejoin="round"/><g fill="#7a4a12"><circle cx="-22" cy="-156" r="8"/><circle cx="22" cy="-156" r="8"/></g><path d="M-14-138q14 14 28 0" stroke="#7a4a12" stroke-width="7" stroke-linecap="round" fill="none"/><path d="M-30-206q10-16 18-32" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity=".8"/>`,
];

/** What each outfit puts on the head, and how far that lifts the sprout. */
export const hats: readonly { drawn: string; lifts: number }[] = [
  { drawn: '', lifts: 0 },
  {
    // a duckling
    lifts: 92,
    drawn: `<path d="M-236-520C-236-640-130-700 0-700S236-640 236-520Q120-566 0-566T-236-520Z" fill="#ffd23e"/><path d="M-236-520Q-120-566 0-566T236-520L226-488Q120-534 0-534T-226-488Z" fill="#f2a81d"/>
<path d="M-98-586Q0-640 98-586 112-548 0-540-112-548-98-586Z" fill="#ff8a3c"/><path d="M-90-574Q0-592 90-574" stroke="#d9601c" stroke-width="8" fill="none" stroke-linecap="round"/>
<g fill="#3a2a1c"><circle cx="-92" cy="-640" r="19"/><circle cx="92" cy="-640" r="19"/></g><g fill="#fff"><circle cx="-98" cy="-647" r="7"/><circle cx="86" cy="-647" r="7"/></g>`,
  },
  {
    // a sailor's cap
    lifts: 104,
    drawn: `<path d="M-206-600C-250-690-120-720 0-716S250-690 206-600Z" fill="#fff"/><path d="M-206-600C-250-690-120-720 0-716-110-700-160-650-150-600Z" fill="#e2ebf7"/>
<path d="M-212-606Q0-668 212-606L200-530Q0-594-200-530Z" fill="#2f6fd6"/><path d="M-205-566Q0-628 205-566" stroke="#fff" stroke-width="10" fill="none"/>
<g stroke="#ffd23e" stroke-width="11" fill="none" stroke-linecap="round"><circle cy="-676" r="9"/><path d="M0-664v50M-24-648h48M-36-636q6 26 36 26t36-26"/></g>`,
  },
  {
    // a wizard's hat
    lifts: 262,
    drawn: `<path d="M-176-590Q-100-700-52-856-40-892 6-878 70-850 62-800 110-690 176-590Q0-640-176-590Z" fill="#7b4fd0"/><path d="M6-878Q70-850 62-800 110-690 176-590 130-606 84-614 60-740 6-878Z" fill="#6238b4"/>
<path d="M-262-536C-250-600-120-630 0-630S250-600 262-536Q130-580 0-580T-262-536Z" fill="#8d62e2"/><path d="M-180-600Q0-652 180-600L186-574Q0-624-186-574Z" fill="#ffd23e"/>
<g fill="#ffe27a"><path d="M-40-764l10 20 22 3-16 16 4 22-20-10-20 10 4-22-16-16 22-3Z"/><path d="M60-700l8 16 18 3-13 13 3 18-16-9-16 9 3-18-13-13 18-3Z"/><circle cx="14" cy="-812" r="9"/><circle cx="-70" cy="-676" r="8"/></g>`,
  },
  {
    // a cap for the New Year
    lifts: 96,
    drawn: `<path d="M-200-548C-206-660-110-712 0-712S206-660 200-548Q0-610-200-548Z" fill="#e5413a"/><path d="M-66-574Q-70-680 0-712 70-680 66-574M0-712V-584" stroke="#b92a2c" stroke-width="8" fill="none"/>
<path d="M-208-560Q0-624 208-560L200-506Q0-570-200-506Z" fill="#ffc53a"/><path d="M-196-534Q0-598 196-534" stroke="#d98a16" stroke-width="7" fill="none" stroke-dasharray="2 26" stroke-linecap="round"/>
<circle cy="-588" r="30" fill="#3fc28c" stroke="#fff0b8" stroke-width="9"/><circle cx="-8" cy="-597" r="8" fill="#fff" opacity=".8"/>`,
  },
];

/**
 * Without these rules the open curves would be filled with black and drawn with hairlines. "line"
 * sets no colour, because a rule here would win over the stroke attribute that each such path
 * brings.
 */
export const strokes = `<style>.line{fill:none;stroke-width:13;stroke-linecap:round;stroke-linejoin:round}.stem{fill:none;stroke:#58b048;stroke-width:17;stroke-linecap:round}.vein{fill:none;stroke:#3c9638;stroke-width:6;stroke-linecap:round;opacity:.6}</style>`;

/** The whole head as a picture. */
export function petHead(stage: number, cloth: number, isHungry: boolean): string {
  // `cloth` counts from 0, the bare head, to 4, and `stage` from 0 to 2. A `cloth` beyond the list
  // throws here; a `stage` beyond it would put NaN into the viewBox.
  const { drawn, lifts } = hats[cloth];
  // Upper edge of the picture, above the hat and the sprout. Stage 0 without a hat gives 20 - 592
  // - 0 - 140 = -712 and a height of 742; stage 2 with the wizard's hat gives -1119 and 1149. The
  // lower edge stays at 30 and the width at 880, so the proportions change with stage and outfit.
  const top = 20 - 592 - lifts - [140, 210, 285][stage];
  // The order is the depth: ears and sprout go behind the face, which hides the foot of the stem,
  // and the hat comes last, over both. A hat raises the sprout by `lifts`, the same number that
  // raises the upper edge.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-440 ${top} 880 ${30 - top}"><defs>${furColours}</defs>${strokes}
<g transform="translate(-288 -500)">${ear}</g><g transform="translate(288 -500) scale(-1 1)">${ear}</g><g transform="translate(0 ${-585 - lifts})">${sprouts[stage]}</g>
${face(0)}${isHungry ? sadEyes + sadMouth : openEyes(0) + smile(0)}${drawn}</svg>`;
}
