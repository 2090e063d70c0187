/*
 * Asks a question without telling the clues first and gives the child two tries. The first miss
 * brings the clues and a new choice among the answers left; the second names the right answer,
 * which must then be pressed. AnswerPage.solve counts the misses and picks the matching entry of
 * wrong, so the length of that list sets the number of tries. The closing words follow once solve
 * has ended.
 */
import { pauseOnly, type Step } from '#flow';
import { AnswerPage } from '../look-in-the-book/answer-page';
import { CluePictures } from './clue-pictures';
import { answerPlaces, type Lesson } from './lesson';
import { chooseBest, clickHere } from './prompts';
import table from './static-resource';

const FRAME = { width: 700, height: 550 };

/** The child thinks alone and has two tries. After the first one it hears about the clues. */
export async function thirdQuestion(step: Step, lesson: Lesson): Promise<void> {
  const { page, position, playSound } = lesson.stateStree;
  const sounds = table.playSound;
  pauseOnly(step);
  const right = page.optionTextArr.lastIndexOf(page.rightWord);
  const answers = new AnswerPage(step, page.title.value, page.optionTextArr, right, answerPlaces(lesson));
  const look = { frame: FRAME, fontSize: 50, fontWeight: '700' };
  const clues = new CluePictures(step, lesson.stateStree, look, lesson.fontFamily);
  await answers.read(step, playSound.title, playSound.optionArr);

  await answers.solve(step, {
    // With 0 misses the third argument is undefined; with 1 it is choseRightAnswer. At 2 misses
    // pointed is used instead.
    ask: (misses) => chooseBest(answers, undefined, misses ? sounds.choseRightAnswer : undefined),
    sounds: playSound.optionArr,
    check: clickHere,
    wrong: [
      async (judged) => {
        await judged.say([sounds.remeberThisIs, sounds.thinkAboutIt, sounds.backAndLookFirst]);
        // Only the second and third clues are told again, so both lists need at least three
        // entries. The last argument is 500 for clue 1 and 0 for clue 2.
        for (const i of [1, 2])
          await clues.tell(
            judged,
            i,
            position.bigImagePosetion[i],
            playSound.optionImageArr[i],
            i === 1 ? 500 : 0,
          );
        clues.frame();
        await judged.say([sounds.nowThinkAboutIt, playSound.ErrMassage1, playSound.ErrMassage2]);
      },
      (judged) => judged.say([sounds.noThatIsNoRight, sounds.theRightAnswerIs, playSound.optionArr[right]]),
    ],
    pointed: { ...clickHere, lit: [answers.rightLight] },
  });
  pauseOnly(step);
  await step.say([playSound.closingFact, sounds.thatIs1111]);
  step.sprite(400, 520, table.page.book, { anchor: 0.5 });
  await step.say(sounds.lookBookAndThink);
}
