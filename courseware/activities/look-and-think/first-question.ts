/*
 * Leads the child through the first question: the answers are read, the clues are told, a press on
 * the brain brings two thoughts, and then the child chooses. `stateType` decides which pictures
 * hold the clues, and `shown` carries that choice on to the later parts. Answers, clue pictures
 * and brain belong to the step of the whole question, while the thoughts have a step of their own
 * and go with it.
 */
import type { Point } from '#stage';
import { ask, otherLook, pauseOnly, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { AnswerPage } from '../look-in-the-book/answer-page';
import { CluePictures } from './clue-pictures';
import { answerPlaces, type Image, type Lesson } from './lesson';
import { chooseBest, clickHere } from './prompts';
import table from './static-resource';

const FRAME = { width: 900, height: 700 };
/** Bubbles that rise from the brain to a thought. */
const THOUGHTS = {
  right: { at: { x: 630, y: 93 }, bubbles: [480, 39, 502, 30, 531, 25] },
  left: { at: { x: 190, y: 93 }, bubbles: [325, 43, 302, 28, 274, 25] },
};
const DIAMETERS = [10, 15, 20];

/** A brain shows how to think: what the book says and what one knows make the answer. */
export async function firstQuestion(step: Step, lesson: Lesson): Promise<void> {
  const { page, playSound, stateType } = lesson.stateOne;
  const sounds = table.playSound;
  pauseOnly(step);
  // The activity's canPlay() has found the word among the answers, so this is not -1.
  const right = page.optionTextArr.lastIndexOf(page.rightWord);
  const answers = new AnswerPage(step, page.title.value, page.optionTextArr, right, answerPlaces(lesson));
  await answers.read(step, playSound.title, playSound.optionArr);
  answers.mark(page.redWord);

  const look = { frame: FRAME, fontSize: 50, fontWeight: '200' };
  const clues = new CluePictures(step, lesson.stateOne, look, lesson.fontFamily);
  await step.say([playSound.first, playSound.lookThePage]);
  // 1 means that the third picture, index 2, holds the clue; another value, or none, means the
  // first two.
  const shown = stateType === 1 ? [2] : [0, 1];
  await (stateType === 1 ? tellLast(step, clues, lesson) : tellFirstTwo(step, clues, lesson));

  const brain = step.sprite(400, 144, table.page.brain_hi, { anchor: 0.5 });
  const blink = new TextureFlasher(step.game, brain, [table.page.brain_hi.image, table.page.brain.image], {
    duration: 500,
  });
  await ask(step, { ...clickHere, lit: [blink] }, (asking) => asking.pressed([brain], { on: 'release' }));
  // No index is given, so all pictures make room for the thoughts.
  clues.show();
  await step.run((thinking) => think(thinking, lesson));
  brain.visible = false;
  clues.show(...shown);

  // `wrong` has one entry, which makes one try: after it the child is led to the right answer.
  await answers.solve(step, {
    ask: () => chooseBest(answers, 15),
    sounds: playSound.optionArr,
    check: clickHere,
    wrong: [
      async (judged) => {
        await judged.say(sounds.benben);
        clues.frame(...shown);
        await judged.say([playSound.ErrMassage1, playSound.ErrMassage2]);
      },
    ],
    pointed: { ...clickHere, lit: [answers.rightLight] },
  });
  pauseOnly(step);
  await step.say([sounds.right, sounds.rightAfter1]);
  brain.visible = true;
  await step.say(sounds.rightAfter2);
  step.sprite(400, 520, table.page.book, { anchor: 0.5 });
  await step.say([sounds.lookBookAndThink, sounds.tryQuestion]);
}

/** The last picture has the clue. */
async function tellLast(step: Step, clues: CluePictures, { stateOne: { playSound } }: Lesson) {
  await clues.tell(step, 2, [595, 164], playSound.clueTold, 1000);
  clues.frame();
  await step.say([playSound.clueToldAfter1, playSound.clueToldAfter2]);
  clues.show(2);
  await step.say(playSound.letsThink);
}

/** The first two pictures have the clues and come to stand on either side. */
async function tellFirstTwo(step: Step, clues: CluePictures, { stateOne, stateTwo }: Lesson) {
  const [first, second] = stateTwo.playSound.optionImageArr;
  await clues.tell(step, 0, [194, 164], first);
  await clues.tell(step, 1, [390, 164], second);
  clues.frame();
  await step.wait(1000);
  await step.say([stateOne.playSound.firefighters, stateOne.playSound.firefightersMoving]);
  clues.show(0, 1);
  // This goes to the home of the third picture, which is hidden by now. tell() has put the second
  // one back to x 400 before.
  void step.move(clues.sprites[1], { x: 628 }, 2000);
  await step.say(stateOne.playSound.firefightersThinkAbout);
}

async function think(step: Step, { stateOne: { page, playSound } }: Lesson) {
  pauseOnly(step);
  // Not awaited, so that the two thoughts overlap: three bubbles take 450 ms and the right thought
  // stands after 650, while the left one starts at 450 and stands at about 1100. `await right`
  // below then has nothing left to wait for.
  const right = rise(step, THOUGHTS.right, page.rightThinkImage);
  await step.wait(450);
  const left = await rise(step, THOUGHTS.left, page.leftThinkImage);
  await step.wait(800);
  await step.say(playSound.rightImageSound, { lit: [otherLook(await right, page.rightThinkImage_hi)] });
  await step.say(playSound.leftImageSound, { lit: [otherLook(left, page.leftThinkImage_hi)] });
  await step.say([playSound.aha, playSound.ahaAfter]);
}

/** Three bubbles, then the thought itself. */
async function rise(step: Step, { at, bubbles }: { at: Point; bubbles: number[] }, image: Image) {
  await step.run(async (rising) => {
    const drawn = rising.own(step.game.add.graphics(0, 0)).beginFill(0xffffff);
    for (const [i, diameter] of DIAMETERS.entries()) {
      await rising.wait(150);
      // The coordinates lie flat in pairs: for the right thought, i = 1 reads 502 and 30 and draws
      // with diameter 15. One more diameter needs one more pair.
      drawn.drawCircle(bubbles[2 * i], bubbles[2 * i + 1], diameter);
    }
    await rising.wait(200);
  });
  // The bubbles belong to `rising` and go with it; the thought belongs to the outer step and
  // stays.
  return step.sprite(at.x, at.y, image, { anchor: 0.5 });
}
