/*
 * Holds a full lesson about a day at the sea, with pictures, films and voices made from short
 * texts. Texts, pictures and sounds belong together by index: the second answer goes with the
 * second sound of `optionArr`, the third picture with the third caption. The activity's test plays
 * this lesson and taps the answers by their text, so a text that changes here must change there
 * too.
 */
import { clip, picture, poster, say } from '#framework/media';
import type { Lesson } from './lesson';

/**
 * Gives the text the shape of Sound, which the lesson asks for.
 */
const said = (text: string) => ({ sound: say(text) });
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Made at 600 by 450, the same 4:3 as the 200 by 150 and 300 by 225 at which CluePictures shows
 * it, so nothing is stretched. Its scale is 1/3 when small and 1/2 when large.
 */
const scene = (place: string, ...things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width: 600, height: 450 }),
});
/**
 * Measured from the middle of a picture of 600 by 450: -180 lies 45 pixels below the upper edge,
 * and on the page 60 above the middle while the picture is small. The three questions share this
 * list, so a change moves the captions of all. A picture without an entry would get its caption in
 * the middle.
 */
const CAPTIONS: [number, number][] = [
  [0, -180],
  [0, -180],
  [0, -180],
];

/**
 * `stateType` 1 makes the third picture of the first question its clue, so `clueTold` and the
 * thoughts speak of Mia's drinking. The `firefighters` sounds are left out, since only the telling
 * of the first two pictures uses them; that telling would also take its first two picture sounds
 * from stateTwo. Each `rightWord` repeats one answer letter for letter, or canPlay() refuses the
 * lesson; the right answers have index 1, 0 and 2. `satisfies` checks the shape against Lesson and
 * still lets the test see which fields are really there.
 */
export default {
  firstVideo: { video: clip('Mia and her dad go out for a day.') },
  middleVideo: { video: clip('Some answers are not in the book. We look for clues, and we think.') },
  lastVideo: { video: clip('Mia dreams of the sea.') },
  fontFamily: { redFont: '#BF020C', blackFont: '#000000' },
  stateOne: {
    stateType: 1,
    page: {
      title: { value: 'How is the weather today?' },
      redWord: 'weather',
      optionTextArr: ['It is snowing.', 'It is hot.', 'It is cold.'],
      rightWord: 'It is hot.',
      optionImageArr: [
        scene('meadow', 'girl', 'house'),
        scene('meadow', 'man'),
        scene('sunset', 'girl', 'glass-of-milk'),
      ],
      optionImageTextArr: ['This is Mia.', 'This is her dad.', 'Mia drinks a lot.'],
      rightThinkImage: shown('glass card', 200, 150),
      rightThinkImage_hi: shown('glass lit card', 200, 150),
      leftThinkImage: shown('sun card', 200, 150),
      leftThinkImage_hi: shown('sun lit card', 200, 150),
    },
    position: { optionImageTextArr: CAPTIONS },
    playSound: {
      title: said('How is the weather today?'),
      optionArr: [said('It is snowing.'), said('It is hot.'), said('It is cold.')],
      first: said("Let's look in the book."),
      lookThePage: said('One of these pictures has a clue.'),
      clueTold: said('Mia drinks a lot. Her face is red.'),
      clueToldAfter1: said('The book does not tell us about the weather.'),
      clueToldAfter2: said('But this picture is a clue!'),
      letsThink: said("Let's think about it."),
      rightImageSound: said('The book tells me: Mia drinks a lot.'),
      leftImageSound: said('I know: we drink a lot when the sun is hot.'),
      aha: said('Aha!'),
      ahaAfter: said('I put the two together. Now I know the answer!'),
      ErrMassage1: said('Look at Mia. She drinks a lot.'),
      ErrMassage2: said('When do you drink a lot? When it is hot!'),
    },
  },
  stateTwo: {
    page: {
      title: { value: 'Where do Mia and her dad go?' },
      optionTextArr: ['to the beach', 'to the supermarket', 'to school'],
      rightWord: 'to the beach',
      optionImageArr: [
        scene('room', 'goggles'),
        scene('room', 'umbrella-on-ground'),
        scene('room', 'bucket'),
      ],
      optionImageTextArr: ['She takes goggles.', 'He takes an umbrella.', 'They take a bucket.'],
      promptImage: shown('tropical fish card', 240, 180),
      map: shown('beach card', 240, 180),
    },
    position: {
      optionImageTextArr: CAPTIONS,
      bigImagePosetion: [
        [194, 164],
        [390, 164],
        [610, 164],
      ],
      promptImage: { x: 220, y: 140 },
      map: { x: 580, y: 140 },
    },
    playSound: {
      title: said('Where do Mia and her dad go?'),
      optionArr: [said('to the beach'), said('to the supermarket'), said('to school')],
      optionImageArr: [
        said('Mia takes her goggles. She wants to swim.'),
        said('Her dad takes an umbrella for the sun.'),
        said('They take a bucket for the sand.'),
      ],
      onClickBrainSound: said('Mia wants to swim. Fish and shells are there, too.'),
      onClickBrainSound2: said('And there is a lot of sand!'),
      ErrMassage1: said('Look at the bucket. It is for sand.'),
      ErrMassage2: said('Where is sand? The right answer is:'),
      theBookMessage: said('Goggles, an umbrella and a bucket are good clues.'),
      theBookMessage2: said('With a bucket you play in the sand.'),
    },
  },
  stateStree: {
    page: {
      title: { value: 'How is Mia in the evening?' },
      optionTextArr: ['She is angry.', 'She is hungry.', 'She is tired.'],
      rightWord: 'She is tired.',
      optionImageArr: [scene('sea', 'ship'), scene('sea', 'person-swimming'), scene('sunset', 'automobile')],
      optionImageTextArr: ['They see a ship.', 'Mia swims all day.', 'She sleeps in the car.'],
    },
    position: {
      optionImageTextArr: CAPTIONS,
      bigImagePosetion: [
        [194, 164],
        [390, 164],
        [610, 164],
      ],
    },
    playSound: {
      title: said('How is Mia in the evening?'),
      optionArr: [said('She is angry.'), said('She is hungry.'), said('She is tired.')],
      optionImageArr: [
        said('They see a ship.'),
        said('Mia swims all day.'),
        said('In the car she closes her eyes and sleeps.'),
      ],
      ErrMassage1: said('She swims all day, and then she sleeps.'),
      ErrMassage2: said('How are you when you want to sleep?'),
      closingFact: said('Yes, Mia is tired. She swims all day and sleeps in the car.'),
    },
  },
} satisfies Lesson;
