/*
 * Runs one writing page, then shows the finished word with the child's own drawing in its gap. The
 * `Drawboard` gives two objects: `backImage` takes the presses and `graphic` holds the strokes,
 * which are later shrunk and moved into the word. `hasInk` links the board to the buttons: it
 * chooses their look, and each change to it is followed by `showButtons`. The cross and tick begin
 * to answer after the first press on the paper.
 */
import type { Sprite } from '#stage';
import { ask, type Light, pauseOnly, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { Drawboard } from '#framework/plugins/Drawboard';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Letter, Writing } from '../lesson';
import table from '../static-resource';

const BOLD = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize: 75, fill: '#00688f' };
const BOARD = { x: 120, y: 198, width: 420, height: 300 };
const PEN = { color: 0xff7700 };

/** The child writes the letter into the gap of a word. */
export async function drawWord(step: Step, entry: Writing, letter: Letter): Promise<void> {
  const { game } = step;
  const { isLowerCase } = entry;
  const [plain, lit] = isLowerCase
    ? [letter.lowercase1, letter.lowercase2]
    : [letter.uppercase1, letter.uppercase2];
  game.createSprite(0, 0, table.bg1);
  game.createSprite(0, 0, table.border);
  game.createSprite(280, 105, entry, { anchor: 0.5 }).scale.set(1 / 1.35);
  game.add.text(376, 109, entry.word, BOLD).anchor.set(0, 0.5);
  // The panel the child sees; the board's own paper lies over it at the same place, fully
  // transparent.
  game.createSprite(BOARD.x, BOARD.y, table.drawbg);
  game.createSprite(650, 345, table.letterBg, { anchor: 0.5 });
  const model = game.createSprite(650, 345, plain, { anchor: 0.5 });
  const modelFlash = new TextureFlasher(game, model, [plain.image, lit.image], { duration: 350 });

  const board = step.own(new Drawboard(game, table.drawbg.image, PEN));
  const { backImage: paper, graphic: ink } = board;
  paper.position.set(BOARD.x, BOARD.y);
  paper.alpha = 0;
  // The origin of the ink is the middle of the board, so further down it can be scaled and placed
  // by its centre.
  ink.position.set(BOARD.x + BOARD.width / 2, BOARD.y + BOARD.height / 2);

  let hasInk = false;
  const buttons = [
    { sprite: game.createSprite(150, 508, table.cross1), looks: [table.cross1, table.cross2, table.cross3] },
    { sprite: game.createSprite(434, 508, table.tick1), looks: [table.tick1, table.tick2, table.tick3] },
  ];
  const [cross, tick] = buttons.map(({ sprite }) => sprite);
  const showButtons = () => {
    // `Number(hasInk)` is 0 or 1, which picks the grey look or the active one.
    for (const { sprite, looks } of buttons) sprite.loadTexture(looks[Number(hasInk)].image);
  };
  // Skips the first, grey look, so the buttons flash between their second and third.
  const [crossFlash, tickFlash] = buttons.map(({ sprite, looks: [, ...looks] }) =>
    blink(step, sprite, looks, showButtons),
  );

  pauseOnly(step);
  const form = isLowerCase ? table.small : table.capital;
  await step.say([table.nowWrite, letter.sound1, table.writeThe, form, letter.sound1]);
  await ask(
    step,
    {
      say: [table.clickTheCross, table.clickTheTick],
      told: 'meanwhile',
      lit: [crossFlash, { with: table.clickTheTick }, tickFlash],
      remind: { lit: true, idle: true },
    },
    async (asking) => {
      // Settles at the first press. Later presses still run the handler, which matters after a
      // wipe: they set `hasInk` again.
      await new Promise<void>((begun) =>
        asking.whenPressed([paper], () => {
          hasInk = true;
          showButtons();
          begun();
        }),
      );
      void asking.say(table.likeThis, { lit: [modelFlash] });
      asking.whenPressed([cross], () => {
        board.clear();
        hasInk = false;
        showButtons();
      });
      // Does not look at `hasInk`, so the tick also ends the page when the board has just been
      // wiped.
      return asking.pressed([tick]);
    },
  );
  board.end();

  // The word with what the child has written.
  game.createSprite(0, 0, table.bg1);
  game.createSprite(0, 0, table.border);
  game.createSprite(280, 300, entry, { anchor: 0.5 });
  const text = game.add.text(400, 300, entry.word.replaceAll('_', '  '), BOLD);
  text.anchor.set(0, 0.5);
  const [before] = entry.word.split('_');
  // The gap is two blanks wide. For "ju_p", if "ju" measures 60 and "ju" with the blanks 100, the
  // ink is centred at 400 + 80 = 480.
  const [left, right] = [before, `${before}  `].map((part) => widthOf(step, part));
  // The ink is older than the new background and would be hidden behind it.
  ink.bringToTop();
  // Brings the board of 420 by 300 down to about 88 by 63, the size of a letter in the text.
  ink.scale.set(0.21);
  ink.position.set(400 + (left + right) / 2, 300);
  await step.say(letter.pronunce);
  await step.say(entry.sound, {
    lit: [{ start: () => (text.fill = '#ff9552'), stop: () => (text.fill = BOLD.fill) }],
  });
  await step.wait(1500);
}

/**
 * Measures with a throwaway text in the same style. A word that begins with the gap has nothing
 * before it and counts as 0.
 */
function widthOf(step: Step, text: string): number {
  const measured = step.game.add.text(0, 0, text, BOLD);
  const { width } = measured;
  measured.destroy();
  return text ? width : 0;
}

/** A button that may change its look meanwhile. */
function blink(step: Step, sprite: Sprite, looks: { image: string }[], showButtons: () => void): Light {
  const names = looks.map(({ image }) => image);
  const flasher = new TextureFlasher(step.game, sprite, names, { duration: 350 });
  return {
    start: () => flasher.start(),
    stop() {
      flasher.stop();
      // `hasInk` may have changed during the flashing, so the look is worked out anew and not
      // restored.
      showButtons();
    },
  };
}
