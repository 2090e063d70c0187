/*
 * Gathers the pictures, positions and spoken lines that the screens of this activity share. Small
 * builders turn a name into a whole record. An instrument to try out gets three looks of one card
 * and a single piece of music. An instrument to earn gets a large picture, its lit look, a small
 * icon of the same drawing and ten tunes, made by adding the letters a to j to a prefix: drums
 * becomes drumsa, drumsb and so on to drumsj. The screens read the records by key, and some lists
 * by position.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps a spoken line in the record form that the screens and the lessons use for sounds.
 */
const sound = (text: string) => ({ sound: say(text) });

/** An instrument that the child hears before it begins. */
const heard = (name: string, tune: string, x: number, y: number) => ({
  img: { image: picture(`${name}Card`, 300, 230) },
  light: { image: picture(`${name}CardLight`, 300, 230) },
  dark: { image: picture(`${name}CardPressed`, 300, 230) },
  music: { sound: effect(tune) },
  x,
  y,
});

/** An instrument that the child can earn. */
const earned = (title: string, drawing: string, tunes: string) => ({
  pic: { image: picture(drawing, 320, 320) },
  lightPic: { image: picture(`${drawing}Light`, 320, 320) },
  wavTitle: sound(title),
  wavPlay: [...'abcdefghij'].map((letter) => ({ sound: effect(tunes + letter) })),
  littleIcon: { image: picture(drawing, 48, 48) },
});

/**
 * Order matters in several lists. The earned instruments are looked up by the number of the
 * question, and their count limits a lesson to half as many pages. The two lists of question
 * wordings are taken apart by position: first the question, then the phrase that links a word to
 * its sound, then the question after a miss. The welcome is said from first to last, while one
 * line is drawn from those for right and wrong answers. A plain picture and its lit look share one
 * size, so swapping them moves nothing.
 */
export default {
  instruments: [
    heard('drum', 'drumsa', 37.3, 20),
    heard('guitar', 'guitarc', 389.3, 20),
    heard('piano', 'pianob', 199.25, 290),
  ],
  /** In the order of the questions. */
  axes: [
    earned('the keyboard!', 'synthesizer', 'keyboard'),
    earned('the guitar!', 'guitar', 'guitar'),
    earned('the drums!', 'drum', 'drums'),
    earned('the piano!', 'piano', 'piano'),
  ],

  hall: { image: picture('stageBg', 800, 600) },
  next: { image: picture('nextBtn', 130, 130) },
  nextLight: { image: picture('nextBtnLight', 130, 130) },
  welcome: [
    sound("Let's make music!"),
    sound('Answer the questions and build your own band.'),
    sound('First, hear some instruments.'),
  ],
  clickInstrument: sound('Click an instrument to hear it.'),
  clickNext: sound('Click the green arrow to go on.'),
  clickPlay: sound('Click the play button to hear your band.'),
  begin: [sound('Now listen to the sounds of words.'), sound('Every right answer helps your band!')],

  background: { image: picture('tealBg', 800, 600) },
  sampleFrame: { image: picture('whitePanel', 250, 240) },
  sampleFrameLight: { image: picture('yellowPanelLight', 250, 240) },
  mouth: { image: picture('mouth', 220, 220) },
  mouthFrame: { image: picture('whitePanel', 312, 241) },
  mouthFrameLight: { image: picture('yellowPanelLight', 312, 241) },
  speaker: { image: picture('speakerBtn', 56, 56) },
  speakerLight: { image: picture('speakerBtnLight', 56, 56) },
  newSound: sound('Here is a new question.'),
  clickMouth: sound('Click the mouth to hear a sound.'),
  hearSample: sound('Listen to the sound and the word.'),
  aboutSpeakers: sound('Not sure what a picture is?'),
  clickSpeakers: sound('Click its speaker to hear the word.'),
  /** What is asked where the sound begins the word, and where it stands elsewhere. */
  beginning: [
    sound('Click the picture that begins with the sound'),
    sound('begins with'),
    sound('Try again! Which picture begins with the sound'),
  ],
  elsewhere: [
    sound('Click the picture that ends with the sound'),
    sound('ends with'),
    sound('Try again! Which picture ends with the sound'),
  ],
  right: ['Great!', 'Yes, you heard it!', "That's right!", 'Super!', 'Good listening!'].map(sound),
  wrongLines: [sound('Not this one.'), sound("That's a different sound.")],
  wrong: { sound: effect('wrong') },
  butWeWant: sound('We are looking for'),
  clickDarkPicture: sound('Click the dark picture. It is the right one.'),

  bonusBackground: { image: picture('purpleBg', 800, 600) },
  plate: { image: picture('yellowPanelLight', 360, 40) },
  figure: { image: picture('microphone', 100, 100) },
  figurePlaying: { image: picture('musicalNotes', 100, 100) },
  youEarned: sound('You were right at once! For your band you get'),
  clickToPlay: sound('Click it to play!'),

  closing: { image: picture('stageBg', 800, 600) },
  play: { image: picture('playBtn', 120, 120) },
  playLight: { image: picture('playBtnLight', 120, 120) },
  songFrame: { image: picture('whitePanel', 250, 250) },
  praise: { image: praise('What a band!', 460, 230) },
  yourBand: sound('This is your band!'),
  ending: [sound('That was great music!'), sound("Play again, or click the green arrow. Let's go!")],
};
