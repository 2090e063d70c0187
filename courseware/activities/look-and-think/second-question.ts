/*
 * Tells the clue pictures one by one, then reads a question with its answers and lets the child
 * choose, with a brain to press for help. The clue pictures and the answer page are built on one
 * step, so the help and the miss can bring the clues back while the answers stand.
 * AnswerPage.solve drives the choosing and calls back for the prompt, the help and the miss. The
 * praise waits until solve has ended with the right answer.
 */
import { pauseOnly, prompt, type Step } from '#flow';
import { AnswerPage } from '../look-in-the-book/answer-page';
import { CluePictures } from './clue-pictures';
import { answerPlaces, type Lesson } from './lesson';
import { chooseBest, clickHere } from './prompts';
import table from './static-resource';

const FRAME = { width: 700, height: 580 };

/** The child thinks; the brain helps once. */
export async function secondQuestion(step: Step, lesson: Lesson): Promise<void> {
  const { page, position, playSound } = lesson.stateTwo;
  const sounds = table.playSound;
  pauseOnly(step);
  const look = { frame: FRAME, fontSize: 50, fontWeight: '600' };
  const clues = new CluePictures(step, lesson.stateTwo, look, lesson.fontFamily);
  for (const [i, place] of position.bigImagePosetion.entries())
    await clues.tell(step, i, place, playSound.optionImageArr[i]);
  clues.frame();
  await step.wait(1000);

  // The right word must equal one of the options exactly, as the search gives -1 otherwise. Of two
  // equal options the later one counts.
  const right = page.optionTextArr.lastIndexOf(page.rightWord);
  const answers = new AnswerPage(step, page.title.value, page.optionTextArr, right, answerPlaces(lesson));
  await answers.read(step, playSound.title, playSound.optionArr);
  await step.say(sounds.nowYouAnswerQuestion);
  const brain = step.sprite(398, 233, table.page.brain_hi, { anchor: 0.5 });
  brain.scale.set(0.5);
  await step.say(sounds.brainToHelp);

  const rightSound = playSound.optionArr[right];
  const { promptImage, map } = page;
  const picture = step.sprite(position.promptImage.x, position.promptImage.y, promptImage, { anchor: 0.5 });
  picture.visible = false;
  const help = async (helping: Step) => {
    pauseOnly(helping);
    answers.clear();
    brain.visible = false;
    clues.show();
    picture.visible = true;
    // Not awaited, so the map appears one second into the speech below instead of delaying it.
    void helping.wait(1000).then(() => helping.sprite(position.map.x, position.map.y, map, { anchor: 0.5 }));
    await helping.say([playSound.onClickBrainSound, playSound.onClickBrainSound2]);
  };

  await answers.solve(step, {
    // Asked only before the first miss: with one entry in wrong, a miss count of 1 already leads
    // to pointed.
    ask: () => chooseBest(answers),
    sounds: playSound.optionArr,
    check: clickHere,
    // The choice and the brain race. A press on the brain gives undefined, so the code falls
    // through to the help and then waits for a plain choice, where the brain no longer counts.
    async choose(asking, choose) {
      const answer = await asking.first(choose, async (open) => {
        await open.pressed([brain], { on: 'release' });
        return undefined;
      });
      if (answer) return answer;
      await asking.run(help);
      // Not awaited, so the child can choose while the prompt is still being given.
      void prompt(asking, chooseBest(answers));
      return choose(asking);
    },
    wrong: [
      async (judged) => {
        await judged.say(sounds.benben);
        clues.frame(2);
        await judged.say([playSound.ErrMassage1, playSound.ErrMassage2, rightSound, sounds.clickHera], {
          lit: [{ with: playSound.ErrMassage2 }, answers.rightLight],
        });
      },
    ],
    pointed: {
      ...clickHere,
      say: [playSound.ErrMassage2, rightSound, sounds.clickHera],
      told: 'onRequest',
      lit: [answers.rightLight],
    },
  });
  picture.visible = false;
  clues.show(0, 1, 2);
  pauseOnly(step);
  await step.say(sounds.great);
  step.sprite(400, 520, table.page.book, { anchor: 0.5 });
  await step.say([sounds.rightAfter1, playSound.theBookMessage]);
  clues.frame(2);
  await step.say([playSound.theBookMessage2, sounds.tryOneMoreQuestion]);
}
