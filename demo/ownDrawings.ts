/*
 * Builds one table from names to SVG fragments, drawn for a field of 32 × 32 units and without an
 * svg element around them. Small functions turn colours and mouths into fragments, and the table
 * crosses moods with colours to make whole families of names, such as calm-blue-monster.
 * Everything is computed once, when the module loads, so the helpers and colour lists must stand
 * above the table. The order of the entries counts too: a later key replaces an equal earlier one,
 * so the drawings here win over those spread in first from the fairground.
 */
import { fairThings } from './fairground';
import { figures } from './figures';

/**
 * Paints from back to front: arms and horns, feet, body, eyes, and the mouth last. The feet start
 * at y 26 and the body ends at 28, so the body hides their tops and 3 units stick out below; the
 * arms likewise begin inside the body, which covers the joint. The default is a whole pair of
 * colours, used when the second argument is left out. It equals the green pair of skins, so
 * monster and open-green-monster come out as the same drawing; keep both in step when you change
 * the green.
 */
const monster = (mouth: string, [skin, feet] = ['#7ed957', '#5cb83a']) =>
  `<path stroke="${skin}" stroke-width="3" stroke-linecap="round" d="M6 19l-4-4M26 19l4-4"/><path fill="#ffb02e" d="M6 8V1l6 4zM26 8V1l-6 4z"/>
<path fill="${feet}" d="M7 26h7v5H7zM18 26h7v5h-7z"/><path fill="${skin}" d="M16 3C8 3 4 9 4 16v8q0 4 4 4h16q4 0 4-4v-8C28 9 24 3 16 3z"/>
<g fill="#fff"><circle cx="11.5" cy="14" r="3.5"/><circle cx="20.5" cy="14" r="3.5"/></g><g fill="#26395a"><circle cx="12" cy="14.5" r="1.7"/><circle cx="20" cy="14.5" r="1.7"/></g>${mouth}`;

/**
 * The keys become the first part of the names in the table: four moods with six skins make 24
 * monsters, and one more mood adds six. The shapes are placed for the monster's face, centred on x
 * 16 and below its eyes, which end at y 17.5. A curve's middle moves half as far as its control
 * point: the sad mouth starts at y 25 and rises to 22.5, so its corners hang, while the calm one
 * starts at 21.5 and sinks to 23.5, which makes a smile.
 */
const mouths = {
  open: '<path fill="#8a2b3c" d="M10 20h12q0 6-6 6t-6-6z"/><path fill="#fff" d="M11.5 20h3.5l-1.7 2.5zM17 20h3.5l-1.8 2.5z"/>',
  sad: '<path stroke="#8a2b3c" stroke-width="1.6" stroke-linecap="round" fill="none" d="M11 25q5-5 10 0"/>',
  glad: '<path fill="#fff" stroke="#8a2b3c" stroke-width="1.2" stroke-linejoin="round" d="M9.5 20h13q-1 5.5-6.5 5.5T9.5 20z"/>',
  calm: '<path stroke="#8a2b3c" stroke-width="1.6" stroke-linecap="round" fill="none" d="M11 21.5q5 4 10 0"/>',
};
/**
 * The order within a pair matters: the main colour first, then the darker one for feet, joints or
 * the edge of a mask. The labels name just the first of these uses, since monsters, robots, masks
 * and singers all take their colours from here. One more colour therefore adds eight names to the
 * table, namely four monsters, two robots, a mask and a singer, besides whatever figures makes of
 * the same list. Renaming a key renames all of these drawings, and whoever asks for the old names
 * no longer finds them.
 */
const skins: Record<string, [skin: string, feet: string]> = {
  green: ['#7ed957', '#5cb83a'],
  blue: ['#6ec3f5', '#3f9bd6'],
  purple: ['#b08cf2', '#8a62d6'],
  orange: ['#ffb066', '#ea8a35'],
  pink: ['#ff9cc2', '#e6719f'],
  yellow: ['#ffd95a', '#e0a520'],
};

/** Its face is a screen. */
const robot = (mouth: string, [skin, joints]: string[]) =>
  `<path stroke="#6f8296" stroke-width="1.5" d="M16 5V2.5"/><circle cx="16" cy="2.2" r="1.8" fill="#ffc83d"/>
<path stroke="${joints}" stroke-width="2.5" stroke-linecap="round" fill="none" d="M9 21l-4.5 4M23 21l4.5 4"/>
<path fill="${joints}" d="M3.5 8h3v6h-3zM25.5 8h3v6h-3zM10 27h5v4h-5zM17 27h5v4h-5z"/><rect x="8.5" y="18.5" width="15" height="9" rx="2.5" fill="${joints}"/>
<rect x="5.5" y="4.5" width="21" height="13.5" rx="4" fill="${skin}"/><rect x="8" y="6.5" width="16" height="9.5" rx="3" fill="#fff"/>
<g fill="#26395a"><circle cx="12.5" cy="9.7" r="1.5"/><circle cx="19.5" cy="9.7" r="1.5"/></g>${mouth}
<g fill="#fff"><circle cx="13" cy="23" r="1.3"/><circle cx="19" cy="23" r="1.3"/></g>`;
/**
 * Robots need mouths of their own because their face is higher up: the screen runs from y 6.5 to
 * 16, and a monster's mouth at y 20 would land on the chest. The open mouth reaches from 11.7 to
 * 15.1, which is just below the eyes, ending at 11.2, and still inside the screen. Two moods with
 * six skins give 12 robots, such as open-blue-robot. There is no sad or glad robot, so a mood that
 * works for monsters can't be taken for granted here.
 */
const robotMouths = {
  open: '<ellipse cx="16" cy="13.4" rx="2.6" ry="1.7" fill="#8a2b3c"/>',
  calm: '<path stroke="#26395a" stroke-width="1" stroke-linecap="round" d="M13.5 13.3h5"/>',
};

/** Its nose is up. The blue one has two guns. */
const spaceship = (body: string, wings: string, guns = '') =>
  `${guns}<path fill="${wings}" d="M11 14L2 25v4l9-3zM21 14l9 11v4l-9-3z"/><path fill="#ffb02e" d="M12 25h8l-4 7z"/>
<path fill="${body}" d="M16 1q7 7 7 17v8H9v-8Q9 8 16 1z"/><circle cx="16" cy="13" r="4" fill="#fff"/><circle cx="16" cy="13" r="2.8" fill="#6ec3f5"/>`;
/**
 * One outline serves all colours; the craters are painted after it, or the ground would hide them.
 * Their colour sits on the group, so the four ellipses share it, and the table passes a darker
 * shade of the ground for it, as #5c4130 goes with #76563f. Nothing clips the craters to the
 * outline. They stay inside because their places were chosen to fit it, so whoever changes the
 * path has to check that none of them sticks out over the edge.
 */
const asteroid = (ground: string, craters: string) =>
  `<path fill="${ground}" d="M2 15Q4 6 13 6q11-3 15 4 5 7 0 13-6 6-17 4Q0 25 2 15z"/>
<g fill="${craters}"><ellipse cx="9" cy="11" rx="3" ry="2"/><ellipse cx="24" cy="21" rx="3.5" ry="2.3"/><ellipse cx="20" cy="8.5" rx="2" ry="1.2"/><ellipse cx="10" cy="23" rx="2.5" ry="1.5"/></g>`;
/**
 * The knot ends at the very bottom, at y 32 around x 16, and both strings of the table start at x
 * 16, y 0. A string laid directly below a balloon of the same scale therefore meets the knot. The
 * curled string also ends at x 16, y 32 after four alternating bends, so copies of it can be set
 * under one another without a kink. A face is painted last, over colour and shine; without one the
 * balloon stays plain, and of the entries here just the sad balloon passes one.
 */
const toyBalloon = (colour: string, face = '') =>
  `<path fill="${colour}" d="M16 1q13 0 13 13 0 10-10 15l2 3H11l2-3Q3 24 3 14 3 1 16 1z"/><ellipse cx="9.5" cy="8.5" rx="2" ry="3.5" fill="#fff" fill-opacity=".45" transform="rotate(30 9.5 8.5)"/>${face}`;
/** How many right ones came in a row: more and more lamps shine. */
const gauges = ['zero', 'one', 'two', 'three', 'four', 'five'].map((name, level): [string, string] => [
  `gauge-${name}`,
  ['#5cb83a', '#a3c832', '#ffc83d', '#ff9130', '#e2473c']
    .map((colour, i) => {
      // Each lamp is 4 units taller than the one before, so the five heights are 8, 12, 16, 20 and
      // 24. Because SVG counts y downwards, the top has to be 29 minus the height; that way all
      // the lamps stand on the same line at y 29 and grow upwards, the last one reaching y 5. A
      // step of 6.2 with a width of 5 leaves gaps of 1.2, and the fifth lamp ends at x 30.8, still
      // within the field of 32.
      const height = 8 + 4 * i;
      // The level is the place of the name in its list, which is why that list must start with
      // zero and stay in counting order. For gauge-three the level is 3: lamps 0, 1 and 2 get
      // their own colours and the last two the dull blue. At level 0 no lamp shines, at level 5
      // they all do. So there must be one name more than there are colours: a further name without
      // a further colour would look just like gauge-five.
      return `<rect x="${1 + 6.2 * i}" y="${29 - height}" width="5" height="${height}" rx="1" fill="${i < level ? colour : '#47557a'}"/>`;
    })
    .join(''),
]);
/**
 * Twelve steps of 30 degrees make the full circle. Each ray is a triangle with its tip in the
 * centre, 40 long and 10 wide at its far end, which is an angle of about 14 degrees, so the gaps
 * are slightly wider than the rays. They run far out of the field on purpose of shape: its corners
 * are about 22.6 from the centre, and shorter rays would stop before reaching them. The colour and
 * its opacity come from the group in the sunburst entry; without that group the rays would be
 * black.
 */
const rays = Array.from(
  { length: 12 },
  (_, i) => `<path d="M16 16L11 -24h10z" transform="rotate(${30 * i} 16 16)"/>`,
);
/** For a field that goes on on all sides. */
const stars = [...'3e8a1f5c92d7046b'].map((digit, i) => {
  // Star number i stands in row 2 * i + 1, and its hexadecimal digit picks the column in the same
  // way: a digit of 3 in first place gives x 7, y 1. The sixteen digits are all different, so no
  // two stars share a row or a column, and they look scattered although they are the same at each
  // start. Centres lie between 1 and 31, and no radius is above 0.18, so no star is cut by the
  // border and copies can be laid side by side without a seam.
  const [x, y] = [(Number.parseInt(digit, 16) * 2 + 1) % 32, 2 * i + 1];
  // Three sizes take turns with the index: 0.08, 0.13 and 0.18, then 0.08 again for the fourth
  // star. The sizes follow the rows, not the digits, so another order of digits moves stars
  // sideways but leaves their sizes alone. The circles have no fill of their own and get their
  // pale yellow from the group in the star-field entry. A larger step here is possible as long as
  // the radius stays below 1, the distance of the outermost centres from the border.
  return `<circle cx="${x}" cy="${y}" r="${0.08 + (i % 3) * 0.05}"/>`;
});

/** A head with a hole for a mouth, through which films are seen. */
const mask = ([skin, edge]: string[]) =>
  `<path fill="${edge}" d="M3 9q-1-8 3-8 4 1 7 5zM29 9q1-8-3-8-4 1-7 5z"/>
<path fill="${skin}" fill-rule="evenodd" d="M16 2.5C6 2.5 1 9 1 17.5V24q0 7.5 7.5 7.5h15q7.5 0 7.5-7.5v-6.5C31 9 26 2.5 16 2.5zM16 18.3c-4.5 0-7.2 2.2-7.2 4.9s2.7 4.9 7.2 4.9 7.2-2.2 7.2-4.9-2.7-4.9-7.2-4.9z"/>
<ellipse cx="16" cy="23.2" rx="7.2" ry="4.9" fill="none" stroke="${edge}" stroke-width=".8"/>
<g fill="#fff"><circle cx="11" cy="12" r="3.6"/><circle cx="21" cy="12" r="3.6"/></g><g fill="#26395a"><circle cx="11.5" cy="12.5" r="1.8"/><circle cx="20.5" cy="12.5" r="1.8"/></g>
<path stroke="${edge}" stroke-width="1.3" stroke-linecap="round" fill="none" d="M7.5 7.5q3-2.5 6-.5M24.5 7.5q-3-2.5-6-.5"/>`;
/**
 * Fills its whole field, so it can stand alone as quiet-mouth and also lie behind the hole of a
 * mask. For a singer it is squeezed into 16 × 11 units at 8, 18, with preserveAspectRatio none so
 * that no strip stays empty. The hole spans x 8.8 to 23.2 and y 18.3 to 28.1, so the background
 * reaches a little beyond it on all sides. It must come before the mask, whose skin then hides the
 * overhang. The start of the smile, at 8, 15, ends up near 12, 23.2.
 */
const quietMouth =
  '<path fill="#fff3e6" d="M0 0h32v32H0z"/><path fill="none" stroke="#e2473c" stroke-width="2" stroke-linecap="round" d="M8 15q8 9 16 0"/>';

/** "星芽英语，期待你来" for a scanner: 25 rows of 25 bits. */
const qrRows =
  'jtunz a6ce9 eipgd ek319 eknkt a5idd jvfy7 lxc fk2s8 h6wbv ai9t0 egh8t 99y16 h6bdj b7ovs ap9xc e188r 27mc jv42g a7jme ejdo4 ejti3 ej6dt a7hcd jv9ex';
/**
 * Reads each row as a number in base 36 and writes it out in binary. Leading zeros get lost in a
 * number, so padStart brings them back; without it a row that starts with light squares would
 * slide to the left. A row worth 5, for example, is 101 in binary, which becomes 22 zeros and 101,
 * with dark squares at x 22 and 24. A zero yields an empty string, which vanishes when the table
 * joins the pieces into one path. There the code is shifted by 3.5, half of 32 minus 25, which
 * centres it and leaves a white margin.
 */
const qrCode = qrRows
  .split(' ')
  .flatMap((row, y) =>
    [...Number.parseInt(row, 36).toString(2).padStart(25, '0')].map((bit, x) =>
      bit === '1' ? `M${x} ${y}h1v1h-1z` : '',
    ),
  );

/** White keys with black ones between them. */
const pianoKeys = (x: number, y: number, height: number) =>
  `<path fill="#fff" d="M${x} ${y}h21v${height}h-21z"/><path stroke="#26395a" stroke-width=".4" d="${Array.from({ length: 6 }, (_, i) => `M${x + 3 * (i + 1)} ${y}v${height}`).join('')}"/>
<path fill="#26395a" d="${[1, 2, 4, 5, 6].map((i) => `M${x + 3 * i - 0.9} ${y}h1.8v${height * 0.6}h-1.8z`).join('')}"/>`;

/** Things that the collection lacks, or that it shows in a way that frightens small children. */
export const ownDrawings: Record<string, string> = {
  ...fairThings,
  synthesizer: `<rect x="1" y="8" width="30" height="17" rx="2.5" fill="#2f3a4f"/><g fill="#ffc83d"><circle cx="7" cy="11.5" r="1.2"/><circle cx="11" cy="11.5" r="1.2"/></g><path fill="#7ef0b8" d="M15 10.3h7v2.4h-7z"/><circle cx="25.5" cy="11.5" r="1.2" fill="#e2473c"/>${pianoKeys(5.5, 15, 8)}`,
  piano: `<path fill="#7a4526" d="M3 3h26v14h2v7h-2v6h-3v-6H6v6H3v-6H1v-7h2z"/><path fill="#a5643a" d="M5.5 5.5h21v9h-21z"/><path fill="#fff" d="M13 7h6v5h-6z"/>${pianoKeys(5.5, 17, 5)}`,
  'qr-code': `<path fill="#fff" d="M0 0h32v32H0z"/><path transform="translate(3.5 3.5)" d="${qrCode.join('')}"/>`,
  seahorse: `<path fill="none" stroke="#f59a3d" stroke-width="4" stroke-linecap="round" d="M17 18q3 6-1 9t-4-1 1.5-3"/><path fill="#ffc83d" d="M22 13q6 1 5 6-3 1-6-1z"/><path fill="#f59a3d" d="M14 2l2 2.500 3-1.500.500 3q4 2 4 7t-3 8q-4 3-7 0t-1-7q1-2-1-2.500L4 10.500q-2-.500-1.500-2T5 7l5 .5q0-3 3-4z"/><path fill="none" stroke="#ffe0a6" stroke-width="1.300" stroke-linecap="round" d="M14.500 13.500h3.500M14.500 16.500h4M15 19.5h3.500"/><circle cx="14" cy="7" r="1.500" fill="#fff"/><circle cx="13.800" cy="7" r=".9" fill="#26395a"/>`,
  monster: monster(mouths.open),
  'sad-monster': monster(mouths.sad),
  ...Object.fromEntries(
    Object.entries(mouths).flatMap(([mood, mouth]) =>
      Object.entries(skins).map(([colour, skin]) => [`${mood}-${colour}-monster`, monster(mouth, skin)]),
    ),
  ),
  ...Object.fromEntries(
    Object.entries(robotMouths).flatMap(([mood, mouth]) =>
      Object.entries(skins).map(([colour, skin]) => [`${mood}-${colour}-robot`, robot(mouth, skin)]),
    ),
  ),
  'red-spaceship': spaceship('#e2473c', '#ffc83d'),
  'blue-spaceship': spaceship(
    '#4f8fe0',
    '#b9d3f5',
    '<path fill="#d9e8f4" d="M4 14h2.5v12H4zM25.5 14H28v12h-2.5z"/>',
  ),
  'green-spaceship': spaceship('#5cb83a', '#ff9130'),
  'purple-spaceship': spaceship('#8a62d6', '#ff9cc2'),
  'brown-asteroid': asteroid('#76563f', '#5c4130'),
  'blue-asteroid': asteroid('#4d5f8e', '#3b4a73'),
  'purple-asteroid': asteroid('#744e86', '#5b3b6b'),
  'red-toy-balloon': toyBalloon('#e2473c'),
  'green-toy-balloon': toyBalloon('#3f9d45'),
  'blue-toy-balloon': toyBalloon('#3f7fd6'),
  'sad-balloon': toyBalloon(
    '#8b96a5',
    '<g fill="#fff"><circle cx="11" cy="19" r="1.3"/><circle cx="21" cy="19" r="1.3"/></g><path d="M12 25q4-4 8 0" fill="none" stroke="#fff" stroke-width="1.4" stroke-linecap="round"/>',
  ),
  'curled-string': `<path d="M16 0q5 4 0 8t0 8 0 8 0 8" fill="none" stroke="#5b6a80" stroke-width=".8"/>`,
  'straight-string': `<path d="M16 0v32" stroke="#5b6a80" stroke-width=".8"/>`,
  'open-glove': `<path fill="#a5643a" d="M7 30Q2 22 3 13q0-3 2.5-3T8 13l1-8q.5-3 3-3t2.5 3l.5-1q1-2.5 3.5-2T21 5l.5-.5q2-1.5 4 0T27 9l.5 7q3-2 4 0t-2 5L25 30z"/>
<path fill="#c98d52" d="M9 28Q5 22 7 17q8-6 17-1 2 7-2 12z"/><path fill="none" stroke="#7a4526" stroke-width=".8" stroke-linecap="round" d="M8.5 12v3M14.5 5v9M20.5 6v8M26.5 10v6M9 28h13"/>`,
  'dark-base': `<path fill="#7a8797" stroke="#5b6a80" stroke-width="2" stroke-linejoin="round" d="M4 5h24v13L16 29 4 18z"/>`,
  'bright-base': `<path fill="#ffd95a" stroke="#ff9130" stroke-width="2" stroke-linejoin="round" d="M4 5h24v13L16 29 4 18z"/>`,
  ...Object.fromEntries(gauges),
  sunburst: `<g fill="#fff6c9" fill-opacity=".3">${rays.join('')}</g>`,
  'star-field': `<g fill="#fff8d6">${stars.join('')}</g>`,
  lighthouse: `<path fill="#ffe58a" d="M14 7L1 3v9zM18 7l13-4v9z"/><path fill="#7d8a99" d="M3 31q2-6 8-6h10q6 0 8 6z"/><path fill="#fff" d="M12 11h8l2.500 16h-13z"/><path fill="#e2473c" d="M11.600 14h8.900l.6 4h-10.100zM10.500 22h11l.6 4h-12.200zM11 5.500L16 1l5 4.500z"/><path fill="#ffc83d" d="M12.5 5.500h7V10h-7z"/><path fill="#26395a" d="M10.500 9.500h11v2h-11zM15 27v-2.500a1 1 0 0 1 2 0V27z"/>`,
  beehive: `<path fill="#f5b335" stroke="#c98212" d="M16 3c5 0 7 3 7.5 5 3 1 4 3.5 3.5 5 2.5 1.5 3 4.5 1.5 6.5 1.5 2.5 0 5.5-2.5 6-1 3-4 4.5-10 4.5s-9-1.5-10-4.5C3.5 25 2 22 3.5 19.5 2 17.5 2.5 14.5 5 13c-.5-1.5.5-4 3.5-5C9 6 11 3 16 3z"/>
<path fill="none" stroke="#c98212" d="M8.5 8q7.5 3 15 0M5 13q11 4 22 0M3.5 19.5q12.5 4 25 0M6 25.5q10 3 20 0"/><circle cx="16" cy="18.5" r="3.5" fill="#5c3219"/>`,
  igloo: `<path fill="#e8f4fd" stroke="#8fc1e6" d="M2 27a14 16 0 0 1 28 0z"/><path fill="none" stroke="#8fc1e6" d="M3.5 20h25M7 14.5h18M16 11v3.5M9 14.5v5.5M23 14.5v5.5M5 20v7M27 20v7"/>
<path fill="#cfe6f8" stroke="#8fc1e6" d="M10 27v-3a6 6 0 0 1 12 0v3z"/><path fill="#3d6f9e" d="M12.5 27v-3a3.5 3.5 0 0 1 7 0v3z"/>`,
  'treasure-chest': `<path fill="#7a4526" d="M2 15h28v13a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z"/><path fill="#5c3219" d="M2 15h28v3H2z"/>
<path fill="#a5643a" d="M2 13C2 7 5 3 9 3h14c4 0 7 4 7 10v2H2z"/><path fill="#ffc83d" d="M6 4h3v26H6zM23 4h3v26h-3zM2 13h28v2H2zM13 12h6v8h-6z"/>
<circle cx="16" cy="16" r="1.5" fill="#5c3219"/>`,
  magnifier: `<path stroke="#7a4526" stroke-width="4.500" stroke-linecap="round" d="M21 21l7.500 7.500"/><path stroke="#26395a" stroke-width="2.500" d="M18 18l3 3"/><circle cx="12" cy="12" r="9" fill="#bfe6fb" fill-opacity=".25" stroke="#26395a" stroke-width="2.600"/><path fill="none" stroke="#fff" stroke-width="1.500" stroke-linecap="round" d="M6.500 10q1-3.500 4.500-4.500"/>`,
  table: `<path fill="#a5643a" d="M2 10h28v4H2z"/><path fill="#7a4526" d="M4 14h3v14H4zM25 14h3v14h-3z"/>`,
  desk: `<path fill="#a5643a" d="M2 9h28v4H2z"/><path fill="#7a4526" d="M4 13h3v15H4zM17 13h11v15H17z"/><path fill="#c98d52" d="M19 15h7v5h-7zM19 21.5h7v5h-7z"/><path fill="#ffc83d" d="M21.5 17h2v1h-2zM21.5 23.5h2v1h-2z"/>`,
  lamp: `<path fill="#ffc83d" d="M10 3h12l5 12H5z"/><path fill="#ff9130" d="M5 15h22v1.5H5z"/><path fill="#7a4526" d="M15 16.5h2V27h-2zM10 27h12v2.5H10z"/>`,
  starfish: `<path fill="#ff9130" stroke="#ff9130" stroke-width="4" stroke-linejoin="round" d="M16 4l3.5 8.5 9 .5-7 6 2.5 9-8-5-8 5 2.5-9-7-6 9-.5z"/><g fill="#fff"><circle cx="13.5" cy="15.5" r="2"/><circle cx="18.5" cy="15.5" r="2"/></g><g fill="#26395a"><circle cx="13.8" cy="15.8" r="1"/><circle cx="18.2" cy="15.8" r="1"/></g><path stroke="#8a2b3c" stroke-linecap="round" fill="none" d="M14 19.5q2 1.5 4 0"/>`,
  barn: `<path fill="#50b861" d="M0 27h32v4H0z"/><path fill="#e2473c" d="M5 14l4-8 7-4 7 4 4 8v14H5z"/><path fill="none" stroke="#8a2b3c" stroke-width="2" stroke-linejoin="round" d="M4 15l4.5-9.5L16 1.5l7.5 4L28 15"/><path fill="#fff" d="M11 17h10v11H11zM13.5 8h5v5h-5z"/><path stroke="#e2473c" stroke-width="1.5" d="M11.5 17.5l9 10M20.5 17.5l-9 10"/>`,
  fridge: `<path fill="#bcd3e6" d="M7 2h18v27H7z"/><path fill="#d9e8f4" d="M8.5 3.5h15v8h-15zM8.5 13h15v14.5h-15z"/><path fill="#6f8296" d="M10 6h1.5v4H10zM10 15h1.5v6H10zM9 29h3v1.5H9zM20 29h3v1.5h-3z"/>`,
  oven: `<path fill="#9aa7b8" d="M4 4h24v25H4z"/><path fill="#5b6a80" d="M6 12h20v14H6z"/><path fill="#ff9130" d="M8.5 15.5h15v8h-15z"/><path fill="#ffc83d" d="M11 23.5l2.5-5 2.5 3 2.5-4 2.5 6z"/><g fill="#26395a"><circle cx="9" cy="8" r="1.7"/><circle cx="14" cy="8" r="1.7"/><circle cx="23" cy="8" r="1.7"/></g>`,
  fence: `<path fill="#c98d52" d="M1 13h30v3H1zM1 22h30v3H1z"/><path fill="#a5643a" d="M3 9l2.5-3L8 9v20H3zM13.5 9L16 6l2.5 3v20h-5zM24 9l2.5-3L29 9v20h-5z"/>`,
  rug: `<path fill="#e2473c" d="M6 10h20l4 14H2z"/><path fill="#ffc83d" d="M8.5 12.5h15l2.5 9H6z"/><path fill="#e2473c" d="M10.5 14.5h11l1.3 5H9.2z"/><path stroke="#a5643a" stroke-linecap="round" d="M3 25v2M7 25v2M11 25v2M15 25v2M19 25v2M23 25v2M28 25v2"/>`,
  shelf: `<path fill="#7a4526" d="M3 3h26v26H3z"/><path fill="#c98d52" d="M5 5h22v10H5zM5 17h22v10H5z"/><path fill="#e2473c" d="M7 7h3v8H7zM20 19h3v8h-3z"/><path fill="#4fb4e8" d="M10 6h3v9h-3zM9 20h3v7H9z"/><path fill="#5cb83a" d="M13 8h3v7h-3zM12 18.5h3V27h-3z"/><path fill="#ffc83d" d="M20 10h5v5h-5z"/>`,
  grass: `<path fill="#3f9d45" d="M3 29Q3 18 1 13q6 4 7 12Q8 12 6 6q7 7 7 18Q13 9 15 3q5 9 4 20 1-12 6-17-1 8 0 18 1-8 6-11-3 6-2 16z"/><path fill="#5cc75f" d="M2 29q3-7 6-7t5 3 4-4 5 1 4 2 4 5z"/>`,
  /** Its belt takes any colour. */
  fighter: `<path fill="#fff" stroke="#9fb6c9" stroke-linejoin="round" d="M10 13l-7 4 2 4 5-2v3L8 31h5l3-7 3 7h5l-2-9v-3l5 2 2-4-7-4z"/><path fill="#f0f" d="M9.600 18.500h12.800V21H9.600zM15 21h2l3 4.500h-2.500L16 23l-1.500 2.500H12z"/><circle cx="16" cy="7.500" r="5.500" fill="#f5c9b8"/><path fill="#3f2413" d="M10.500 7.500Q10 1 16 1t5.500 6.500Q19 4 16 4t-5.500 3.500z"/><g fill="#26395a"><circle cx="14" cy="8" r=".9"/><circle cx="18" cy="8" r=".9"/></g><path fill="none" stroke="#8a2b3c" stroke-linecap="round" d="M14.300 10.500q1.700 1.200 3.400 0"/><g fill="#f5c9b8"><circle cx="3.500" cy="19" r="2"/><circle cx="28.500" cy="19" r="2"/></g>`,
  jump: `<ellipse cx="16" cy="29.5" rx="7" ry="1.7" fill="#c3cedb"/><path stroke="#8fc1e6" stroke-width="1.5" stroke-linecap="round" d="M5 22v5M27 22v5M9 25v3M23 25v3"/><path stroke="#ffb066" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" fill="none" d="M13 12L6 6M19 12l7-6M14 19l-5 2 1 4M18 19l5 2-1 4"/><path fill="#4fb4e8" d="M12 10h8v7h-8z"/><path fill="#26395a" d="M12 17h8v4h-8z"/><circle cx="16" cy="5.5" r="4" fill="#ffc83d"/>`,
  plum: `<path stroke="#7a4526" stroke-width="2" stroke-linecap="round" d="M16 9l2-6"/><path fill="#5cb83a" d="M18 6q5-5 9-2-3 5-9 2z"/><circle cx="16" cy="19" r="11" fill="#8a4fc2"/><path stroke="#6a369c" stroke-width="1.5" fill="none" stroke-linecap="round" d="M16 9q-5 9 0 19"/><ellipse cx="22" cy="15" rx="2" ry="3" fill="#b58be0"/>`,
  tap: `<path fill="#9aa7b8" d="M3 11h15q8 0 8 8h-6q0-3-3-3H3zM10 6h4v5h-4zM6 3h12v3H6z"/><path fill="#4fb4e8" d="M23 21q4 5 0 8-4-3 0-8z"/>`,
  sink: `<path fill="#9aa7b8" d="M14 16V7q0-4 4-4t4 4v2h-3V7q0-1-1-1t-1 1v9z"/><path fill="#4fb4e8" d="M19.8 10h1.5v7h-1.5z"/><path fill="#d9e8f4" d="M2 16h28q0 10-9 10H11Q2 26 2 16z"/><path fill="#bcd3e6" d="M2 16h28v2.5H2zM13 26h6v4h-6z"/>`,
  eraser: `<g transform="rotate(-30 16 16)"><path fill="#4f8fe0" d="M12 9h17v13H12z"/><path fill="#ff9cc2" d="M7 9h6v13H7q-4 0-4-4v-5q0-4 4-4z"/><path fill="#fff" d="M17 9h2v13h-2z"/></g>`,
  glue: `<path fill="#ff9130" d="M14 1h4l1 6h-6z"/><path fill="#e2473c" d="M11 7h10v3H11z"/><path fill="#fff" stroke="#bcd3e6" d="M9 10h14v20H9z"/><path fill="#4f8fe0" d="M9 15h14v9H9z"/><path fill="#fff" d="M16 17q3 3 0 5-3-2 0-5z"/>`,
  belt: `<path fill="#7a4526" d="M1 12h30v8H1z"/><path fill="#ffc83d" d="M10 10h11v12H10zM13 13v6h5v-6z" fill-rule="evenodd"/><path fill="#ffc83d" d="M15 15.3h5v1.400h-5z"/><g fill="#3f2413"><circle cx="24" cy="16" r="1"/><circle cx="28" cy="16" r="1"/></g>`,
  swing: `<path stroke="#a5643a" stroke-width="2.5" stroke-linecap="round" fill="none" d="M3 30L8 3h16l5 27"/><path stroke="#5b6a80" d="M12 4v19M20 4v19"/><path fill="#e2473c" d="M10 22h12v3H10z"/>`,
  stairs: `<path fill="#c98d52" d="M2 24h7v-6h7v-6h7V6h7v24H2z"/><path fill="#7a4526" d="M2 24h7v1.5H2zM9 18h7v1.5H9zM16 12h7v1.5h-7zM23 6h7v1.5h-7z"/>`,
  roof: `<path fill="#fdebc8" d="M6 16h20v13H6z"/><path fill="#e2473c" d="M16 2l15 15H1z"/><path stroke="#b3261e" stroke-width="1.2" d="M12 6h8M8 10h16M4 14h24M14 6v4M20 10v4M10 10v4"/>`,
  pillow: `<path fill="#d9e8f4" stroke="#8fc1e6" stroke-width="1.5" stroke-linejoin="round" d="M4 8q12 4 24 0-3 8 0 16-12-4-24 0 3-8 0-16z"/><path stroke="#8fc1e6" fill="none" stroke-linecap="round" d="M9 13q2 2 2 4M23 13q-2 2-2 4"/>`,
  towel: `<path fill="#5b6a80" d="M2 5h28v2H2z"/><path fill="#6ec3f5" d="M7 5h18v23H7z"/><path fill="#fff" d="M7 20h18v2H7zM7 23.5h18v1.5H7z"/><path stroke="#6ec3f5" d="M8 28v2M11 28v2M14 28v2M17 28v2M20 28v2M24 28v2"/>`,
  mop: `<path stroke="#a5643a" stroke-width="2" stroke-linecap="round" d="M24 2L14 20"/><path fill="#4f8fe0" d="M10 17l8 4-1 3-8-4z"/><path fill="#d9e8f4" stroke="#9fb6c9" d="M9 20l8 4q1 4-1 7-3 0-5-1-5 1-8-2 5-2 6-8z"/>`,
  jug: `<path fill="none" stroke="#3f9bd6" stroke-width="2.5" d="M22 11h3q4 0 4 5t-6 6"/><path fill="#6ec3f5" d="M6 4l4 2h13v4q2 6 1 12t-4 8H10q-4-4-4-10t2-10z"/><path fill="#3f9bd6" d="M8 16h15.5q1 7-3.5 12H10q-4-4-2-12z"/>`,
  pond: `<path fill="#6bc96d" d="M0 18Q16 6 32 18v12H0z"/><ellipse cx="16" cy="21" rx="13" ry="6.5" fill="#4fb4e8"/><path stroke="#fff" stroke-linecap="round" d="M8 20h5M17 23h6M16 18h3"/><path fill="#3f9d45" d="M22 19q3-2 5 0-2 2-5 0zM6 23q3-2 5 0-2 2-5 0z"/><path stroke="#3f9d45" d="M27 17V8M29 17v-6"/><path stroke="#7a4526" stroke-width="2" stroke-linecap="round" d="M27 8V5M29 11V9"/>`,
  river: `<path fill="#6bc96d" d="M0 8h32v22H0z"/><path fill="#85c6f5" d="M0 2h32v7H0z"/><path fill="#4fb4e8" d="M15 8h4q-4 5 2 9t3 13H5q-1-8 4-12t6-10z"/><path stroke="#fff" stroke-linecap="round" d="M14 17h4M11 22h6M10 27h5"/>`,
  bamboo: `<path fill="#7ac143" d="M7 2h5v28H7zM18 6h5v24h-5z"/><path fill="#4c9a2a" d="M6 9h7v1.5H6zM6 18h7v1.5H6zM17 13h7v1.5h-7zM17 22h7v1.5h-7z"/><path fill="#5cb83a" d="M12 8q6-6 8-5-2 5-8 5zM23 12q6-6 8-4-2 5-8 4zM7 17q-6-5-6-2 2 4 6 2z"/>`,
  sweater: `<path fill="#e6719f" d="M11 5l-7 4-3 14 5 1 2-7v11h16V17l2 7 5-1-3-14-7-4q-5 4-10 0z"/><path fill="#fff" d="M8 17h16v2H8zM8 21h16v2H8z"/><path fill="#c2507d" d="M11 5q5 4 10 0l-1-1q-4 2-8 0zM8 26h16v2H8z"/>`,
  jam: `<path fill="#ffc83d" d="M8 3h16v5H8z"/><path fill="#d6304a" d="M7 9h18q2 2 2 5v12q0 4-4 4H9q-4 0-4-4V14q0-3 2-5z"/><path fill="#fff" d="M9 14h14v11H9z"/><path fill="#e2473c" d="M12 18q4-3 8 0-1 5-4 6-3-1-4-6z"/><path fill="#5cb83a" d="M13 17l3-2 3 2-3 1z"/>`,
  skirt: `<path fill="#8a4fc2" d="M10 5h12v4H10z"/><path fill="#b08cf2" d="M10 9h12l7 18H3z"/><path stroke="#8a4fc2" stroke-width="1.2" d="M13 9L9 27M16 9v18M19 9l4 18"/>`,
  submarine: `<path fill="#e8a820" d="M13 7h8v7h-8zM16 2h5v2h-3v4h-2z"/><path fill="#ffc83d" d="M9 12h14q8 0 8 7t-8 7H9q-6 0-6-7t6-7zM0 13h3v12H0z"/><g fill="#d9f1ff" stroke="#e8a820" stroke-width="1.5"><circle cx="11" cy="19" r="2.5"/><circle cx="18" cy="19" r="2.5"/><circle cx="25" cy="19" r="2.5"/></g>`,
  seesaw: `<path fill="#4f8fe0" d="M16 15l6 14H10z"/><path stroke="#e2473c" stroke-width="3" stroke-linecap="round" d="M3 22L29 10"/><path stroke="#26395a" stroke-width="1.5" stroke-linecap="round" d="M6 20v-5M26 11V6"/>`,
  dragonfly: `<g fill="#bfe6fb" stroke="#6ec3f5"><ellipse cx="8" cy="10" rx="7" ry="2.5" transform="rotate(12 8 10)"/><ellipse cx="24" cy="10" rx="7" ry="2.5" transform="rotate(-12 24 10)"/><ellipse cx="9" cy="16" rx="6.5" ry="2.3" transform="rotate(-14 9 16)"/><ellipse cx="23" cy="16" rx="6.5" ry="2.3" transform="rotate(14 23 16)"/></g><path stroke="#2f9e8f" stroke-width="2.5" stroke-linecap="round" d="M16 10v19"/><ellipse cx="16" cy="11" rx="2.5" ry="4" fill="#2f9e8f"/><g fill="#e2473c"><circle cx="14" cy="6" r="2"/><circle cx="18" cy="6" r="2"/></g>`,
  'gold-heap': `<path fill="#f2b632" d="M1 27Q3 20 9 15t7-5 7 5 8 12z"/><ellipse cx="16" cy="11" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="12" cy="14" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="19" cy="14" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="15.5" cy="14" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="8.5" cy="17" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="23" cy="17" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="13" cy="17" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="18.5" cy="17" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="5.5" cy="20" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="26" cy="20" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="11" cy="20" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="21" cy="20" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="16" cy="20" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="4.5" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="27" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="9" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="22.5" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="13.5" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/><ellipse cx="18" cy="23.5" rx="4" ry="2.2" fill="#ffd95a" stroke="#d99a1c" stroke-width=".7"/>`,
  ...Object.fromEntries(
    Object.entries({ white: '#fff', yellow: '#ffc83d', green: '#3fb950' }).map(([colour, edge]) => [
      `${colour}-ring`,
      `<circle cx="16" cy="16" r="13.6" fill="${edge}" fill-opacity=".4" stroke="#26395a" stroke-opacity=".25" stroke-width="4"/><circle cx="16" cy="16" r="13.6" fill="none" stroke="${edge}" stroke-width="2.8"/>`,
    ]),
  ),
  ...Object.fromEntries(
    Object.entries({ green: ['#3f9d45', '#2f7d36'], blue: ['#3f7fd6', '#2f63ad'] }).map(
      ([colour, [wood, edge]]) => [
        `${colour}-door`,
        `<path fill="${wood}" d="M7 2h18v28H7z"/><path fill="${edge}" d="M9.500 4.500h13v8h-13zM9.500 19h13v8.500h-13z"/><circle cx="21.500" cy="15.800" r="1.400" fill="#ffc83d"/>`,
      ],
    ),
  ),
  'left-shoeprint': `<path fill="#7a4526" d="M12 12q0-5 8-5 10 0 10 5t-10 5q-8 0-8-5zM2 12q0-4 4-4h4v8H6q-4 0-4-4z"/>`,
  'right-shoeprint': `<path fill="#7a4526" d="M12 20q0-5 8-5 10 0 10 5t-10 5q-8 0-8-5zM2 20q0-4 4-4h4v8H6q-4 0-4-4z"/>`,
  'quiet-mouth': quietMouth,
  ...figures(skins),
  ...Object.fromEntries(
    Object.entries(skins).flatMap(([colour, skin]) => [
      [`${colour}-mask`, mask(skin)],
      [
        `${colour}-singer`,
        `<svg x="8" y="18" width="16" height="11" viewBox="0 0 32 32" preserveAspectRatio="none">${quietMouth}</svg>${mask(skin)}`,
      ],
    ]),
  ),
  'netted-lion': `<circle cx="16" cy="16" r="13.5" fill="#6d4534"/><circle cx="10" cy="8.5" r="2.6" fill="#ffb02e"/><circle cx="22" cy="8.5" r="2.6" fill="#ffb02e"/><circle cx="16" cy="16.5" r="9" fill="#ffb02e"/>
<g fill="#212121"><circle cx="12.5" cy="14.5" r="1.3"/><circle cx="19.5" cy="14.5" r="1.3"/><path d="M14 17.5h4l-2 2.4z"/></g><path fill="none" stroke="#212121" stroke-width=".8" stroke-linecap="round" d="M12.5 23q3.5-3 7 0"/>
<g fill="none" stroke="#f4ead2" stroke-width=".9"><path d="M3 6Q16 1 29 6M1 13Q16 9 31 13M1 20Q16 17 31 20M3 27Q16 25 29 27M6 2Q3 16 6 30M12.5 1Q11 16 12.5 31M19.5 1Q21 16 19.5 31M26 2Q29 16 26 30"/></g>`,
  /** For texts: it fills any field. */
  'wide-cloud': `<path fill="#fff" stroke="#b9cfe6" stroke-width=".8" d="M6 31.500C1 31.500 0 26 1.500 22-.500 18 1 13 4 12 4 6 9 3 13 5 16-.500 23 .500 24 6 28 5 31 9 30 13 32.500 17 32 22 30.500 24 31.500 29 28 31.500 25 31.500z"/>`,
  'wide-leaf': `<path fill="#5cb83a" d="M16 0Q20 3 26 4 32 7 32 16 32 27 24 32H8Q0 27 0 16 0 7 6 4 12 3 16 0z"/><path fill="#7ccb5a" d="M16 1.5Q20 4 25.5 5 31 8 31 16 31 26 23.5 31H16z"/><path fill="#8dd56c" d="M16 1.5Q12 4 6.5 5 1 8 1 16 1 26 8.5 31H16z"/>
<path fill="none" stroke="#69bd47" stroke-width=".3" d="M16 2v30M16 9Q24 8 29 10M16 9Q8 8 3 10M16 17Q24 16 30 18M16 17Q8 16 2 18M16 25Q22 24 27 26M16 25Q10 24 5 26"/>`,
  ...Object.fromEntries(
    Object.entries({ black: '#000', orange: '#fd9b24' }).map(([colour, ink]) => [
      `${colour}-apostrophe`,
      `<path fill="${ink}" d="M11 5h11v9q0 9-8 13l-3-4q4-2 4-7h-4z"/>`,
    ]),
  ),
  triangle: `<path fill="#5cb83a" d="M16 4l14 24H2z"/>`,
  rectangle: `<path fill="#ff9130" d="M2 8h28v16H2z"/>`,
  oval: `<ellipse cx="16" cy="16" rx="14" ry="9" fill="#8a4fc2"/>`,
};
