/*
 * Gives the two kinds of vowel lessons their words and their help behind one interface, so the
 * activity can run its pages in the same way for both. The activity calls `open` once, then for
 * each page `present` if there is one, `ask` with the misses so far, `explain` after a miss and
 * `praise` at the end. `pictureManner` keeps no state. `wordManner` is made anew for a screen,
 * because its walking people belong to that step.
 */
import type { Light, Prompt, Sounds, Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import type { Lesson, Page, Tile } from './lesson';
import table from './static-resource';

/** What is said in a lesson of one kind. */
export interface Manner {
  open(step: Step): Promise<unknown>;
  /** Before the question of a page. */
  present?(step: Step, page: Page): Promise<unknown>;
  /** What the frame in the middle says. */
  frame(page: Page): Sounds;
  /** `right` lights the right tile. */
  ask(page: Page, misses: number, right: Light): Prompt;
  /** What follows a miss; the first one has number 1. */
  explain(judged: Step, page: Page, tile: Tile, miss: number): Promise<unknown>;
  praise(page: Page, tile: Tile): Sounds;
}

const REMIND = { begun: true };
/**
 * Puts the keys of the table together from the page: "long" leads to `longsound`, `longmakesthe`
 * and `hasthelong`. The table has to keep to this spelling.
 */
const vowelOf = ({ fy, longOrShort }: Page) => {
  const sounds = table.fySounds[fy];
  return {
    name: sounds.sound,
    sound: sounds[`${longOrShort}sound`].sound,
    makes: sounds[`${longOrShort}makesthe`].sound,
    has: sounds[`hasthe${longOrShort}`].sound,
  };
};

/** The child hears the word of a picture and finds its vowel. */
export const pictureManner: Manner = {
  open: (step) => step.say([table.letsExplore.sound, table.youllIdentify.sound]),
  async present(step, { sound }) {
    await step.say([table.listenWord.sound, sound, table.sayWord.sound, sound]);
    await step.wait(2000);
  },
  frame: ({ sound }) => sound,
  ask: ({ sound }, misses, right) =>
    misses === 2
      ? { say: table.chooseThis.sound, lit: [right], remind: { ...REMIND, lit: true } }
      : { say: [table.whichShort.sound, sound], remind: REMIND },
  async explain(judged, { sound }, _, miss) {
    // Nothing is explained here, because the next `ask` gets 2 misses and points out the right
    // tile.
    if (miss === 2) return;
    await judged.say([table.say.sound, sound]);
    await judged.wait(2000);
  },
  praise: (page) => [vowelOf(page).makes, vowelOf(page).name],
};

/** The child finds the word that has a sound, while somebody walks beside the question. */
export function wordManner(step: Step, { peopleSil1, peopleSil2, player }: Lesson): Manner {
  // Without a sheet the light does nothing, so the callers needn't check. The first person also
  // stands there while nobody speaks; the second is seen only while lit.
  const walking = (sheet: typeof peopleSil1): Light => {
    if (!sheet) return { start() {}, stop() {} };
    const person = step.own(new SilPlayer(step.game, sheet.json, { ...player, playSpeed: 3 }));
    person.visible = sheet === peopleSil1;
    return {
      start() {
        person.visible = true;
        person.restart();
      },
      stop() {
        // The person may be gone before its light stops; then there is nothing left to reset.
        if (!person.game) return;
        person.stop();
        person.drawFrameById(0);
        person.visible = sheet === peopleSil1;
      },
    };
  };
  const [person, other] = [walking(peopleSil1), walking(peopleSil2)];

  return {
    // This `step` hides the outer one: the speech belongs to the opening, while the people stay
    // for the whole screen.
    async open(step) {
      await step.say(table.letsExpor.sound, { lit: [person] });
      await step.say(table.yourLooking.sound, { lit: [other] });
    },
    frame: (page) => vowelOf(page).sound,
    // After two misses the question is left to a request, as `explain` has just played the sound
    // that is sought. From the third miss on the right tile is lit, and "Choose this one!" is
    // `'first'` only once.
    ask(page, misses, right) {
      if (misses > 2) {
        const told = misses === 3 ? 'first' : 'onRequest';
        return { say: table.chooseThis.sound, told, lit: [right], remind: { ...REMIND, lit: true } };
      }
      const say = [table.whitchWordHas.sound, vowelOf(page).sound];
      return {
        say,
        told: misses === 2 ? 'onRequest' : 'first',
        lit: [person],
        remind: { ...REMIND, lit: true },
      };
    },
    async explain(judged, page, tile, miss) {
      await judged.say([table.thatwordis.sound, tile.sound]);
      // The second miss adds the sound that is sought and what the letter does; the others only
      // name the wrong word.
      if (miss !== 2) return;
      const { sound, makes } = vowelOf(page);
      await judged.say([table.youarethehasa.sound, sound], { lit: [person] });
      await judged.say([table.remember.sound, makes]);
    },
    praise: (page, tile) => [tile.sound, vowelOf(page).has],
  };
}
