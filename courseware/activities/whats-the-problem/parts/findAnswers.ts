import type { Sprite } from '#stage';
import {
  ask,
  dropped,
  film,
  fit,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  prompt,
  question,
  readAlong,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

/** A text that tells of a problem and its solution. Place and font size are parts of the stage. */
export interface Task {
  text: string;
  x: number;
  y: number;
  fontSize: number;
  /** Milliseconds for each sentence. */
  splitTime: number[];
  sound: string;
  /** What the card of each sentence says. */
  sentenceArr: string[];
  /** Numbers of sentences. */
  problemAnswer: number;
  solutionAnswer: number;
}

const BLACK = '#000';
const ORANGE = '#ff8800';
const GREY = '#999';
const HOME = { x: 400, y: 180 };
/** Of a text in a box, below the box's middle. */
const LOWER = 16.8;

const problem = {
  look: table.problemBox,
  x: 200,
  name: 'Problem',
  ask: table.SelectSentenceStatesProblem,
  tryAgain: table.TryAgainLookForSentenceProblem,
  actually: table.ActuallyThisIsProblem,
  take: table.SelectThisAnswerAndDrag,
  film: table.frown3,
};
const solution: typeof problem = {
  look: table.solutionBox,
  x: 600,
  name: 'Solution',
  ask: table.SelectSentenceClearlyStatesSolution,
  tryAgain: table.TryAgainLookForSolution,
  actually: table.ActuallyThisIsSolution,
  take: table['51_SelectThisAnswerAndDrag'],
  film: table.smile2,
};

/** The card of the sentence with the problem is dragged into its box, then that of the solution. */
export async function findAnswers(step: Step, task: Task): Promise<void> {
  const { game } = step;
  const middle = { anchor: 0.5 };
  pauseOnly(step);
  game.createSprite(400, 180, table.smallTextBackground, middle);
  game.createSprite(400, 450, table.arrow, middle);
  const style = {
    font: Constant.DEFAULT_FONT,
    fontSize: game.height / 28,
    fill: BLACK,
    align: 'center',
  } as const;
  const boxes = [problem, solution].map((sought) => {
    const box = game.createSprite(sought.x, 450, sought.look, middle);
    const name = { ...style, fontSize: 26, fontWeight: 'bold', fill: '#17304f' };
    game.add.text(0, -70, sought.name, name, box).anchor.set(0.5);
    return box;
  });
  const listen = game.createSprite(712, 294, table.listenButton, middle);
  const place = { x: task.x * game.width, y: task.y * game.height };
  const { sentences } = write(step, task.text, place, { ...style, fontSize: task.fontSize * game.height });
  const found: number[] = [];
  let hasSeenCard = false;

  const cardText = (sentence: number, parent: Sprite, y: number) => {
    const text = game.add.text(0, y, task.sentenceArr[sentence] ?? '', style, parent);
    fit(text, parent.width - 40, parent.height - 50).anchor.set(0.5);
  };
  const hear = async (reading: Step) => {
    pauseOnly(reading);
    reading.light(otherLook(listen, table.listenButtonDown));
    const { splitTime: times, sound } = task;
    await readAlong(reading, { units: sentences, times, sound, colours: [BLACK, ORANGE] });
    for (const sentence of found) paint(sentences[sentence], GREY);
  };

  /** Shows a card until it lies on the box or is closed; gives it in the first case. */
  const openCard = async (trying: Step, sentence: number, box: Sprite, canClose: boolean) => {
    const card = trying.sprite(HOME.x, HOME.y, table.popup, middle);
    cardText(sentence, card, 0);
    game.playOneSound(table.popupIn.sound);
    const { width, height } = card;
    const close = game.createSprite(width / 2, -height / 2, table.exitButton, middle);
    card.addChild(close).visible = canClose;
    const told: Prompt = { say: table.IfAnswerDragToBox, told: 'onRequest' };
    const isTaken = await ask(trying, told, (asking) => {
      if (!hasSeenCard) void asking.say(table.IsAnswerIfSoIfNot);
      hasSeenCard = true;
      return asking.first(
        async (dragging) => {
          await dropped(dragging, { items: [card], targets: [box], hold: 'grasped' });
          return true;
        },
        async (closing) => {
          await closing.pressed(canClose ? [close] : []);
          return false;
        },
      );
    });
    if (!isTaken) {
      game.playOneSound(table.popupOut.sound);
      card.destroy();
      return undefined;
    }
    close.visible = false;
    card.position.set(box.x, box.y + LOWER);
    return card;
  };

  const find = async (turn: Step, sought: typeof problem, answer: number, box: Sprite) => {
    const flash = new TextureFlasher(game, listen, [table.listenButton.image, table.listenButtonHi.image], {
      duration: 350,
    });
    const asked = [sought.ask, table.IfReadClickHere];
    const lit = [{ with: table.IfReadClickHere }, flash];
    if (sought === problem) await prompt(turn, { say: asked, lit });

    /** Of the last drop. */
    let card: Sprite | undefined;
    await question(turn, {
      ask: () => undefined,
      answer: async (_, misses) => {
        const isShown = misses > 1;
        const open = isShown
          ? [answer]
          : [...sentences.keys()].filter((sentence) => !found.includes(sentence));
        const remind = isShown ? { say: sought.take } : undefined;
        for (;;) {
          const told: Prompt = { say: isShown ? sought.take : asked, told: 'onRequest', lit, remind };
          const pressed = await ask(turn, told, (choosing) =>
            choosing.pressed([...open.map((sentence) => sentences[sentence]), isShown ? [] : [listen]]),
          );
          const sentence = sentences.findIndex((words) => words === pressed);
          if (sentence < 0) {
            await turn.run(hear);
            continue;
          }
          paint(sentences[sentence], ORANGE);
          card = await openCard(turn, sentence, box, !isShown);
          if (card) {
            pauseOnly(turn);
            await turn.wait(500);
            return sentence;
          }
          paint(sentences[sentence], BLACK);
        }
      },
      isRight: (sentence) => sentence === answer,
      wrong: [
        async (sentence, judged) => {
          await judged.say([table.incorrectSfx, sought.tryAgain]);
          card?.destroy();
          paint(sentences[sentence], BLACK);
        },
        async (sentence, judged) => {
          paint(sentences[sentence], BLACK);
          await judged.say(table.incorrectSfx);
          card?.destroy();
          paint(sentences[answer], ORANGE);
          await judged.say([sought.actually, sought.take]);
        },
      ],
    });

    card?.destroy();
    game.playOneSound(table.correctSfx.sound);
    found.push(answer);
    paint(sentences[answer], GREY);
    const { x, y, width, height } = box.getBounds();
    await film(turn, { video: sought.film.video, x, y, width, height });
    cardText(answer, box, LOWER);
  };

  await step.say(table.DidYouFindTheProblem);
  await step.run((turn) => find(turn, problem, task.problemAnswer, boxes[0]));
  await step.say([table.GreatNowLetsLookSolution, table.SelectSentenceClearlyStatesSolution]);
  await step.run((turn) => find(turn, solution, task.solutionAnswer, boxes[1]));
  void step.wait(500).then(() => boxes[0].loadTexture(table.problemBoxHi.image));
  void step.wait(1500).then(() => boxes[1].loadTexture(table.solutionBoxHi.image));
  await step.say(table.YouFound);
}
