/*
 * Teaches that the words like and as do not prove a simile, and has the child tell a simile from a
 * lookalike twice. compareSentences first recalls the mirror and the pond, plays a warning film
 * with the scroll hidden, then hands two pairs of sentences in turn to askFor. askFor reads a pair
 * aloud, waits for a press, names the simile and walks through its words. Only the answer to the
 * first pair changes what is said between the two.
 */
import {
  ask,
  film,
  leave,
  otherLook,
  pauseOnly,
  piecesAt,
  type Prompt,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import table from '../static-resource';
import { BLUE, bold, print, type SimileLesson } from './lesson';

/** Sounds that each light a word of the simile, by its number. */
type Explanation = [word: number, sound: Sounds][];

const { isASimileComparingMyself: comparing } = table;
const BIRD: Explanation = [
  [0, comparing],
  [5, table.toABird],
  [2, table.thisSimileUsesLike],
];
const MOUSE: Explanation = [
  [5, comparing],
  [11, table.toAMouse],
  [8, table.simileUsesWordAs],
];

/** Not every "like" and "as" makes a simile: twice the child finds it in one of two sentences. */
export async function compareSentences(step: Step, lesson: SimileLesson): Promise<void> {
  const { game } = step;
  const { iLikeEatTacos, iEatLikeABird, theMouse, walking, which } = lesson;
  game.createSprite(0, 0, table.background);
  const scroll = game.createSprite(0, 0, table.scroll);
  await step.run(async (recap) => {
    pauseOnly(recap);
    const mirror = recap.sprite(200, 60, table.mirror);
    await recap.say([table.howIUsedSimile, table.firstIThoughtMirror]);
    mirror.visible = false;
    recap.sprite(120, 50, table.finalPond);
    await recap.say(table.madePictureOfPond);
  });
  scroll.visible = false;
  await step.wait(1000);
  await film(step, table.alert.video);
  await step.say(table.alertWarning);

  scroll.visible = true;
  print(step, which, 400, 100, 35);
  await step.say([table.justBecauseLikeOrAs, table.remember, table.similesAreComparisons]);
  game.createSprite(397, 150, table.divider);
  const first = { x: [70, 440], y: 200, fontSize: 46 };
  const isRight = await step.run((turn) => askFor(turn, [iLikeEatTacos, iEatLikeABird], first, BIRD));
  // A wrong first answer adds only an encouraging word; the second pair comes either way, and its
  // result is not used.
  if (!isRight) await step.say(table.keepTrying);
  const second = { x: [60, 430], y: 160, fontSize: 42 };
  await step.run((turn) => askFor(turn, [theMouse, walking], second, MOUSE));
  game.createSprite(0, 0, table.praise);
  await leave(step, { say: table.letsGo, told: 'meanwhile', flash: 'always', remind: { times: 1 } });
}

/** The second sentence has the simile. Whatever the child answers, it is explained. */
async function askFor(
  step: Step,
  pair: SimileLesson['walking'][],
  { x, y, fontSize }: { x: number[]; y: number; fontSize: number },
  explanation: Explanation,
): Promise<boolean> {
  pauseOnly(step);
  const blue = (words: WordPiece[]) => [otherLook(words, { fill: BLUE })];
  const sentences = pair.map(({ text }, i) => write(step, text, { x: x[i], y }, bold(fontSize)).words);
  for (const [i, { sound }] of pair.entries()) await step.say(sound, { lit: blue(sentences[i]) });
  const told: Prompt = {
    say: table.whichSentenceHasSimile,
    told: 'meanwhile',
    lit: blue(sentences.flat()),
  };
  const chosen = await ask(step, told, (asking) => asking.pressed(sentences));
  // The press gives back one of the arrays in sentences, so comparing by identity is enough.
  const isRight = chosen === sentences[1];
  const { correctSFX, yes, incorrectSFX2, actually } = table;
  const reply = isRight ? [correctSFX, yes] : [incorrectSFX2, actually];
  // First the pressed sentence is lit, then the simile from "actually" on. After a right answer
  // both are the same words.
  const lit = [...blue(chosen), { with: actually }, ...blue(sentences[1])];
  await step.say([...reply, pair[1].sound], { lit });
  for (const [word, sound] of explanation)
    await step.say(sound, { lit: blue(piecesAt(sentences[1], [word])) });
  return isRight;
}
