import type { Group, Sprite } from '#stage';
import { exitUtil } from '../framework/plugins/exitUtil';
import { IndicatorHwBnt } from '../framework/plugins/IndicatorHwBnt';
import { TextureFlasher } from '../framework/plugins/TextureFlasher';
import { hwCommon } from '../framework/public/hwPublicJson';
import type { SpeakerButton } from '../framework/util/Util';
import { tell } from './awaited';
import type { Sounds, Step } from './step';

export interface Homework<Page> {
  pages: Page[];
  /** Builds a page into its group; what `answering` opens closes with the right answer. */
  task(page: Page, group: Group, answering: Step): Task;
  firstAudio?: Sounds;
  /** The first page can be answered once `firstAudio` is over. */
  waits?: boolean;
  /** One point for each page (true). */
  dots?: boolean;
  /** Its press is the check; without it `ready` is. */
  submit?: Sprite;
  /** The second look of a check button that flashes. */
  flash?: string;
  /** Its look while the answer is judged; without one it goes with its press. */
  checking?: string;
  /** What acts when the finger touches it, not when it lifts. */
  touch?: ('submit' | 'next')[];
  /** Leads to the next page (the usual button); on the last one it has the look `finish` and sends the result. */
  next?: Sprite;
  finish?: string;
  /** It shows with the right answer, not after the right sound, which the next page doesn't cut. */
  atOnce?: boolean;
  /** Said after an answer, in place of the usual sounds. */
  right?: Sounds;
  wrong?: Sounds;
}

export interface Task {
  /** Opens each try. `ready()` shows the check button, `ready(false)` hides it. */
  answer(asking: Step, ready: (on?: boolean) => void): unknown;
  isRight(): boolean;
  right?(): void;
  /** What a miss looks like; the next try opens when it is over. */
  wrong?(step: Step, said: Promise<unknown>): unknown;
  /** What can be pressed beside Next. */
  after?(turn: Step): void;
}

/** Pages of questions: answer, check, try again until it is right, go on. */
export async function homework<Page>(step: Step, h: Homework<Page>): Promise<void> {
  const { game } = step;
  const { pages, submit, finish = hwCommon.finish.image, right = hwCommon.right } = h;
  const next = h.next ?? game.createSprite(game.width / 2, 540, hwCommon.next, { anchor: [0.5, 1] });
  game.initQuestionList(pages.length);
  const dots = h.dots === false ? undefined : new IndicatorHwBnt(game, pages.length, { height: 580 });
  const introduced = step.say(h.firstAudio);
  if (dots) step.eachFrame(() => dots.setVisible(next, ...(submit ? [submit] : [])));
  if (submit) submit.visible = false;
  next.visible = false;
  const plain = next.key;
  const goOn = () => step.pressed([next], { on: h.touch?.includes('next') ? 'press' : 'release' });

  for (const [index, page] of pages.entries()) {
    const isLast = index === pages.length - 1;
    await step.run(async (turn) => {
      const group = turn.own(game.add.group());
      const task = await turn.run(async (answering) => {
        const built = h.task(page, group, answering);
        submit?.bringToTop();
        next.bringToTop();
        game.createHwToolbar();
        dots?.changeBtnColor(index);
        if (index === 0 && h.waits) await introduced;
        await solve(turn, h, built, index);
        return built;
      });
      task.right?.();
      await turn.run((praising) => {
        showChecking(praising, h);
        const praised = (h.atOnce ? step : turn).say(right);
        return h.atOnce ? undefined : praised;
      });
      task.after?.(turn);
      next.loadTexture(isLast ? finish : plain).visible = true;
      await goOn();
      next.visible = false;
    });
  }
  dots?.changeBtnColor(pages.length);
  next.visible = true;
  for (;;) {
    exitUtil.gameOver(game);
    await goOn(); // the result may not have arrived
  }
}

function showChecking<Page>(judged: Step, { submit, checking }: Homework<Page>): void {
  if (!submit || !checking) return;
  const plain = submit.key;
  submit.loadTexture(checking).visible = true;
  judged.atEnd(() => (submit.loadTexture(plain).visible = false));
}

/** Tries until one is right. */
async function solve<Page>(turn: Step, h: Homework<Page>, task: Task, index: number): Promise<void> {
  for (;;) {
    await turn.run((asking) => {
      tell(asking, { isRight: () => task.isRight() });
      return checked(asking, h, task);
    });
    if (task.isRight()) return;
    turn.game.answerQuestion(index, false);
    await turn.run((judged) => {
      showChecking(judged, h);
      return task.wrong?.(judged, turn.say(h.wrong ?? hwCommon.wrong)); // the next try may open before it has ended
    });
  }
}

function checked<Page>(asking: Step, { submit, flash, touch }: Homework<Page>, task: Task): Promise<void> {
  return new Promise((resolve) => {
    let shown: Step | undefined;
    const ready = (on = true) => {
      if (!submit) {
        if (on) resolve();
        return;
      }
      if (on === Boolean(shown && !shown.over)) return;
      shown?.end();
      if (!on) return;
      shown = asking.inner();
      submit.visible = true;
      shown.atEnd(() => (submit.visible = false));
      if (flash) shown.light(new TextureFlasher(asking.game, submit, [submit.key, flash], { duration: 300 }));
      const when = touch?.includes('submit') ? 'press' : 'release';
      void shown.pressed([submit], { on: when }).then(() => resolve());
    };
    task.answer(asking, ready);
  });
}

/** Says its sound at each press; over when it has been heard to the end for the first time. */
export const speaker = (step: Step, button: SpeakerButton, sound: Sounds): Promise<void> =>
  step.until(
    new Promise<void>((resolve) => {
      step.whenPressed([button], async (_, press) => {
        button.flash?.stop();
        if (await press.say(sound, { lit: [button.talk] })) resolve();
      });
    }),
  );
