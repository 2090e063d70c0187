/*
 * Builds the pictures, sounds, text styles and positions that the activity reads as one table. The
 * small helpers wrap each picture or sound in an object, the shape in which the activity looks it
 * up.
 */
import { clip, effect, gliding, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The activity hands this object to `say` as it is, but takes `.sound` out of it for
 * `playOneSound`.
 */
const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

const burst = gliding(
  'collision',
  130,
  130,
  [
    [90, 40],
    [110, 60],
  ],
  10,
);
/**
 * Plays when an answer is right; `burst` above plays when one is wrong.
 */
const light = gliding(
  'glowing-star',
  260,
  260,
  [
    [270, 190],
    [270, 130],
    [270, 190],
  ],
  30,
);

/**
 * The order in `json` matters: the activity takes the burst and the star from it by position, so
 * swapping them would swap the effects. `exampleFont` is large because the example puts one short
 * word in each box, while `optionFont` also has to fit the full sentence into `answerBox`.
 */
export default {
  background: {
    image: poster({ title: '', line: '', things: [], place: 'night', width: 800, height: 600 }),
  },
  intro_vid1: { video: clip('Light it up! A point and a reason belong together.') },
  json: [burst, light],
  jsonImage: { image: [burst, light] },
  glowStick: ['yellow', 'green', 'pink', 'orange', 'blue'].map((colour) => image(`${colour} bar`, 14, 130)),
  leftBox: image('white panel', 300, 160),
  leftBoxShadow: image('yellow panel lit', 300, 160),
  answerBox: image('yellow panel lit', 780, 170),
  praise: { image: praise('You lit it up!', 320, 92) },
  playSound: {
    glowzizizi: { sound: effect('buzz') },
    selectRight: said("Let's see how it works."),
    whatsLeft: said('Here on the left there are points.'),
    andRight: said('And here on the right there is a reason.'),
    dragThePoint: said('Drag the point that fits to the reason. Then there is light!'),
    instruct5: said('Drag the box that fits to the box on the right.'),
    wrong: said("That doesn't fit."),
    incorrect_SFX: { sound: effect('wrong') },
    correct_SFX: { sound: effect('right') },
    right: said("That's right!"),
    finished1: said('Great work!'),
    finished2: said('You found a point for each reason.'),
    lets_go: said("Click the arrow. Let's go!"),
  },
  fontStyle: {
    exampleFont: { font: 'Century Gothic', fontSize: '70px', fontWeight: '600', fill: '#000' },
    optionFont: { font: 'Century Gothic', fontSize: '26px', fontWeight: '600', fill: '#000' },
  },
  position: {
    so: { x: 632, y: 303 },
    selectOption: { x: 330, y: 303 },
    options: [
      { x: 162, y: 137 },
      { x: 162, y: 303 },
      { x: 162, y: 467 },
    ],
    answer: { x: 108, y: 254 },
  },
  pages: { word: 'Point', so: 'Reason' },
};
