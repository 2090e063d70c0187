/*
 * Supplies the pictures, sounds and animations that do not depend on the lesson: the bar with its
 * date, the spiral, the frames, the praise and the spoken prompts. Small helpers wrap each in an
 * object with the field its user expects.
 */
import { effect, gliding, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * One id serves as both data and image, so the two cannot drift apart.
 */
const animation = (id: string) => ({ json: id, image: id });
/**
 * The digits of the date share the 11 by 17 size of the running digits in uINumbers, so they look
 * alike in both screens.
 */
const digit = (name: string) => image(name, 11, 17);

/**
 * The seven praises become congrats1 to congrats7, counted from one. Adding or removing a text
 * means adapting the list of names that the activity draws from.
 */
export default {
  uIBar: image('barTimemachine', 800, 115),
  uIDates1: digit('1'),
  uIDates3: digit('3'),
  uIDates5: digit('5'),
  uIDatesCE: image('CE lettering', 24, 14),
  uIDatesHL: image('yellowFrame', 92, 46),
  uIDot: image('redPoint', 12, 12),
  uIGlobeHL: image('yellowFrame', 96, 84),
  uIGreenBubbleHL: image('yellowFrame', 322, 70),
  spiral: image('spiralTimemachine', 620, 620),
  uIVideoScreenGrid: image('gridTimemachine', 800, 600),
  praise: { image: praise('Everything is in its place!', 560, 330) },
  ...Object.fromEntries(
    ["That's right!", 'Well done!', 'Great!', 'You got it!', 'Super!', 'Good job!', 'Perfect!'].map(
      (text, i) => [`congrats${i + 1}`, said(text)],
    ),
  ),
  correctSFX: { sound: effect('right') },
  incorrectSFX: { sound: effect('wrong') },
  pIT_1: said('Some things have lost their places.'),
  pIT_9: said('Read where they belong, and put them there!'),
  pIT_2a: said('Drag this to its place:'),
  pIT_2b: said('Read:'),
  pIT_3: said('You have put this there:'),
  pIT_5: said("No, that's not its place. Watch this!"),
  pIT_6: said('Now try again.'),
  pIT_7: said('Only one place is left.'),
  pIT_8: said('Everything is in its place. Time to go home!'),
  pIT_LetsGo: said("Great work! Click the arrow. Let's go!"),
  spiralSFX: { sound: effect('whoosh') },
  uILensFlare: animation(
    gliding('star', 90, 90, [
      [540, 560],
      [576, 444],
    ]),
  ),
  uINumbers: animation(looks([...'0123456789'], 11, 17)),
  uISpinningGlobe: animation(
    looks(['globe showing americas', 'globe showing asia australia', 'globe showing europe africa'], 46, 46),
  ),
};
