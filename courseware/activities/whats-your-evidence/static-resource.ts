/*
 * Collects the fixed pictures, speech and effects of the kitchen story, which stay the same
 * whatever the lesson says. Small helpers wrap a picture as an object with an image and a spoken
 * line as one with a sound, so that the activity can hand the entries straight to its sprites and
 * to say. The spoken lines stand roughly in the order in which the story uses them.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * The default size fills a stage of 800 by 600. Parts that lie on top of the kitchen, such as the
 * hand with 70 by 66, give their own.
 */
const scene = (name: string, width = 800, height = 600) => image(`${name} kitchenstory`, width, height);

/**
 * One spoken sentence is split over instruct11Host and instruct12Host, so the two have to be
 * played back to back, and the lights in explain are timed to their words. dirtyKitchenSmall is
 * the full scene at about 0.61 of its size; the highlights are placed over that size, so a change
 * to it moves the things away from under them.
 */
export default {
  evidenceIntro: {
    image: poster({
      title: "What's your evidence?",
      line: '',
      things: ['magnifying-glass-tilted-left'],
      place: 'blue',
      width: 800,
      height: 600,
    }),
  },
  cleanKitchen: scene('clean'),
  dirtyKitchen: scene('dirty'),
  backgroundBlue: {
    image: poster({ title: '', line: '', things: [], place: 'blue', width: 800, height: 600 }),
  },
  dad: scene('dad'),
  sister: scene('sister'),
  tabletTilted: scene('tablet'),
  dirtyKitchenSmall: scene('search', 490, 367),
  notepad: image('yellow panel', 300, 440),
  hintButton: image('hintBtn', 62, 62),
  hintButtonHighlight: image('yellow point', 82, 82),
  handprintHighlight: scene('hand', 70, 66),
  momHighlight: scene('mother', 110, 250),
  jacketHighlight: image('coat lit', 100, 100),
  praise: { image: praise('Super detective!', 320, 110) },

  whatsYourEvidence: said("What's your evidence?"),
  instruct2Host: said('This is the kitchen of Tim and Mia.'),
  instruct3Host: said('It is nice and clean.'),
  instruct4Host: said('But look at it now!'),
  instruct5Host: said('Somebody has made a terrible mess.'),
  instruct6Host: said('Dad comes home.'),
  instruct7Host: said('He asks his daughter Mia about it.'),
  instruct1Dad: said('Mia, who made this mess?'),
  instruct8Host: said("Mia says: It wasn't me. It was Tim!"),
  instruct2Dad: said(
    'Well, Mia, that may be true, or it may not be true. You say it was Tim. But how do you know?',
  ),
  instruct9Host: said('Dad wants evidence. What is that?'),
  instruct10Host: said(
    'When you say something, other people want to know if it is true. Evidence proves that you are right.',
  ),
  instruct11Host: said(
    'There are different kinds of evidence. You can look for all of them. They can be quotes, facts,',
  ),
  instruct12Host: said('statistics, and any other information that you see or hear.'),
  instruct13Host: said("Let's help Mia! Here is the kitchen again."),
  instruct18Host: said(
    'Find three things that show that it was Tim, and click them. The orange button shows them to you.',
  ),
  instruct16Host: said('You found three pieces of evidence!'),
  instruct3Dad: said('Now I believe it. When I asked you, you gave me good evidence. You can always ask:'),
  letsGo: said("You are a super detective! Click the arrow. Let's go!"),
  correctSFX: { sound: effect('right') },
  incorrectSFX: { sound: effect('wrong') },
  splash: { video: clip("What's your evidence?") },
};
