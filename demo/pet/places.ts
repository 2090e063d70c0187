/** Where the panda lives: pictures of 2048 × 1536, whose lower sixth is the ground on which it walks. */

interface Place {
  /**
   * Spread into `fading` by placePicture, so the three colours lie at the top, the middle and the
   * bottom of the whole picture.
   */
  sky: [top: string, middle: string, bottom: string];
  /**
   * SVG markup in the 2048 × 1536 field, painted in the order in which it is written, so what is
   * far away must come first. It may bring its own definitions, but the ids "sky" and "cloud"
   * belong to placePicture, which defines them for all places.
   */
  drawn: string;
}

/** Always the same chance. */
const random = (i: number) => Math.abs((Math.sin(i * 127.1 + 3.7) * 43_758.5453) % 1);
/**
 * Draws `count` items and joins their markup. Each item gets a function that turns a salt into its
 * own number from 0 up to 1: the same salt gives the same number again, another salt a different
 * one, so at(1) can serve twice as one x. Item 2 with salt 5 reads random(31). Keep salts below
 * 13, or an item would share numbers with its neighbour: salt 14 of item 0 is salt 1 of item 1.
 */
const many = (count: number, draw: (i: number, random: (salt: number) => number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i, (salt) => random(i * 13 + salt))).join('');
/**
 * Sets down a shape from the definitions. The scale acts first and around the shape's own origin,
 * the move after it. As trees, houses and flowers are drawn upwards from y = 0, x and y tell where
 * the foot stands, whatever the scale.
 */
const use = (id: string, x: number, y: number, scale = 1, more = '') =>
  `<use href="#${id}" transform="translate(${x} ${y}) scale(${scale})" ${more}/>`;
/**
 * Like `use`, but flipped around the foot by the negative scale in x. The palm's crown lies 86 to
 * the right of its foot; mirrored at 1930 with scale 1.08 it comes to lie about 93 to the left,
 * near 1837.
 */
const mirrored = (id: string, x: number, y: number, scale = 1) =>
  `<use href="#${id}" transform="translate(${x} ${y}) scale(${-scale} ${scale})"/>`;
/**
 * A gradient from top to bottom with its colours evenly spaced: three lie at 0, 0.5 and 1, two at
 * 0 and 1. At least two are needed, since one alone would divide by zero. Without x2="0" it would
 * run aslant, because SVG lets x2 default to the full width.
 */
const fading = (id: string, ...stops: string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops.map((colour, i) => `<stop offset="${i / (stops.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient>`;

/**
 * A white shape with a bluish underside laid over it. Its flat base lies 40 below its origin, not
 * on it, so a cloud set at y = 330 with scale 0.9 ends at 366.
 */
const cloud = `<g id="cloud"><path d="M-190 40C-250 40-256-30-196-38-190-96-110-112-76-70-44-150 84-146 100-64 150-96 208-58 194-14 246-8 240 40 190 40Z" fill="#fff"/><path d="M-190 40C-232 40-248 6-228-16-190 16-60 20 60 10 140 2 200 0 224 4 230 26 214 40 190 40Z" fill="#dbeaf8" opacity=".8"/></g>`;
/**
 * The round spot from which `tree` builds its crown: shade first, then the main colour, then light
 * and dots over it.
 */
const puff = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

/** A tree with a round crown in three shades. */
const tree = (id: string, dark: string, main: string, light: string, dots: string) =>
  `<g id="${id}"><path d="M-34 0C-20-120-30-220-70-300L-40-312C-20-270-6-250 0-232 8-270 30-300 62-330L84-312C40-250 34-130 46 0Q0 18-34 0Z" fill="#8a5a3c"/><path d="M8 4C14-120 12-200 30-270 34-130 34-60 46 0Z" fill="#6f452c"/>
${[
  [-150, -350, 110],
  [140, -370, 120],
  [0, -330, 130],
  [-80, -470, 130],
  [90, -490, 120],
  [0, -560, 105],
]
  .map(([x, y, r]) => puff(x, y + 16, r, dark))
  .join('')}
${[
  [-150, -362, 96],
  [136, -386, 104],
  [-10, -356, 110],
  [-84, -484, 114],
  [84, -504, 104],
  [-4, -572, 90],
]
  .map(([x, y, r]) => puff(x, y, r, main))
  .join('')}
${[
  [-176, -392, 52],
  [104, -420, 58],
  [-110, -520, 66],
  [50, -544, 54],
  [-28, -598, 50],
]
  .map(([x, y, r]) => puff(x, y, r, light))
  .join('')}
${many(26, (_, at) => {
  const far = Math.sqrt(at(1)) * 0.9;
  return puff(Math.cos(at(2) * 7) * far * 200, -452 + Math.sin(at(2) * 7) * far * 175, 7 + at(3) * 8, dots);
})}</g>`;

/**
 * Five petals, 72 degrees apart. Each is moved to the head at y = -64 and turned there; in the
 * other order the turns would scatter them around the foot. An ellipse with its middle at -17 and
 * a radius of 17 just touches the head's centre, where the heart, drawn last, covers the joints.
 */
const flower = (id: string, petal: string, heart: string) =>
  `<g id="${id}"><path d="M0 0Q4-30 0-58" stroke="#4f9c3a" stroke-width="7" fill="none"/><path d="M0-16Q-30-44-40-22-24-4 0-10Z" fill="#6bbf4b"/>${[0, 72, 144, 216, 288].map((turn) => `<ellipse cy="-17" rx="12" ry="17" transform="translate(0 -64) rotate(${turn})" fill="${petal}"/>`).join('')}<circle cy="-64" r="10" fill="${heart}"/></g>`;
/**
 * One closed outline of blades whose base lies on y = 0, so that a tuft can be set down by its
 * foot like the trees. The colour makes it green grass in spring and straw in autumn.
 */
const grass = (id: string, colour: string) =>
  `<path id="${id}" d="M-30 0Q-34-34-50-50-18-40-14-10-12-50 2-72 10-40 8-10 18-38 44-50 28-24 28 0Z" fill="${colour}"/>`;

/** Hills with a light edge where the sun falls on them. */
const hill = (path: string, fill: string, edge: string) =>
  `<path d="${path}V1536H0Z" fill="${fill}"/><path d="${path}" fill="none" stroke="${edge}" stroke-width="10" opacity=".6"/>`;

/**
 * Stands on y = 0 and is built up from the back: shadow, walls, roof, door, windows, and a panda's
 * face on the gable. The right parts of the wall and roof are painted again in a darker tone,
 * which makes the light come from the left. The roof comes after the walls to cover their upper
 * edge. The window bars are 72 long, just the width of the round panes with radius 36.
 */
const house = `<g id="house"><ellipse cx="10" cy="6" rx="290" ry="30" fill="#2c5a2a" opacity=".25"/>
<path d="M-190-230H190V0H-190Z" fill="#fff4dc"/><path d="M90-230H190V0H90Z" fill="#f0dcb8"/><path d="M0-470C60-400 190-300 262-220 270-190 240-186 226-196H-226C-240-186-270-190-262-220-190-300-60-400 0-470Z" fill="#f0705c"/><path d="M0-470C60-400 190-300 262-220 270-190 240-186 226-196H100C90-300 40-400 0-470Z" fill="#d9543f"/>
<path d="M-170-262q34 22 68 0 34 22 68 0 34 22 68 0 34 22 68 0 34 22 66 0M-116-322q30 20 60 0 30 20 60 0 30 20 60 0 26 18 50 2" stroke="#ffa08c" stroke-width="9" fill="none" stroke-linecap="round" opacity=".8"/>
<path d="M-60 0V-108C-60-186 60-186 60-108V0Z" fill="#a8693c"/><path d="M-44 0V-106C-44-164 44-164 44-106V0Z" fill="#c98752"/><circle cx="26" cy="-70" r="8" fill="#ffd95a"/>
<g fill="#8fd4f5" stroke="#fff" stroke-width="12"><circle cx="-124" cy="-122" r="36"/><circle cx="128" cy="-122" r="36"/></g><path d="M-124-158v72M-160-122h72M128-158v72M92-122h72" stroke="#fff" stroke-width="7"/>
<g transform="translate(0 -262)"><circle r="44" fill="#fff4dc"/><circle cx="-30" cy="-32" r="17" fill="#433b4d"/><circle cx="30" cy="-32" r="17" fill="#433b4d"/><circle cy="2" r="34" fill="#fff"/><circle cx="-13" cy="-2" r="9" fill="#433b4d"/><circle cx="13" cy="-2" r="9" fill="#433b4d"/><ellipse cy="13" rx="6" ry="4" fill="#433b4d"/></g></g>`;

/**
 * Three tiers from the lowest and widest up, so that each covers the tip of the one below; the top
 * one ends at -210 - 230 = -440. The right half of a tier is painted over darker, and snow covers
 * 62 % of its half width. In the paths a hyphen before a value both separates it and makes it
 * negative, so w must stay above 60: a negative value there would give two hyphens and break the
 * path.
 */
const pine = (id: string, snow: boolean) =>
  `<g id="${id}"><path d="M-20 0h40v-70h-40Z" fill="#7a5138"/>${[
    [0, 170],
    [-110, 140],
    [-210, 108],
  ]
    .map(
      ([y, w]) =>
        `<path d="M0 ${y - 230}C30 ${y - 160} ${w - 40} ${y - 80} ${w} ${y - 48} ${w - 60} ${y - 20}-${w - 60} ${y - 20}-${w} ${y - 48}-${w - 40} ${y - 80}-30 ${y - 160} 0 ${y - 230}Z" fill="#3f8f7c"/><path d="M0 ${y - 230}C30 ${y - 160} ${w - 40} ${y - 80} ${w} ${y - 48} ${w - 60} ${y - 28} 40 ${y - 26} 20 ${y - 26} 50 ${y - 90} 30 ${y - 160} 0 ${y - 230}Z" fill="#2f7566"/>${snow ? `<path d="M0 ${y - 236}C24 ${y - 180} ${w * 0.5} ${y - 130} ${w * 0.62} ${y - 104} ${w * 0.4} ${y - 92} ${w * 0.3} ${y - 128} 10 ${y - 108}-${w * 0.2} ${y - 84}-${w * 0.36} ${y - 124}-${w * 0.62} ${y - 104}-${w * 0.5} ${y - 130}-24 ${y - 180} 0 ${y - 236}Z" fill="#fff"/>` : ''}`,
    )
    .join('')}</g>`;

/**
 * Four hills, starting at 860, 980, 1130 and 1250, come in turn with what stands on them, so a
 * nearer hill hides the feet of things behind it. The flowers get slots of 2048 / 20 = 102.4 each
 * and shift by less than 60 within them, which spreads them over the width. Their kind goes by i %
 * 3 and their row by i % 2: flower 3 is a daisy in the far row, between 1250 and 1280.
 */
const spring: Place = {
  sky: ['#6cc3f5', '#b4e4fb', '#f3fbff'],
  drawn: `<defs>${tree('cherry', '#e98bb0', '#ffb3cf', '#ffd3e3', '#fff0f6')}${tree('oak', '#4fa04a', '#74c85f', '#a2e07f', '#c8f0a4')}${house}${flower('daisy', '#fff', '#ffc83d')}${flower('rose', '#ff8fb0', '#ffe27a')}${flower('bell', '#a58bf5', '#fff2b0')}${grass('tuft', '#55a83f')}</defs>
<circle cx="1010" cy="300" r="210" fill="#fff7cf" opacity=".35"/><circle cx="1010" cy="300" r="120" fill="#ffe27a"/><circle cx="1010" cy="300" r="92" fill="#fff0a8"/>
${use('cloud', 620, 330, 0.9)}${use('cloud', 1600, 230, 1)}${use('cloud', 1220, 420, 0.6)}
${hill('M0 860Q240 640 560 800T1180 760 2048 800', '#b5e3b0', '#d9f5cc')}${hill('M0 980Q420 800 900 960T2048 900', '#8fd37f', '#c3f0a4')}
<path d="M1390 1180C1300 1080 1500 1030 1420 960L1470 952C1580 1030 1420 1080 1580 1180Z" fill="#f7e6b8"/>
${use('oak', 650, 950, 0.46)}${use('oak', 770, 930, 0.34)}${use('house', 1440, 980, 1.02)}${hill('M0 1130Q500 1020 1050 1110T2048 1080', '#74c462', '#b2ec8c')}
${use('cherry', 290, 1150, 1.28)}${use('cherry', 1850, 1110, 0.9)}
${hill('M0 1250Q700 1180 1300 1230T2048 1210', '#5fb551', '#9be07a')}
${many(30, (_, at) => `<ellipse cx="${at(1) * 2048}" cy="${1180 + at(2) * 320}" rx="${7 + at(3) * 6}" ry="6" fill="#ffc4d8" transform="rotate(${at(4) * 40} ${at(1) * 2048} 1300)"/>`)}
${many(16, (_, at) => use('tuft', at(5) * 2048, 1270 + at(6) * 240, 0.7 + at(7) * 0.6))}
${many(20, (i, at) => use(['daisy', 'rose', 'bell'][i % 3], (i * 2048) / 20 + at(8) * 60, (i % 2 ? 1250 : 1500) + at(9) * 30, 0.8 + at(10) * 0.5))}`,
};

/**
 * The white caps are a path of their own whose peaks repeat those of the mountains, at 260, 700,
 * 1160 and 1700; move a peak in both. The 70 flakes come last, so they fall in front of the trees
 * and the snowman too. Their centres stay above 1180, which keeps them off the ground in front.
 */
const winter: Place = {
  sky: ['#5f9fe0', '#a9d3f5', '#f0f8ff'],
  drawn: `<defs>${pine('fir', true)}<g id="snowman"><ellipse cy="4" rx="170" ry="26" fill="#5d86b8" opacity=".25"/><circle cy="-110" r="130" fill="#fff"/><path d="M-118-56A130 130 0 0 0 128-90 150 130 0 0 1-118-56Z" fill="#cfe0f3"/><circle cy="-300" r="96" fill="#fff"/><path d="M-84-254A96 96 0 0 0 95-286 110 100 0 0 1-84-254Z" fill="#cfe0f3"/><circle cx="-32" cy="-320" r="11" fill="#3b3444"/><circle cx="32" cy="-320" r="11" fill="#3b3444"/><path d="M0-306L74-286 0-280Z" fill="#ff9440"/><path d="M-34-262q30 20 62 2" stroke="#3b3444" stroke-width="8" fill="none" stroke-linecap="round"/><path d="M-96-238Q0-184 96-238L88-200Q0-150-88-200Z" fill="#ef4b46"/><path d="M40-206L84-210 96-110 50-106Z" fill="#d33230"/><path d="M-86-378Q-84-470 0-474T86-378Q0-410-86-378Z" fill="#4b8fe0"/><path d="M-94-376Q0-416 94-376L92-350Q0-388-92-350Z" fill="#fff"/><circle cy="-480" r="24" fill="#fff"/><path d="M-116-170L-220-250M-192-228l-6-40M116-170L214-236" stroke="#8a5a3c" stroke-width="12" stroke-linecap="round"/></g>
<g id="igloo"><path d="M-260 0C-260-330 260-330 260 0Z" fill="#fff"/><path d="M40-246C190-240 260-140 260 0H120C130-120 100-200 40-246Z" fill="#d3e5f7"/><path d="M-236-100H236M-180-180H180M-130 0v-100M-60-100v-80M60-100v-80M140 0v-100M0-180v-66" stroke="#b4d0ec" stroke-width="8" fill="none"/><path d="M-90 0C-90-150 90-150 90 0Z" fill="#8fb8e0"/><path d="M-66 0C-66-116 66-116 66 0Z" fill="#4a6fa5"/></g></defs>
<circle cx="1040" cy="270" r="180" fill="#fff" opacity=".25"/><circle cx="1040" cy="270" r="104" fill="#fff6d6"/>
${use('cloud', 500, 260, 1)}${use('cloud', 1560, 240, 0.8)}
<path d="M0 900L260 560 420 720 700 430 960 760 1160 600 1420 860 1700 620 2048 900V1200H0Z" fill="#b7d2ef"/><path d="M260 560L200 640 250 670 300 640 340 660 350 650ZM700 430L590 545 650 600 700 560 760 620 826 590ZM1160 600L1090 656 1150 690 1200 660 1240 680ZM1700 620L1616 690 1680 730 1730 690 1790 700Z" fill="#fff"/>
${hill('M0 960Q480 820 1000 950T2048 900', '#dceaf8', '#fff')}${use('fir', 180, 1010, 0.8)}${use('fir', 380, 980, 0.6)}${use('fir', 1080, 980, 0.56)}${use('fir', 1200, 1000, 0.76)}${use('igloo', 770, 1040, 0.86)}
${hill('M0 1120Q560 1010 1120 1090T2048 1060', '#eaf3fc', '#fff')}${use('fir', 80, 1200, 1.35)}${use('fir', 1930, 1170, 1.25)}${use('snowman', 1580, 1170, 0.92)}
${hill('M0 1250Q700 1170 1300 1230T2048 1200', '#f7fbff', '#fff')}
<path d="M0 1400Q600 1330 1200 1390T2048 1370V1536H0Z" fill="#e3eefa"/>
${many(70, (_, at) => `<circle cx="${at(1) * 2048}" cy="${at(2) * 1180}" r="${4 + at(3) * 9}" fill="#fff" opacity="${0.5 + at(4) * 0.5}"/>`)}`,
};

/**
 * The island comes before the sea, whose upper edge at 756 hides its foot, and the boat after it.
 * Foam and sand have the same curve, but the sand lies 26 lower, which leaves a white strip along
 * the shore: change both together. The palm's five leaves turn around the top of the trunk at (86,
 * -520), and the nuts drawn after them cover the place where they meet.
 */
const summer: Place = {
  sky: ['#38b1f0', '#8fdcf8', '#e8fbff'],
  drawn: `<defs>${fading('sea', '#2f9fe0', '#58c9ee', '#a4ecef')}${fading('sand', '#ffe9b5', '#f8d48c')}
<g id="palm"><path d="M-30 0C-10-200 10-360 70-520L104-506C50-350 50-190 50 0Q10 16-30 0Z" fill="#b07a48"/><path d="M-24-60q34 14 72 0M-12-160q32 14 64 0M6-270q28 14 56 2M30-380q24 14 50 4" stroke="#8a5a34" stroke-width="10" fill="none"/>
${[
  [-150, 0.9],
  [-115, 1],
  [-65, 1],
  [-20, 1],
  [15, 0.86],
]
  .map(
    ([turn, size]) =>
      `<g transform="translate(86 -520) rotate(${turn}) scale(${size})"><path d="M0 0C80-90 220-90 320 20 220-10 100 0 0 20Z" fill="#4fb45a"/><path d="M0 4C100-50 220-50 320 20 220-6 100 4 0 20Z" fill="#37954a"/></g>`,
  )
  .join('')}
<circle cx="66" cy="-496" r="30" fill="#9a6238"/><circle cx="116" cy="-490" r="30" fill="#85502c"/><circle cx="58" cy="-504" r="9" fill="#c48a58"/></g>
<g id="umbrella"><path d="M0 0L-40-420" stroke="#fff" stroke-width="16" stroke-linecap="round"/><path d="M-300-330C-300-520 180-600 240-400 150-430 60-400 40-376-20-420-110-390-130-356-190-390-270-370-300-330Z" fill="#ff7466"/><path d="M-130-356C-130-450-80-510-40-520 0-510 40-450 40-376-20-420-110-390-130-356Z" fill="#fff"/><circle cx="-42" cy="-522" r="13" fill="#ffd23e"/></g>
<g id="shell"><path d="M0 0C-60-10-64-70-30-84Q0-104 30-84C64-70 60-10 0 0Z" fill="#ffb1a4"/><path d="M0-4L-28-74M0-4V-88M0-4L28-74" stroke="#f08a80" stroke-width="6"/></g>
<g id="boat"><path d="M-130-20H130Q110 40 60 40H-70Q-120 40-130-20Z" fill="#f0705c"/><path d="M-6-30V-260" stroke="#8a5a3c" stroke-width="12"/><path d="M8-250Q120-150 120-44H8Z" fill="#fff"/><path d="M-20-220Q-100-130-104-44H-20Z" fill="#ffe27a"/></g></defs>
<circle cx="1000" cy="270" r="230" fill="#fff" opacity=".2"/><circle cx="1000" cy="270" r="126" fill="#ffe27a"/><circle cx="1000" cy="270" r="96" fill="#fff3b4"/>
${use('cloud', 420, 330, 1.1)}${use('cloud', 1500, 230, 1)}${use('cloud', 1850, 470, 0.7)}${use('cloud', 90, 170, 0.6)}
<path d="M1180 760C1250 660 1380 640 1440 690 1520 620 1680 660 1740 760Z" fill="#6cc28a"/><path d="M1180 760C1250 700 1380 690 1440 720 1520 680 1680 710 1740 760Z" fill="#4fa874"/>
<path d="M0 756H2048V1200H0Z" fill="url(#sea)"/><path d="M160 830h150M420 880h220M900 830h130M1240 900h260M1660 840h160M700 960h180M60 980h120M1500 1000h180" stroke="#fff" stroke-width="11" stroke-linecap="round" opacity=".6"/>${use('boat', 640, 860, 0.62)}
<path d="M0 1080Q300 1020 640 1090T1300 1060 2048 1090V1200H0Z" fill="#fff" opacity=".9"/><path d="M0 1106Q300 1046 640 1116T1300 1086 2048 1116V1536H0Z" fill="url(#sand)"/>
${use('palm', 170, 1230, 1.28)}${mirrored('palm', 1930, 1200, 1.08)}${use('umbrella', 1560, 1230, 0.92)}<path d="M1380 1226h250l60 40h-330Z" fill="#58c9ee"/><path d="M1400 1240h252" stroke="#fff" stroke-width="10"/>
<g transform="translate(560 1180)"><path d="M-120 20L-90-70H90L120 20Z" fill="#f0c478"/><path d="M-90-70V-110h36v22h36v-22h36v22h36v-22h36v40Z" fill="#f5d08a"/><path d="M-24 20v-30q24-30 48 0v30Z" fill="#c99248"/><path d="M0-110v-70l50 20-50 22" fill="#ff7466" stroke="#8a5a3c" stroke-width="6"/></g>
${many(60, (_, at) => `<circle cx="${at(1) * 2048}" cy="${1240 + at(2) * 280}" r="${3 + at(3) * 4}" fill="#e3b567"/>`)}${use('shell', 330, 1470, 0.9)}${use('shell', 1240, 1290, 0.6)}${use('shell', 1760, 1480, 1)}
<g transform="translate(860 1480)" fill="#ff9a5a"><path d="M0-60L16-20 58-18 26 8 36 50 0 28-36 50-26 8-58-18-16-20Z" stroke="#ff9a5a" stroke-width="14" stroke-linejoin="round"/></g>`,
};

/**
 * The shape "fallen" has no colour, so each use of it can give its own. Every fourth of the 70
 * leaves, 18 in all, floats anywhere down to 1100; the other 52 lie between 1230 and 1530. As the
 * colour also goes by i % 4, the floating ones share the first red. The straw uses the same salts
 * as the tufts of spring and so stands at the same x.
 */
const autumn: Place = {
  sky: ['#ffc98a', '#ffe0b0', '#fff3dc'],
  drawn: `<defs>${tree('maple', '#d9632c', '#f58a3c', '#ffb45c', '#ffd68a')}${tree('birch', '#d99a1c', '#f7c13c', '#ffe07a', '#fff0b4')}${tree('beech', '#b8402f', '#e05a44', '#f58a6c', '#ffb090')}${grass('straw', '#c98f35')}
<g id="pumpkin"><ellipse cy="4" rx="120" ry="16" fill="#7a4a1c" opacity=".25"/><ellipse cx="-56" cy="-62" rx="58" ry="62" fill="#f08a24"/><ellipse cx="56" cy="-62" rx="58" ry="62" fill="#e07818"/><ellipse cy="-64" rx="52" ry="68" fill="#ff9f36"/><path d="M-6-126Q-10-160 20-170L30-158Q12-146 14-124Z" fill="#5c9440"/><path d="M-22-104Q-36-66-24-30" stroke="#ffd08a" stroke-width="8" fill="none" stroke-linecap="round"/></g>
<path id="fallen" d="M0 0Q-30-30 0-66 30-30 0 0Z"/>
<g id="hay"><ellipse cy="6" rx="170" ry="18" fill="#7a4a1c" opacity=".2"/><circle cy="-130" r="136" fill="#e8b54a"/><circle cy="-130" r="112" fill="#f5cc68"/><path d="M0-130m-70 0a70 70 0 1 1 70 70a50 50 0 1 1 50-50a30 30 0 1 1-40-30" fill="none" stroke="#d99a30" stroke-width="10" stroke-linecap="round"/></g></defs>
<circle cx="1120" cy="380" r="220" fill="#fff" opacity=".3"/><circle cx="1120" cy="380" r="120" fill="#ffd27a"/><circle cx="1120" cy="380" r="92" fill="#ffe6a4"/>
${use('cloud', 520, 260, 0.9)}${use('cloud', 1560, 230, 0.9)}
${hill('M0 860Q300 700 700 820T1400 760 2048 840', '#f0c890', '#ffe4b4')}${use('beech', 560, 880, 0.42)}${use('birch', 720, 880, 0.5)}${use('maple', 900, 900, 0.44)}${use('birch', 1240, 880, 0.4)}${use('beech', 1380, 890, 0.52)}
${hill('M0 1000Q420 860 900 980T2048 920', '#e8ad5c', '#ffd68a')}${use('hay', 1120, 1060, 0.8)}${use('hay', 920, 1080, 0.56)}${use('maple', 1560, 1020, 0.8)}
${hill('M0 1130Q500 1030 1050 1110T2048 1080', '#db9a45', '#ffcb78')}${use('maple', 260, 1170, 1.3)}${use('birch', 1860, 1130, 1.12)}
${hill('M0 1250Q700 1180 1300 1230T2048 1210', '#cf8a38', '#f7ba62')}${use('pumpkin', 560, 1240, 0.9)}${use('pumpkin', 690, 1256, 0.6)}${use('pumpkin', 1640, 1240, 0.76)}
${many(14, (_, at) => use('straw', at(5) * 2048, 1290 + at(6) * 230, 0.7 + at(7) * 0.6))}
${many(70, (i, at) => `<use href="#fallen" transform="translate(${at(1) * 2048} ${i % 4 ? 1230 + at(2) * 300 : at(2) * 1100}) rotate(${at(3) * 360}) scale(${0.4 + at(4) * 0.5})" fill="${['#e2472c', '#f7c13c', '#ff9440', '#b8402f'][i % 4]}"/>`)}`,
};

/** By the numbers of the scenes: the first two are the same. */
export const places = [spring, spring, winter, summer, autumn];

/** `veil` lies between the place and what stands before it. */
export function placePicture(index: number, { width = 2048, veil = 0 } = {}): string {
  // Takes whole numbers from 0 to 4; for others there is no place, and taking it apart throws.
  const { sky, drawn } = places[index];
  // The width changes only the outer size, since the view box stays 2048 × 1536: 400 gives a
  // picture of 400 × 300, 1024 one of 1024 × 768. The veil comes last to lie over the whole place,
  // and at 0 it is left out.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${(width * 3) / 4}" viewBox="0 0 2048 1536"><defs>${fading('sky', ...sky)}${cloud}</defs><rect width="2048" height="1536" fill="url(#sky)"/>${drawn}${veil ? `<rect width="2048" height="1536" fill="#fff9ee" opacity="${veil}"/>` : ''}</svg>`;
}

/** For what the panda says. It stands to the right of it. */
export const bubble = `<svg xmlns="http://www.w3.org/2000/svg" width="520" height="340" viewBox="0 0 260 170"><path d="M66 26H218Q254 26 254 62V128Q254 164 218 164H66Q46 164 6 166 30 146 30 128V62Q30 26 66 26Z" fill="#4d3524" stroke="#ffc83d" stroke-width="7" stroke-linejoin="round"/><path d="M54 44Q70 36 110 36" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none" opacity=".3"/></svg>`;
