/*
 * Draws the glossary and the index as pages laid over the page that is being explored. Both start
 * with the same helper, which draws the book, the note and the title and hands back the arrow;
 * they then print their lines downwards, speak, and wait for presses. The glossary goes round in a
 * loop, one press at a time, until the arrow is pressed. The index has nothing to press but the
 * arrow, so it asks once.
 */
import type { Sprite, Text } from '#stage';
import { ask, type Light, otherLook, pauseOnly, type Sounds, type Step, write } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { notes, places, print, showNote, showTab, styles, type TextEntry } from './layout';
import table from './static-resource';

export interface GlossaryEntry {
  /** The term and what it means. */
  text: string[];
  sounds: Sounds;
}

const FLASH = { duration: 200 };

/** The entries can be heard; the child may leave before that. */
export async function showGlossary(step: Step, entries: readonly GlossaryEntry[], hasIndex: boolean) {
  const { game } = step;
  const back = openPage(step, 'Glossary', { x: 423, y: 44 }, notes.glossary);
  showTab(step, places.glossaryRight, table.glossaryRight);
  if (hasIndex) showTab(step, places.indexRight, table.indexRightIcon);
  let y = 83.5;
  const printed = entries.map(({ text: [term = '', definition = ''], sounds }) => {
    // The asterisks mark bold type for write(). Each run of letters gets its own pair, so "polar
    // bear" becomes "*polar* *bear*".
    const bold = term.replace(/\S+/g, '*$&*');
    const { words } = write(step, `${bold} ${definition}`, { x: 424, y }, styles.glossary);
    // The next entry starts 5 below the lowest edge of this one, so a definition on two lines
    // pushes the rest down.
    y = Math.max(...words.map((word) => word.y + word.height)) + 5;
    return { words, sounds };
  });
  const all = printed.flatMap(({ words }) => words);
  const colours = [styles.glossary.fill, '#000000'];
  const flash: Light = new ObjectPropertyFlasher<Text, 'fill'>(game, all, 'fill', colours, FLASH, true);
  await step.say(table.audio11);
  await step.say(table.audio33, { lit: [flash] });

  // Entries that were not heard yet. An entry leaves the set when it is pressed and can't be
  // pressed again.
  const left = new Set(printed);
  let isTold = false;
  for (;;) {
    const say = left.size ? table.audio9 : table.audio12;
    // With four entries, audio9 is told 'first' in round one and 'onRequest' in the next three;
    // once the set is empty, audio12 is new and is told 'first' again.
    const told = isTold && left.size ? 'onRequest' : 'first';
    isTold = true;
    const open = [[back], ...[...left].map(({ words }) => words)];
    const pressed = await ask(step, { say, told, lit: [flashing(back)], remind: { lit: true } }, (asking) =>
      asking.pressed<readonly (Sprite | Text)[]>(open),
    );
    // The lookup compares arrays by identity, so the very `words` arrays must be offered above.
    // The arrow comes back as `[back]`, matches no entry, and ends the page.
    const entry = printed.find(({ words }) => words === pressed);
    if (!entry) return;
    left.delete(entry);
    for (const word of entry.words) word.fill = '#000000';
    await step.say(entry.sounds);
  }
}

export async function showIndex(step: Step, lines: readonly string[], hasGlossary: boolean) {
  const back = openPage(step, 'Index', { x: 437, y: 27 }, notes.index);
  showTab(step, places.indexRight, table.indexRightIcon);
  if (hasGlossary) step.sprite(places.glossaryLeft.x, places.glossaryLeft.y, table.glossaryLeft);
  let y = 62;
  // Each line moves y on by its own printed height plus 10, so a line that wraps does not run into
  // the next one.
  for (const text of lines) y += print(step, { text, x: 437, y, style: styles.index }).height + 10;
  await step.say([table.audio20, table.audio35, table.audio19]);
  await ask(step, { say: table.audio18, lit: [flashing(back)], remind: { lit: true } }, (asking) =>
    asking.pressed([back]),
  );
}

/** A page of its own over the one that is explored. Gives the arrow that leads back. */
function openPage(step: Step, title: string, place: { x: number; y: number }, note: readonly TextEntry[]) {
  pauseOnly(step);
  step.sprite(0, 0, table.bookPic);
  step.sprite(places.contentsLeft.x, places.contentsLeft.y, table.tableContentLeftIconWhite);
  showNote(step, places.leftNote, note);
  print(step, { text: title, ...place, style: styles.pageTitle });
  const back = step.sprite(places.arrow.x, places.arrow.y, table.arrow, { anchor: 0.5 });
  step.light(otherLook(back, table.arrowHighLight));
  return back;
}

const flashing = (back: Sprite): Light =>
  new TextureFlasher(back.game as Step['game'], back, [table.arrowHighLight.image, table.arrow.image], FLASH);
