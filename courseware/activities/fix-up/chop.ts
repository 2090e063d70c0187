/*
 * Shows a word in parts on a stone, has the child press the point next to the affix, and breaks
 * the stone there. chop() lays out parts and dots and returns a Cut, the x positions from which
 * split() places the two halves. Then doors shut over the scene, the affix appears and is pressed,
 * and the doors open on the word practice. Later objects lie above earlier ones, so the order in
 * which chopWord() creates them matters.
 */
import type { Graphics, Sprite, Text } from '#stage';
import { ask, pauseOnly, question, type Step } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { Doors } from './doors';
import { BLACK, type Lesson, textStyle } from './lesson';
import table from './static-resource';
import { practise } from './word-practice';

type Affix = Lesson['ffix'];

/** A point between two parts of the word; its field takes the presses. */
interface Dot {
  sprite: Graphics;
  left: number;
  paint(colour: number): void;
}

interface Cut {
  place: number;
  end: number;
}

const STONE = { x: 93, y: 285 };
const ROW = { y: 350, gap: 32 };
const HALVES = 340;
const AFFIX = { x: 400, y: 125 };
const COLOURS = { red: 0xff0000, dark: 0xdd3e30, black: 0 };

/** The child chops the affix off a word. Behind two doors it learns to which other words it can be added. */
export async function chopWord(step: Step, { ffix, practice }: Lesson): Promise<void> {
  const { game } = step;
  step.sprite(0, 0, table.bg);
  step.sprite(20, 380, table.dragon);
  pauseOnly(step);
  const cut = await step.run((chopping) => chop(chopping, ffix));
  void step.say(table.gelele.sound);
  split(step, ffix, cut);
  // The halves move for 300 ms, so they are at rest before the doors start.
  await step.wait(500);

  // Made before the doors, so that what is added to it later still lies behind them.
  const room = step.own(game.add.group());
  const doors = new Doors(step);
  const closed = doors.move(step, 400, 500);
  const affix = step.own(game.add.text(AFFIX.x, AFFIX.y, ffix.text, textStyle(60)));
  affix.anchor.set(0.5);
  affix.visible = false;
  void step.wait(700).then(() => (affix.visible = true));
  await closed;
  await step.say((ffix.type === 'Suffix' ? table.okIKnowThatSuffix : table.okIKnowThatPreffix).sound);

  const blink = new ObjectPropertyFlasher(game, affix, 'fill', [BLACK, '#FF8400'], { duration: 300 });
  const learn = { say: table.clickHereToLearnMoreAboutIt.sound, remind: { times: 3 } };
  // The blinking belongs to this inner step and stops with it once the affix is pressed.
  await step.run((asking) => {
    asking.light(blink);
    return ask(asking, learn, (open) => open.pressed([affix]));
  });
  pauseOnly(step);
  // Put in while the doors are shut, so the child doesn't see the change.
  room.add(game.createSprite(0, 0, table.particeBg));
  await Promise.all([doors.move(step, 200, 300), practise(step, room, ffix, practice)]);
  await doors.move(step, 400, 500);
}

/** Gives where the word was chopped, and where its stone ends. */
async function chop(step: Step, { type, text, wholeWord }: Affix): Promise<Cut> {
  const stone = step.sprite(STONE.x, STONE.y, table.stone);
  const parts = writeParts(step, wholeWord);
  // One dot per gap: 11 beyond the right edge of the part, and 6 more in drawDot(), is about the
  // middle of a gap of 32.
  const dots = parts.slice(0, -1).map((part) => drawDot(step, part.x + part.width / 2 + 11));
  const point = type === 'Suffix' ? dots[dots.length - 1] : dots[0];
  // A single dot has no others beside it, so it takes their colours itself.
  const others = dots.length > 1 ? dots.filter((dot) => dot !== point) : dots;
  const paint = (colour: number) => {
    for (const dot of others) dot.paint(colour);
  };

  const isInFront = text === wholeWord[0];
  const { nowItsYourTurnToChop, thereIsPreffixInFrontOfWord, thereIsASuffixInTheEndOfTheWord } = table;
  const where = isInFront ? thereIsPreffixInFrontOfWord : thereIsASuffixInTheEndOfTheWord;
  await step.say([nowItsYourTurnToChop.sound, where.sound]);
  await question<Sprite | Graphics>(step, {
    ask: (misses) => ({
      say: (misses ? table.chopHereInstead : table.chopItOff).sound,
      told: 'meanwhile',
      remind: { times: 3 },
      after: () => misses || paint(COLOURS.dark),
    }),
    answer: (asking, misses) => {
      let isDark = false;
      if (misses)
        asking.every(300, () => {
          isDark = !isDark;
          point.paint(isDark ? COLOURS.black : COLOURS.dark);
        });
      // The stone is the one wrong answer on offer: a press on it beside the point counts as a
      // miss.
      return asking.pressed([point.sprite, stone]);
    },
    isRight: (pressed) => pressed === point.sprite,
    wrong: [
      (_, judged) => {
        paint(COLOURS.black);
        return judged.say(table.stoneWrong.sound);
      },
    ],
  });
  // The blinking may have left it black.
  point.paint(COLOURS.dark);
  await step.say(table.aya.sound);
  return { place: point.left, end: stone.x + stone.width };
}

/** In one row, around the middle of the stage. */
function writeParts(step: Step, words: readonly string[]): Text[] {
  const { game } = step;
  const parts = words.map((word) => step.own(game.add.text(0, ROW.y, word, textStyle(46))));
  // The sum starts at -gap because n parts have n - 1 gaps. Widths of 100 and 60 make 192, so on a
  // stage 800 wide x starts at 304 and the middles are 354 and 466.
  let x = (game.width - parts.reduce((sum, { width }) => sum + width + ROW.gap, -ROW.gap)) / 2;
  for (const part of parts) {
    part.anchor.set(0.5);
    part.x = x + part.width / 2;
    x += part.width + ROW.gap;
  }
  return parts;
}

function drawDot(step: Step, left: number): Dot {
  const sprite = step.own(step.game.add.graphics(left + 6, 353));
  sprite.name = 'chop point';
  const paint = (colour: number) => {
    // Invisible, but needed in every repaint, as clear() removes the area to press along with the
    // dot.
    sprite.clear().beginFill(0, 0).drawRect(-20, -60, 40, 120); // as high as the stone, for small fingers
    sprite.beginFill(colour).drawCircle(0, 0, 12);
  };
  paint(COLOURS.red);
  return { sprite, left, paint };
}

/** The stone falls apart into two halves, each with its piece of the word. */
function split(step: Step, { type, wholeWord }: Affix, { place, end }: Cut): void {
  // The parts un, help, ful become unhelp and ful for a suffix, otherwise un and helpful.
  const count = type === 'Suffix' ? wholeWord.length - 1 : 1;
  const pieces = [wholeWord.slice(0, count).join(''), wholeWord.slice(count).join('')];
  // The longer piece decides the pair of stones: un and helpful give sign(2 - 7) + 1 = 0, equal
  // lengths give 1, a longer first piece 2.
  const pair = table.stones[Math.sign(pieces[0].length - pieces[1].length) + 1];
  const middles = [(STONE.x + place) / 2 - 8, (end + place) / 2 + 8];
  for (const [i, { stone }] of pair.entries()) {
    const half = step.sprite(middles[i], HALVES, stone, { anchor: 0.5 });
    // Both pieces are set against the cut: the left one ends 70 before the right edge of its half,
    // the right one begins 50 after the left edge.
    const edge = i ? -half.width / 2 + 50 : half.width / 2 - 70;
    const text = step.game.add.text(edge, 10, pieces[i], textStyle(42), half);
    text.anchor.set(i ? 0 : 1, 0.5);
    void step.move(half, { x: half.x + (i ? 40 : -40) }, 300);
  }
}
