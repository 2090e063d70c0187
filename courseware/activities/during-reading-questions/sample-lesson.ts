/*
 * Tells a story of five pages about a mouse and an owl, with three questions. Small helpers build
 * pages and options in the shape that the activity reads. The first question collects guesses,
 * each with its own reply, while the other two have one true option, hints for the wrong ones and
 * passages from the story. The tests find words and answers by these texts, so a change here has
 * to be made there too.
 */
import { say } from '#framework/media';
import { keyword, option, passage, scene, title } from '../magic-trick/sample-parts';

/**
 * Builds a page whose list is one object with one text and one place, so inBlocks makes a single
 * block of it. A page without bold words leaves out the last two arguments.
 */
const page = (
  bgImage: { image: string },
  letter: string,
  boldWord: ReturnType<typeof keyword>[] = [],
  underline?: number[],
) => {
  // What is said is the printed text without its asterisks and with spaces for line breaks: "But
  // where is the *entrance*?" is spoken as "But where is the entrance?".
  const text = letter.replaceAll('*', '').replaceAll('\n', ' ');
  const list = {
    letter,
    position: { x: 50, y: 30 },
    fontSize: '26px',
    sounds: [say(text)],
    time: 380,
    underline,
  };
  // No style is given, since inBlocks makes it from list: here "26px Century Gothic", in black
  // because no color is set.
  return { bgImage, list, boldWord };
};
/**
 * The reply says whether the guess is likely but does not settle it, for the story has not been
 * read yet.
 */
const guess = (letter: string, maybe: string) => ({ ...option(letter), maybe: { sound: say(maybe) } });
/**
 * The hint belongs to one option, so each mistake can send the child to the page that helps with
 * it.
 */
const wrong = (letter: string, hint: string) => ({ ...option(letter), wrongSound: { sound: say(hint) } });
/**
 * The place of the title is not taken from here; firstPage sets it.
 */
const { image, current, sound, qPosition } = title('The Little Mouse and the Old House', 90, 560, 110);

/**
 * Each word in asterisks has a keyword entry with the same text on its page, and the keyWords of a
 * question occur in its text. Passages and spoken hints count pages from 1: passage(5, ...) quotes
 * the last page, and "page four" is the one about mice. Play counts from 0, so "*entrance*" is
 * found at 1. As the first break point is not -1, the practice page is shown before the book.
 */
export default {
  firstPage: {
    bgImage: scene('night', 800, 600, 'derelict-house', 'mouse', 'crescent-moon'),
    introSound: say('Look at the picture. What do you think: who lives in the old house?'),
    list: { title: { image, current, sound, qPosition, position: { x: 120, y: 55 } } },
  },
  pages: {
    goToStory: false,
    storyBreakPoint: [1, 4],
    storyPages: [
      page(
        scene('garden', 800, 600, 'mouse', 'cloud-with-rain', 'umbrella'),
        'It is evening, and it is raining.\nA little mouse is wet and cold.\nShe looks for a warm place to sleep.',
      ),
      page(
        scene('garden', 800, 600, 'derelict-house', 'mouse', 'cloud-with-rain'),
        'She comes to an old house.\nBut where is the *entrance*?\nThe door is closed, and the windows are closed, too.',
        [keyword('entrance', 'The place where\nyou go in.', 'door')],
      ),
      page(
        scene('room', 800, 600, 'mouse', 'hole'),
        'At last she finds a hole in the wall.\nIt is very *narrow*, but a mouse is small.\nShe goes in.',
        [keyword('narrow', 'Not wide. A cat\ncannot go through it.', 'hole')],
      ),
      page(
        scene('room', 800, 600, 'owl', 'mouse'),
        '"Who is there?" says a deep voice. It is an owl!\nThe mouse is frightened. Owls eat *mice*!\n"Please do not eat me," she says.\n"I only want to sleep. Tomorrow I will go."\nThe owl looks at her with big round eyes.',
        [keyword('mice', 'One mouse,\ntwo mice.', 'mouse', 'mouse')],
        [13, 14],
      ),
      page(
        scene('room', 800, 600, 'owl', 'mouse', 'cheese-wedge'),
        '"I have had my dinner," says the owl.\n"And I am *lonely* here. Tell me a story!"\nThe mouse tells stories all night long.\nNow they are friends.',
        [keyword('lonely', 'You are alone, and\nyou are sad about it.', 'owl')],
      ),
    ],
    questionArr: [
      {
        text: 'Who do you think lives in the old house?',
        sound: say('Who do you think lives in the old house?'),
        option: [
          { ...guess('an owl', "An owl? Maybe! Let's read and find out."), isTrue: true },
          guess('a cat', "A cat? That would be bad for a mouse! Let's read."),
          guess('nobody', "Nobody? Let's see if you are right."),
        ],
        keyWords: ['lives'],
        secoudWrong: [],
        autoScrollLen: 0,
      },
      {
        text: 'Why does the mouse want to go into the house?',
        sound: say('Why does the mouse want to go into the house?'),
        option: [
          option('because she is wet and cold', true),
          wrong('because she wants to see a friend', 'Does she have a friend there? Look at the first page.'),
          wrong('because she is hungry', 'Does the story say that she is hungry? Look at the first page.'),
        ],
        keyWords: ['Why', 'want'],
        secoudWrong: [
          passage(1, 'A little mouse is wet and cold.'),
          passage(1, 'She looks for a warm place to sleep.'),
        ],
        autoScrollLen: 0,
      },
      {
        text: "Why doesn't the owl eat the mouse?",
        sound: say("Why doesn't the owl eat the mouse?"),
        option: [
          option('She has eaten, and she wants to hear a story.', true),
          wrong('Owls never eat mice.', 'Look at page four again. What do owls eat?'),
          wrong('The mouse runs away.', 'Where is the mouse on the last page?'),
        ],
        keyWords: ['owl eat'],
        secoudWrong: [passage(5, 'I have had my dinner,'), passage(5, 'Tell me a story!')],
        autoScrollLen: 1,
      },
    ],
  },
};

/** What a child that presses anything finds sooner than among all pages and words. */
export const knows = ['greenCheckBtn', 'closeBtn'];
