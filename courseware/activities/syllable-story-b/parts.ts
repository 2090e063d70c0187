/** What the stories about syllables share: their pages, the hunt for vowels, the bar that splits a word. */
import type { Point, Sprite, Text } from '#stage';
import {
  dropped,
  type LetterRow,
  pauseOnly,
  prompt,
  type Prompt,
  question,
  readAlong,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';

export const BLUE = '#1462cd';
export const RED = '#dd301c';
export const GRAY = '#b9b9b9';
export const BLACK = '#000';
export const ORANGE = '#ef6800';

const TEXT = { x: 80, y: 60 };
const TRIES = 3;
const BAR = 160;
const NEAR = 20;

/** A white page. */
export function createWhitePage(step: Step): void {
  const { width, height } = step.game;
  step.own(step.game.add.graphics().beginFill(0xffffff).drawRect(0, 0, width, height));
}

interface StoryPage {
  image: string;
  at: Point;
  texts: readonly string[];
  style: WordStyle;
}

/** A page of the book; gives the pieces of its texts. */
export function createStoryPage(step: Step, { image, at, texts, style }: StoryPage, place = TEXT): Text[] {
  createWhitePage(step);
  step.sprite(0, 0, 'bg2');
  step.sprite(at.x, at.y, image, { anchor: 0.5 });
  return texts.flatMap((text) => write(step, text, place, style).words);
}

/** Reads a part of a page aloud. */
export const read = (step: Step, pieces: readonly Text[], times: readonly number[], sound: Sounds) =>
  readAlong(step, { units: wordsOf(pieces), times, sound, colours: ['#000000', ORANGE] });

/** The child finds the vowels. After three other letters they are shown. */
export async function findVowels(step: Step, row: LetterRow, vowels: readonly number[]): Promise<void> {
  const tried = new Set<number>();
  let misses = 0;
  const isFound = () => vowels.every((vowel) => tried.has(vowel));
  await step.run(async (asking) => {
    void prompt(asking, { say: 'findVowels', remind: { times: 2, idle: true } });
    while (!isFound() && misses < TRIES) {
      const { answer, right } = await question<Text>(asking, {
        ask: () => undefined,
        answer: (trying) => trying.pressed(row.letters.filter((_, place) => !tried.has(place))),
        isRight: (letter) => vowels.includes(row.letters.indexOf(letter)),
        wrong: [],
        tries: 1,
      });
      const place = row.letters.indexOf(answer);
      tried.add(place);
      if (right) row.paint(BLUE, place);
      else if (++misses < TRIES) void asking.say(`noVowel${misses}`); // the next letter can be pressed meanwhile
    }
  });
  pauseOnly(step);
  if (isFound()) return;
  await step.say('theseAreVowels');
  row.paint(BLUE, ...vowels);
  await step.wait(1000);
}

/** The bar that splits a word; at first it stands beside it. */
export const createBar = (step: Step): Sprite => step.sprite(BAR, 300, 'yellowBar', { anchor: 0.5 });

/** The child drags the bar to the place before the fourth letter. */
export async function split(step: Step, row: LetterRow, bar: Sprite, told: Prompt): Promise<void> {
  const place = row.edge(3);
  await step.run(async (asking) => {
    await prompt(asking, told);
    bar.visible = true;
    const gap = asking.own(
      step.game.add
        .graphics(place - 1, 240)
        .beginFill(0, 0)
        .drawRect(0, 0, 2, 120),
    );
    await dropped(asking, {
      items: [bar],
      targets: [gap],
      sideways: true,
      hits: () => Math.abs(bar.x - place) < NEAR,
      home: 0,
    });
  });
  bar.x = place;
  pauseOnly(step);
}

/** Both answers are fine. */
export async function yesOrNo(step: Step, x = 136): Promise<void> {
  const yes = step.sprite(x, 468, 'yesImg', { anchor: 0.5 });
  const no = step.sprite(x + 160, 468, 'noImg', { anchor: 0.5 });
  const pressed = await step.run(async (asking) => {
    await prompt(asking, { say: 'canYouRead', remind: { times: 2 } });
    return asking.pressed([yes, no]);
  });
  pauseOnly(step);
  await step.say(pressed === yes ? 'yesAnswer' : ['noAnswer1', 'noAnswer2']);
  for (const button of [yes, no]) button.destroy();
}
