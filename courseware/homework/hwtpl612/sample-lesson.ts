/*
 * Builds a sample lesson of reading questions, each page with marked-up text, a spoken version and
 * a list of answers. Mark-up is escaped only for display, so `say` gets plain words. Two pages
 * share one story and ask different questions about it.
 */
import { say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

const written = (answer: string) => escapeText(`<p>${answer}</p>`);

/**
 * The first answer is the right one, and only it gets `isAnswer`. Tags become spaces instead of
 * vanishing, so that "dog?" and "Tom", which stand in neighbouring paragraphs, stay two words in
 * the speech.
 */
const page = (text: string, [right, ...others]: string[], sound = text.replace(/<[^>]+>/g, ' ')) => ({
  text: escapeText(text),
  sound: say(sound),
  options: [
    { text: written(right), isAnswer: true, sound: say(right) },
    ...others.map((other) => ({ text: written(other), sound: say(other) })),
  ],
});

const STORY = [
  'Mia has a little garden behind her house.',
  'In spring she puts a sunflower seed into the ground. She gives it water every day.',
  'After one week she sees a small green leaf. After one month the flower is as tall as her dog.',
  'In summer it is taller than her father! Its yellow face looks at the sun.',
  'In autumn the birds come and eat the seeds. Mia keeps ten seeds in a box.',
  'She wants to have ten sunflowers next year.',
];

/**
 * Pages built with this pass their own `sound`, because the default would read out the whole
 * story.
 */
const about = (question: string) =>
  `<p><b>${question}</b></p>${STORY.map((line) => `<p>${line}</p>`).join('')}`;

export default {
  firstAudio: { sound: say('Read the question. Then click the right answer.') },
  pages: [
    page('<p><b>What colour is the dog?</b></p><p>Tom has a dog. It is brown and has long ears.</p>', [
      'It is brown.',
      'It is white.',
    ]),
    page(
      about('Who eats the seeds in autumn?'),
      ['The birds eat them.', 'The dog eats them.', 'Her father eats them.', 'A grasshopper eats them.'],
      'Read the story. Who eats the seeds in autumn?',
    ),
    page(
      about('Why does Mia keep ten seeds?'),
      [
        'She wants more sunflowers next year.',
        'She wants to eat them in winter.',
        'She gives them to the birds.',
      ],
      'Read the story again. Why does Mia keep ten seeds?',
    ),
  ],
};
