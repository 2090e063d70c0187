/*
 * Holds the pictures, sounds and films of the Word Cup that don't depend on the lesson. Small
 * helpers wrap most of them in objects with an image, sound or video field, which the activity
 * passes on whole or reads by field. Several sounds are pieces of one sentence and are played
 * around a word of the lesson, such as "Drag the ball with", "umbrella", "into the sentence."
 */
import { clip, effect, picture, poster, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
/**
 * The same clip is stored under both keys.
 */
const film = (text: string) => {
  const video = clip(text);
  return { video, sound: video };
};
/**
 * Picture and speech share one object, so the activity can show a trophy and speak its line from
 * the same value.
 */
const trophies = (title: string, line: string, things: string[], spoken: string) => ({
  image: poster({ title, line, things, place: 'violet', width: 800, height: 600 }),
  sound: say(spoken),
});

/**
 * In the image pairs of ball and bar, index 0 is the plain look and index 1 the lit one; the
 * separate ball image is the gray look for wrong words. optionPos has three places because a
 * question must have three options.
 */
export default {
  intro: { video: clip('Welcome to the Word Cup! Kick the right words into the goal and win a trophy!') },
  goal: film('Goal! What a shot!'),
  blocked: film('Oh no! The goalkeeper has the ball.'),
  background: image('meadowBg', 800, 600),
  scoreboard: image('whitePanel', 560, 108),
  /** A question is open, was missed, or was right at once. */
  light: {
    white: image('whitePoint', 34, 34),
    red: image('redPoint', 34, 34),
    green: image('greenPoint', 34, 34),
  },
  ball: {
    images: [picture('soccerBall', 170, 170), picture('soccerBallLit', 170, 170)],
    image: picture('soccerBallGray', 170, 170),
  },
  bar: { images: [picture('whitePanel', 216, 50), picture('yellowPanelLight', 216, 50)] },
  /** Behind the sentence. */
  bg: image('blue', 800, 110),
  optionPos: [
    { x: 130, y: 480 },
    { x: 380, y: 480 },
    { x: 630, y: 480 },
  ],
  colors: { black: '#000000', yellow: '#FFFF00', red: '#FC0B0B', gray: '#7F7F7F' },

  sentenceMissingWord: sound('This sentence is missing a word.'),
  tofindWords: sound("Let's find the word that fits."),
  listen: sound('Listen.'),
  inThisSentence: sound('In this sentence'),
  makesMost: sound('makes the most sense.'),
  put: sound('Drag the ball with'),
  inTheSentence: sound('into the sentence.'),
  dontMakes: sound("The other words don't make sense here."),
  isYourTurn: sound("Now it's your turn."),
  pestBestWord: sound('Drag the ball with the best word into the sentence.'),
  remember: sound('Remember: read the whole sentence first.'),
  thatsNotRight: sound("That's not right."),
  isCorrectWord: sound('is the correct word.'),
  tryLater: sound('You can try this word again later.'),
  tryMiss: sound("Let's try the words that you missed."),
  hearAgain: sound('Click here to hear the sentence again.'),
  putThisWord: sound('Drag this ball into the sentence.'),

  trophiesNone: trophies('Good try!', '', ['soccer-ball'], 'No trophy this time.'),
  trophies3rdplace: trophies('Third place', '', ['3rd-place-medal'], 'You won third place!'),
  trophies2ndplace: trophies('Second place', '', ['2nd-place-medal'], 'You won second place!'),
  trophies1stplace: trophies(
    'First place!',
    'Every word was right',
    ['trophy'],
    'Hooray! You won first place!',
  ),
  playAgain: sound('Play again and win a better trophy!'),
  selectReplay: sound('Click the round arrow to play again,'),
  selectLetsGo: sound("or click the other arrow. Let's go!"),
  letsGo: sound("Click the arrow. Let's go!"),
  bgSound: { sound: effect('song') },
};
