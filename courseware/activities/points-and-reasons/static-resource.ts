/*
 * Holds the media and the layout of the table game: films, panels, spoken lines, the legs and the
 * places for cards. The game reads its limits from here too, since the number of legs is the
 * number of reasons to find and the number of places is the most cards a question may have.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * A leg waits lying at x, y and, once it has its reason, moves to transformX, transformY. The turn
 * by 90 or -90 stands the 104 by 44 picture upright, so at scale 0.9 it is about 94 high.
 */
const leg = (x: number, y: number, transformX: number, transformY: number, angle: number, scale: number) => ({
  ...image('tableleg', 104, 44),
  x,
  y,
  transformX,
  transformY,
  angle,
  scale,
});

/**
 * The order inside the lists matters. Legs run from left to right, because a leg's index also sets
 * the place of its card below the table; the first card place belongs to the example; and the
 * second sound of selectNext is used again as a reminder.
 */
export default {
  titleVideo: { video: clip('Points and reasons') },
  explainVideo: { video: clip('A point stands on its reasons. A table stands on its legs.') },
  panelImg: image('calmBg', 800, 600),
  desktop: image('tabletop', 533, 108),
  optionsBox: image('whitePanel', 194, 115),
  answerBoard: image('whitePanel', 760, 235),
  praise: { image: praise('Well said!', 186, 130) },
  desklegs: [
    leg(25, 210, 194, 73, 90, 0.9),
    leg(230, 210, 325, 82, 90, 1),
    leg(480, 210, 453, 160, -90, 0.9),
    leg(660, 210, 599, 170, -90, 1),
  ],
  optionsPostion: [
    { x: 35, y: 303 },
    { x: 290, y: 303 },
    { x: 545, y: 303 },
    { x: 35, y: 428 },
    { x: 290, y: 428 },
    { x: 545, y: 428 },
  ],
  introduceSound: said('Here is a table. Its top is a point.'),
  whatReason: said('But the table has no legs! A point needs reasons.'),
  butFirst: said('Some of these cards are good reasons. Let me show you one.'),
  firstSentence: said('Look at the blue card.'),
  isThis: said('Is this a good reason?'),
  whyis: said("Let's hear the point and the reason."),
  well: said('Yes! It tells why. So it is a good reason.'),
  tipDrag: said('Drag the blue card to a table leg.'),
  selectNext: {
    sounds: [say('Great! Now the table has one leg.'), say('Drag another good reason to a leg.')],
  },
  findGoodReason: said('Which card tells why? Drag a good reason to a table leg.'),
  correct: { sound: effect('right') },
  incorrect: { sound: effect('wrong') },
  isNotRight: said('This is not a reason for the point. Try another card.'),
  waitMoment: said('Wait a moment. Listen to the point and the card.'),
  tryAnother: said('The card does not tell why. Try another one.'),
  goodJob: said('Good job! The table stands.'),
  putTogether: said("Now let's put it all together."),
  endSentence: said('This point has good reasons. Here comes the next one.'),
  ends: said('This point has good reasons, too. Well done!'),
  letsGo: said("Click the arrow. Let's go!"),
};
