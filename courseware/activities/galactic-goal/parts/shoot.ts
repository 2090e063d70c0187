/*
 * Asks for the missing word of a sentence by letting the child shoot at one of the goals. `shoot`
 * puts the answers on the goals in random order, `aim` waits until an open goal is chosen, and
 * `shootBall` plays the kick before the answer is judged. A miss takes its goal out of play and
 * brings help, first a film, then the right goal flashing. Only an answer without a miss adds
 * seconds to the match clock. Goals and shot are also used for learning the keys.
 */
import type { Point, Text } from '#stage';
import { film, fit, otherLook, type Points, pauseOnly, question, shuffled, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Page } from '../galactic-goal';
import table from '../static-resource';
import type { Footballer } from './Footballer';
import { onKeys, playMusic, wayOf } from './input';
import type { SentenceBoard } from './SentenceBoard';
import type { TimeBoard } from './TimeBoard';

/**
 * Players on this field must be created with the same spacing, or they would not stand level with
 * goals and ball.
 */
export const SPACING = 155;
/**
 * Seconds for a question answered without a miss.
 */
export const BONUS = 5;

/** What stands on the field all the time. */
export interface Field {
  board: SentenceBoard;
  time: TimeBoard;
  red: Footballer;
  points: Points;
}

/**
 * `isOut` marks one that was hit wrongly and can't be chosen again.
 */
export interface Goal {
  sprite: SpriteNew;
  lane: number;
  word: string;
  isOut: boolean;
  text: Text;
}

/**
 * Lane 2 lies 310 below lane 0.
 */
const ballPlace = (lane: number): Point => ({ x: table.ball.x, y: table.ball.y + SPACING * lane });

/**
 * The index of a word is its lane, so three words are needed to give each lane of the player a
 * goal.
 */
export function createGoals(step: Step, words: readonly string[]): Goal[] {
  return words.map((word, lane) => {
    const { x, y } = table.ballTarget;
    const sprite = step.sprite(x, y + SPACING * lane, table.ballTarget, { anchor: 0.5 });
    const style = { font: Constant.DEFAULT_FONT, fontSize: 28, fill: '#000000' };
    const text = step.game.add.text(0, 3, word, style, sprite);
    text.anchor.set(0.5);
    // Leaves 22 on either side of the word.
    fit(text, sprite.width - 44);
    return { sprite, lane, word, isOut: false, text };
  });
}

/** The ball flies to the end of a lane. */
export async function shootBall(step: Step, red: Footballer): Promise<void> {
  // The kick is over when the ball leaves the foot; only then is the ball created.
  await red.kick(step);
  const { lane } = red;
  const { x, y } = ballPlace(lane);
  await step.run((flying) => {
    flying.game.playOneSound(table.fu.sound);
    return flying.move(flying.sprite(x, y, table.ball, { anchor: 0.5 }), { x: 525 }, 800);
  });
}

/** The child runs from lane to lane and shoots. Keys and fingers both steer. */
function aim(step: Step, red: Footballer, goals: Goal[]): Promise<Goal> {
  return step.run(
    (aiming) =>
      new Promise<Goal>((resolve) => {
        const go = async (lane: number, shoots: boolean) => {
          if (red.isMoving) return;
          await red.move(aiming, lane);
          // Looked up by the lane he reached, since `move` keeps him on the field when a key asks
          // for more.
          const goal = goals[red.lane];
          // At a goal that is out he arrives but doesn't shoot, and aiming goes on.
          if (shoots && !goal.isOut) resolve(goal);
        };
        onKeys(aiming, (key) => {
          // With the space bar he is already in his lane, so the shot comes without a run.
          if (key === ' ') void go(red.lane, true);
          else if (wayOf(key)) void go(red.lane + wayOf(key), false);
        });
        aiming.whenPressed(goals, ({ lane }) => void go(lane, true));
      }),
  );
}

/** A goal with the missing word has to be hit. */
export async function shoot(step: Step, page: Page, index: number, field: Field): Promise<void> {
  const { board, time, red, points } = field;
  const { sentence, answers, sentenceSound, wordSound } = page;
  const [right] = answers;
  const [asked, whole] = sentenceSound.sounds;
  const goals = createGoals(step, shuffled(answers));
  // The goals are made from the same answers, so the right one is found; the fallback satisfies
  // the type.
  const rightGoal = goals.find(({ word }) => word === right) ?? goals[0];
  const how = [table.pressTheSpaceBarToShoot, table.hitTheGoalWithTheWord];
  board.show(sentence);
  red.ready();
  // The music has an inner step of its own, so that it can stop for the film and start anew while
  // the question goes on.
  let music = step.inner();
  playMusic(music, table.danceMusic.sound);

  const takeOut = async (goal: Goal, judged: Step) => {
    goal.isOut = true;
    goal.sprite.miravoFilters = [step.game.FiltersObject.grayFilter];
    goal.text.fill = '#ccc';
    await judged.say([table.mu, table.crowdCheering]);
  };
  const { misses } = await question<Goal>(step, {
    ask: (misses) => ({ say: misses ? how[1] : how, told: 'onRequest' }),
    async answer(asking, misses) {
      // The first question of the lesson also explains the clock and how to shoot. None of this is
      // awaited, so the child can aim while it is spoken.
      if (!misses && index === 0) {
        const sounds = [table.addMoreTime, ...how, asked];
        void asking.say(sounds, {
          lit: [time.light, { with: how[0] }, { with: asked }, board.light(sentence)],
        });
      } else if (!misses) {
        void asking.say(asked, { lit: [board.light(sentence)] });
      }
      const goal = await aim(asking, red, goals);
      await shootBall(asking, red);
      return goal;
    },
    isRight: (goal) => goal.word === right,
    wrong: [
      async (goal, judged) => {
        // The goal is out before any help starts. With three answers, two misses leave only the
        // right goal open.
        await takeOut(goal, judged);
        await judged.say(table.looksYouNeed);
        music.end();
        await film(judged, page.vedio);
        music = step.inner();
        playMusic(music, table.danceMusic.sound);
        // After the kick he fell back to standing; he needs the ball again for the next try.
        red.ready();
      },
      async (goal, judged) => {
        await takeOut(goal, judged);
        const looks = [table.ballTarget.image, table.ballTargetActive.image];
        const flashing = new TextureFlasher(step.game, rightGoal.sprite, looks, { duration: 200 });
        // The right goal flashes between its two looks while its word is spoken.
        await judged.say([wordSound, table.isCreateEnter], { lit: [flashing] });
        red.ready();
      },
    ],
    mark: (misses, isRight) => points.mark(index, misses, isRight),
  });

  pauseOnly(step);
  await step.say([table.whoosh, table.applause], {
    lit: [otherLook(rightGoal.sprite, table.ballTargetActive)],
  });
  await step.say(whole, { lit: [board.light(sentence, right)] });
  // Any miss forfeits the bonus, even when the word was found in the end.
  if (misses) return;
  // The bonus is explained once, at the first question, and only if it was earned.
  if (index === 0) await step.say(table.youAndFiveSecend);
  await time.add(step, BONUS);
}
