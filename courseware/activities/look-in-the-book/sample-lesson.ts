/*
 * Holds a complete lesson about an owl in the shape the activity expects, with pictures and speech
 * made from plain words. The tests play it and look for its sentences by their exact text, so a
 * change of wording here must be made there too.
 */
import { clip, poster, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });
/**
 * The place comes first and the things after it. The size of 600 by 420 matters, as the opened
 * page is scaled from it.
 */
const page = (place: string, ...things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width: 600, height: 420 }),
});
/**
 * Text and speech come from one value, so an answer sounds as it is written.
 */
const option = (value: string) => ({ value, sound: say(value) });
/**
 * The index from map sets the line: the first sentence stands at y 78, the second at 95.
 */
const sentence = (value: string, i: number) => ({ x: 492, y: 78 + 17 * i, value, sound: say(value) });

/**
 * Some values depend on each other: rightKey must point at the answer that the sounds call right,
 * and hotText must be a word of titleText.
 */
export default {
  firstVideo: { video: clip('Today we read about an owl.') },
  literalVideo: { video: clip('Sometimes a book tells you the answer. You only have to look!') },
  lastVideo: { video: clip('An owl sees very well in the dark.') },
  page: {
    titleText: { value: 'When does an owl look for food?' },
    optionDetail: ['in the afternoon', 'at night', 'in the morning'].map(option),
    rightKey: { index: 1 },
    leftImage: page('meadow', 'owl', 'deciduous-tree'),
    middleImage: page('sunset', 'owl', 'nest-with-eggs'),
    rightImage: page('night', 'owl', 'mouse'),
    imageLeftWord: { value: 'This is an owl.' },
    imageMiddleWord: { value: 'It has three eggs.' },
    imageRightWord: { value: 'It is dark.' },
    sentence: ['The owl wakes up.', 'At night it looks for food.'].map(sentence),
    hotText: { value: 'When' },
    videoLastPage: {
      image: poster({
        title: 'Good night!',
        line: '',
        things: ['owl', 'party-popper', 'balloon'],
        place: 'night',
        width: 800,
        height: 600,
      }),
    },
  },
  position: {
    imageLeftWord: { x: 80, y: 32 },
    imageMiddleWord: { x: 310, y: 32 },
    imageRightWord: { x: 538, y: 32 },
  },
  playSound: {
    problemTitle: said('When does an owl look for food?'),
    wings: said('When? It asks for a time.'),
    weToSee: said('So we look for a time on the page.'),
    weToSeeToolBar: [
      said('When does an owl look for food?'),
      said('Click an answer. Then click the check button.'),
    ],
    nickClick: said('Click here!'),
    thisIt: [said("That's right!"), said('An owl looks for food at night.')],
    youLookInTheBook: said('You found it in the book!'),
    no: [said('No, that is not it.'), said('The page says: At night it looks for food.')],
    hearIsRightAnswer: [said('This is the right answer:'), said('at night')],
  },
};
