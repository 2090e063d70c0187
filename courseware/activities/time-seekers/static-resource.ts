/*
 * Names the fixed pictures and sounds that the activity uses with whatever lesson it gets. Small
 * helpers wrap them as records with an image or a sound, the shape in which the screens pass them
 * on.
 */
import { clip, effect, picture, poster, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });
/**
 * The three block pictures share 160 by 104, so a word box keeps its size when its texture is
 * swapped; next and grayNext share 90 by 90 for the same reason.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const ground = (place: string) => ({
  image: poster({ title: '', line: '', things: [], place, width: 800, height: 600 }),
});

export default {
  timeSeekers: { video: clip('Time seekers! Travel through a story.') },
  purpleBg: ground('violet'),
  shadow: image('white', 460, 352),
  nextShadow: image('white panel', 140, 114),
  next: image('nextBtn', 90, 90),
  grayNext: image('nextBtnLit', 90, 90),
  greenBg: ground('teal'),
  paper: image('white panel', 680, 285),
  darkGreenBlock: image('green panel', 160, 104),
  greenBlock: image('yellow panel lit', 160, 104),
  grayBlock: image('gray panel', 160, 104),

  funEnglish: said('English is fun! Who is coming there?'),
  ya: said('Ya-hoo!'),
  first: said("Let's read a story. Read along!"),
  clickHere: said('Click the arrow to turn the page.'),
  stroyAgain: said('Here is the story again, but some words are missing.'),
  drag: said('Drag the right word to the pink box.'),
  correct: { sound: effect('right') },
  dong: { sound: effect('wrong') },
  thisOne: said('This one is right. Drag it to the pink box.'),
  niceJob: ['Nice job!', 'Great work!', 'Well done!', 'You are good at this!'].map(said),
  lookThis: said('Look at the words now.'),
};
