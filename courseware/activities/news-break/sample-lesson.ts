/*
 * Supplies one complete lesson about a helicopter on Mars, as plain data with its pictures and
 * sounds already made. Small helpers turn a text into an object with a place, a card or a sound,
 * so that what they show and what they speak come from one string. The data runs from a front page
 * with news and links to the article in seven passages, and then to three questions on it: one
 * with a single right answer, one with two, and one where sentences are put in order.
 */
import { picture, say } from '#framework/media';

/**
 * A line break only shapes the text on the page: 'Flies\non Mars!' is shown on two lines and
 * spoken as 'Flies on Mars!'. The caller sets y by hand, so a passage that grows by a line means
 * moving the ones below it. As more is spread last, it can also replace x, y, text or sound.
 */
const passage = (y: number, text: string, more = {}) => ({
  x: 8,
  y,
  text,
  sound: say(text.replaceAll('\n', ' ')),
  ...more,
});
/**
 * Only x places an item: the calls go from 20 to 560 in steps of 180, which leaves 60 between
 * pictures that are 120 wide.
 */
const news = (x: number, thing: string, text: string) => ({
  x,
  y: 290,
  image: picture(thing, 120, 120),
  text,
  sound: say(text.replaceAll('\n', ' ')),
});
/**
 * For hints that are heard but have no card; note spreads it in to add the voice to a card.
 */
const said = (text: string) => ({ sound: say(text) });
/**
 * The text names the card picture and is also the speech, so a new wording changes both together.
 */
const note = (text: string) => ({ image: picture(`${text} card`, 560, 110), ...said(text) });
/**
 * The y of each box in the sorting question, 50 apart. There must be one for each sentence: a
 * fifth sentence would get an undefined y.
 */
const slots = [300, 350, 400, 450];

/**
 * The sentences to be sorted are written in the order of the article and take the slots from the
 * top down, so 'It came to Mars with a rover.' gets 300 and 'It rests on Mars.' gets 450. In the
 * other two questions a right option carries isRight and a wrong one simply leaves it out.
 */
export default {
  needIntro: true,
  title: 'Which helicopter was the first one to fly on Mars?',
  info: {
    parts: [
      { x: 0, y: 0, text: 'A Helicopter Flies on Mars!', fontSize: '26px', fontWeight: 'bold' },
      { x: 0, y: 42, text: 'It is small, but it is a star:' },
      { x: 0, y: 68, text: 'Ingenuity is the first helicopter on' },
      { x: 0, y: 94, text: 'another planet. How does it fly there?' },
      { x: 0, y: 120, text: 'What did it see? Here is its story.' },
      { x: 0, y: 160, text: 'Click the green tick to read it all.', fontWeight: 'bold' },
    ],
    news: [
      news(20, 'whale', 'The blue whale is the\nbiggest animal of all.'),
      news(200, 'octopus', 'An octopus has\nthree hearts.'),
      news(380, 'volcano', 'There are volcanoes\nunder the sea.'),
      news(560, 'bee', 'Bees dance to show\nthe way to flowers.'),
    ],
    mls: [
      { x: 440, y: 4, text: 'Read More' },
      { x: 445, y: 32, text: 'Why is Mars red?' },
      { x: 445, y: 54, text: 'Who was the first person in space?' },
      { x: 445, y: 76, text: 'How long is a day on the moon?' },
    ],
    submitPos: { x: 520, y: 140 },
  },
  pageTitle: 'A Helicopter Flies on Mars!',
  website: 'www.kids-news.example/mars',
  article: {
    passages: [
      passage(4, 'A Helicopter Flies\non Mars!', { fontSize: '24px', fontWeight: 'bold' }),
      passage(74, 'There is a small helicopter on Mars.\nIts name is Ingenuity.'),
      passage(
        134,
        'In 2021 it came to Mars with a big\nrover. A rover is a car that drives\nwithout people.',
      ),
      passage(
        216,
        'Two months later, Ingenuity flew for\nthe first time. It went up three meters.\nThen it landed again.',
      ),
      passage(
        298,
        'It is hard to fly on Mars, because the\nair is very thin. So the blades turn very\nfast: 40 times in one second!',
      ),
      passage(380, 'Ingenuity took photos from the air.\nThey showed the rover a good way.'),
      passage(440, 'It flew 72 times. In 2024 its blades\nbroke. Now it rests on Mars.'),
    ],
    questions: [
      {
        question: 'Why do the blades turn so fast?',
        sound: say('Why do the blades turn so fast?'),
        options: [
          { text: 'Because the helicopter is very big.' },
          { text: 'Because the air on Mars is very thin.', isRight: true },
          { text: 'Because it is hot on Mars and the people\nin the helicopter need wind.' },
        ],
        firstTip: note('What is the air like on Mars?'),
        secondTip: said('The air on Mars is very thin.'),
        rightSound: said('In thin air, the blades have to turn very fast.'),
        tipRightSound: said('In thin air, the blades have to turn very fast.'),
      },
      {
        questionHead: 'Think about all the things that Ingenuity did.',
        questionHeadBold: [7],
        question: 'Which two things did it do on Mars?',
        sound: say('Which two things did it do on Mars?'),
        chooseMany: true,
        options: [
          { text: 'It took photos from the air.', isRight: true },
          { text: 'It flew 72 times.', isRight: true },
          { text: 'It carried people to the rover.' },
          { text: 'It flew back home to Earth.' },
        ],
        firstTip: note('No people live on Mars. And Ingenuity is still there.'),
        secondTip: said('It took photos, and it flew 72 times.'),
      },
      {
        question: 'What came first? Put the story in order.\nDrag the boxes up and down.',
        sound: say('What came first? Put the story in order. Drag the boxes up and down.'),
        dragSort: true,
        options: [
          'It came to Mars with a rover.',
          'It went up three meters.',
          'Its blades broke.',
          'It rests on Mars.',
        ].map((text, i) => ({ text, y: slots[i] })),
        firstTip: note('Look for the words first, then and now.'),
        secondTip: said('Look at the numbers. They show where the boxes belong.'),
      },
    ],
  },
};
