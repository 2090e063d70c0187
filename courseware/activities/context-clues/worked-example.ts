/*
 * Shows one worked example: the sentence is read aloud with its new word, then the child lays a
 * magnifier over each clue in turn, and a closing question may follow. The magnifier and the words
 * live through all rounds, so found clues stay blue while the next one is sought. Nothing is
 * scored here, and the closing question takes a single choice. The colours are exported so that
 * the question pages look the same.
 */
import type { Point, Text } from '#stage';
import {
  ask,
  dropped,
  fit,
  paint,
  pauseOnly,
  piecesAt,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Said {
  sounds: string[];
}

export interface Example {
  bgImage: { image: string };
  image: string;
  /** The middle of the picture. */
  positionImg: Point & { scale: number };
  sentence: string;
  positionSentence: Point;
  /** Milliseconds of each word. */
  time: number[];
  /** The number of the new word. */
  indexWord: number;
  contentSound: { sound: string };
  sentenceSound: Said;
  /** For each clue: what to look for, its words by number, and what is said when it was found. */
  flsherSentence: Said[];
  /**
   * Its length sets the number of rounds. The prompts and the praise are looked up by the same
   * number and may be missing.
   */
  indexSentence: number[][];
  foundedSound: Said[];
  /** Where the magnifier lies. */
  positions: Point;
  questionInformation?: {
    question: { sentence: string; positions: Point };
    questionSound: Said;
    /** The first one is right. */
    answer: string[];
    /**
     * Places inside the panel. An answer for which no place is left is not shown.
     */
    position: Point[];
    answerSound: { beforeShining: Said; afterShining?: Said };
  };
}

export const BLACK = '#000';
export const ORANGE = '#FFA500';
export const BLUE = '#008B8B';
const MOVE = 800;
/** The middle of the lens, from that of the magnifier. */
const LENS = { x: -22, y: -22, radius: 42 };

/** A sentence is read, and the child looks for its clues. `after` is said after the new word of later examples. */
export async function showExample(step: Step, example: Example, isFirst: boolean, after?: Sounds) {
  const { game } = step;
  const { sentence, positionSentence: place, time, indexWord, contentSound, sentenceSound } = example;
  const { positionImg, bgImage, image, positions } = example;
  pauseOnly(step);
  step.sprite(0, 0, bgImage, { width: game.width, height: game.height });
  step.sprite(positionImg.x, positionImg.y, image, { anchor: 0.5 }).scale.set(positionImg.scale);
  // Made before the words, so that it lies behind them.
  const marker = step.own(game.add.graphics());
  const { words } = write(step, sentence, place, { fontSize: '26px', fontWeight: 'bold' });
  // The widest line and the lowest word give the size of the marker. With the text at x 140 and
  // its right edge at 540, the marker starts at 135 and is 405 wide.
  const right = Math.max(...words.map((word) => word.x + word.width));
  const bottom = Math.max(...words.map((word) => word.y + word.height));
  marker.beginFill(0xeceb7e, 0.5).drawRect(place.x - 5, place.y, right - place.x + 5, bottom - place.y);
  marker.alpha = 0;

  const newWord = piecesAt(words, [indexWord]);
  const read = async () => {
    // The new word starts the reading in black like the rest and gets its orange back afterwards.
    paint(newWord, BLACK);
    const [units, sound] = [wordsOf(words), sentenceSound.sounds];
    await readAlong(step, { units, times: time, sound, colours: [BLACK, ORANGE], goOn: 'light' });
    paint(newWord, ORANGE);
  };
  if (isFirst) {
    await step.say(table.sometimesmeetnewword);
    paint(newWord, ORANGE);
    await step.say([contentSound, table.whenyouread, table.letsread]);
    await read();
  } else {
    await step.say([table.hereisadifferentexample, table.letsread]);
    await read();
    // The extra sounds may be one, a list or none; flat brings a list to the same level.
    await step.say([contentSound, ...[after].flat()]);
  }

  const magnifier = step.sprite(positions.x, positions.y, table.magnifier, { anchor: 0.5 });
  for (const [k, clue] of example.indexSentence.entries()) {
    const clues = piecesAt(words, clue);
    const lit = [new ObjectPropertyFlasher(game, marker, 'alpha', [0, 1], { duration: 200 })];
    const asked = { say: example.flsherSentence[k]?.sounds, lit, told: k ? 'first' : 'meanwhile' } as const;
    // A clue without words cannot be found, so its round goes on without asking.
    let isFound = !clues.length;
    if (!isFound)
      await ask(step, asked, (asking) =>
        dropped(asking, {
          items: [magnifier],
          targets: clues,
          hold: 'grasped',
          hits: (_, word) => {
            // One word under the lens is enough to find the whole clue. Once found, the answer
            // stays true for the other words, and the clue is not painted again.
            if (!isFound && isUnderLens(magnifier, word)) {
              isFound = true;
              paint(clues, BLUE);
            }
            return isFound;
          },
        }),
      );
    await step.move(magnifier, { x: isFirst ? 710 : positions.x, y: positions.y }, MOVE);
    await step.say(example.foundedSound[k]?.sounds);
  }
  // Not awaited, so the question can begin while the magnifier slides off to the left.
  void step.move(magnifier, { x: -100, y: 600 }, MOVE);
  const asked = example.questionInformation;
  if (asked?.answer.length && asked.position.length) await askMeaning(step, asked);
}

/**
 * Takes the point of the word's box that is nearest to the middle of the lens and measures the
 * distance. For a box from x 300 to 350 and y 200 to 230, a magnifier at 392, 232 has its lens at
 * 370, 210, which is 20 away and counts. At x 414 the distance is exactly 42, which no longer
 * does.
 */
function isUnderLens(magnifier: Point, word: Text): boolean {
  const { x, y, width, height } = word.getBounds();
  const middle = { x: magnifier.x + LENS.x, y: magnifier.y + LENS.y };
  const nearest = {
    x: Math.max(x, Math.min(middle.x, x + width)),
    y: Math.max(y, Math.min(middle.y, y + height)),
  };
  return Math.hypot(nearest.x - middle.x, nearest.y - middle.y) < LENS.radius;
}

/** Whatever is chosen, the right answer shines. */
async function askMeaning(step: Step, asked: NonNullable<Example['questionInformation']>) {
  const { question, questionSound, answer, position, answerSound } = asked;
  const { game } = step;
  // Starts at the lower edge of the screen and carries question and answers as children, so they
  // all rise with it.
  const box = step.sprite(20, 600, table.imageBox);
  write(step, question.sentence, question.positions, { fontSize: '22pt', fontWeight: 'bold' }, box);
  // Only the places are shuffled. The answers keep their order, so the first text is still the
  // right one.
  const places = shuffled(position);
  const style = { fontSize: '18pt', fontWeight: 'bold', align: 'center' } as const;
  const answers = answer.flatMap((text, i) => {
    if (!places[i]) return [];
    const { x, y } = places[i];
    return fit(game.add.text(x, y, text, style, box), box.width - x);
  });
  await step.move(box, { y: 400 }, MOVE);
  const say = [...questionSound.sounds, table.clickanswer];
  const chosen = await ask(step, { say, told: 'meanwhile' }, (asking) => asking.pressed(answers));
  chosen.fill = ORANGE;
  // Runs beside the spoken answer: after a second a wrong choice turns black again and the right
  // answer orange.
  void step.wait(1000).then(() => {
    paint(answers, BLACK);
    answers[0].fill = ORANGE;
  });
  await step.say([...answerSound.beforeShining.sounds, ...(answerSound.afterShining?.sounds ?? [])]);
}
