/*
 * Turns short descriptions into full lesson pages, so that the spoken texts and word times always
 * follow from the written ones. It gives a sample of three pages, with entries and a picture, and
 * a smaller lesson that reuses the picture page.
 */
import { poster, say } from '#framework/media';

interface Asked {
  question: string;
  entry?: string;
  shown?: string;
  answers: string[];
  answerText?: number;
}

/**
 * The first answer is the right one and fills the blank in `wavcomp`; `wavq` says "something"
 * there. Line breaks become spaces for speech. Times grow with length: "to" gets 140 + 55 * 2 =
 * 250 ms, "hibernate:" 690 ms.
 */
const page = ({ question, entry = '', shown = '', answers, answerText = 30 }: Asked) => ({
  strq: question,
  strdict: entry,
  wavq: say(question.replace('_', 'something').replaceAll('\n', ' ')),
  wavdict: entry && say(entry.replaceAll('\n', ' ')),
  wavcomp: say(question.replace('_', answers[0]).replaceAll('\n', ' ')),
  sels: answers.map((word) => [word, say(word)]),
  picq: shown,
  answerText,
  tipsText: 26,
  questionText: entry ? 30 : 26,
  time: entry.split(/\s+/).map((word) => 140 + 55 * word.length),
});

const sample = {
  pages: [
    page({
      entry: 'hibernate: to sleep\nthrough the cold winter',
      question: 'In winter many bears _ in a cave.',
      answers: ['hibernate', 'celebrate', 'swim'],
    }),
    page({
      shown: poster({
        title: '',
        line: '',
        things: ['frog', 'droplet'],
        place: 'sea',
        width: 310,
        height: 230,
      }),
      question: 'A young\nfrog is\ncalled a _.',
      answers: ['tadpole', 'puppy', 'kitten'],
    }),
    page({
      entry:
        'caterpillar: a small animal with many legs\nthat turns into a butterfly. It eats leaves\nand grows and grows.',
      question: 'This butterfly was a _ when it was young. It ate leaves all day.',
      answers: ['caterpillar', 'grasshopper', 'spider'],
    }),
  ],
};

export default sample;

/** Little that can be pressed beside the words that are dragged. */
export const easy = {
  pages: [sample.pages[1], page({ entry: 'cub', question: 'A young bear is a _.', answers: ['cub'] })],
};
