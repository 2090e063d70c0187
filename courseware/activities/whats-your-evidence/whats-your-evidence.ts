/*
 * Tells a story about a messy kitchen, explains what evidence is and then lets the child search
 * the picture for three pieces of it. The parts run strictly one after another, each on a step of
 * its own, and the activity closes with the father's praise. The search is a loop around one
 * question: each round gives back an area that was hit, or nothing when the task has to be told
 * again. Which pieces are found, the number of misses and the height of the next note live in that
 * loop.
 */
import type { Graphics, Sprite } from '#stage';
import {
  Activity,
  ask,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  type Sounds,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Lesson {
  /** What the sister says, and what her father asks. */
  sister: string;
  howDoyou: string;
  /** The handprint, what the mother says, and the jacket. */
  evidence: { text: string; sound: string }[];
}

interface Area {
  sprite: Sprite | Graphics;
  /**
   * Index into the lesson's evidence and into the pictures of the search. Two areas may share it:
   * the mother and her speech bubble both have 1.
   */
  evidence: number;
}

const FATHER = { fontSize: '30px', fontWeight: 'bold' };
const YELLOW = 0xffff00;
/** A prompt after so many clicks beside the evidence. */
const MISSES = 3;

/** Who made the mess in the kitchen? The child looks for evidence. */
export default class WhatsYourEvidence extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The search has three fixed pictures and reads entries 0 to 2, so fewer would leave a picture
   * without text. Further entries are not used.
   */
  protected override canPlay() {
    return this.data.evidence.length > 2;
  }

  protected async play(step: Step) {
    pauseOnly(step);
    await step.run(async (title) => {
      title.sprite(0, 0, table.evidenceIntro);
      await title.say(table.whatsYourEvidence);
      await title.wait(1000);
    });
    await step.run((story) => this.tellStory(story));
    await step.run((tablet) => this.explain(tablet));
    await step.run((kitchen) => this.search(kitchen));
    const { instruct3Dad, letsGo, praise } = table;
    pauseOnly(step);
    this.show(step, table.backgroundBlue, table.dad);
    // The wait starts together with the speech, so the question appears five seconds into it.
    // Promise.all holds the scene until both are done.
    const asks = step.wait(5000).then(() => this.write(step, 70, 160, this.data.howDoyou));
    await Promise.all([asks, step.say(instruct3Dad)]);
    step.sprite(200, 420, praise, { anchor: 0.5 });
    await leave(step, { say: letsGo, flash: 'always', remind: { times: 2 } });
  }

  /** One over the other. */
  private show(step: Step, ...looks: { image: string }[]) {
    for (const look of looks) step.sprite(0, 0, look);
  }

  private write(step: Step, x: number, y: number, text: string, style: object = FATHER) {
    return step.own(this.add.text(x, y, text, style));
  }

  private async tellStory(step: Step) {
    const { sister, howDoyou } = this.data;
    const { backgroundBlue: blue, cleanKitchen, dirtyKitchen, dad } = table;
    const scene = (looks: { image: string }[], sounds: Sounds, more?: (shown: Step) => unknown) =>
      step.run(async (shown) => {
        this.show(shown, ...looks);
        // Started before the speech but awaited after it, so that a text which comes late is still
        // written before the scene ends.
        const written = more?.(shown);
        await shown.say(sounds);
        await written;
      });
    await scene([cleanKitchen], [table.instruct2Host, table.instruct3Host]);
    await scene([dirtyKitchen], [table.instruct4Host, table.instruct5Host]);
    await scene([blue, dad], [table.instruct6Host, table.instruct7Host, table.instruct1Dad]);
    await scene([blue, table.sister], table.instruct8Host, (shown) => {
      this.write(shown, 340, 100, sister, { fontSize: '60px', fontWeight: 'bold' });
    });
    await scene([blue, dad], table.instruct2Dad, (shown) =>
      shown.wait(5500).then(() => this.write(shown, 70, 160, howDoyou)),
    );
  }

  /** What evidence can be. Its words shine on a tablet that stands askew. */
  private async explain(step: Step) {
    this.show(step, table.backgroundBlue, table.tabletTilted);
    const shine = (x: number, y: number, width: number, height: number): Light => {
      // The graphics turn around their own origin at the top left of the stage, not around the
      // rectangle. A corner given as 290, 160 therefore lands near 278, 180, so the numbers passed
      // in are places before the turn.
      const light = step.own(this.add.graphics()).beginFill(YELLOW, 0.3).drawRect(x, y, width, height);
      light.angle = 4;
      light.visible = false;
      return otherLook(light, { visible: true });
    };
    await step.say(table.instruct9Host);
    await step.say(table.instruct10Host, { lit: [4000, shine(290, 160, 280, 65)] });
    const quotes = shine(285, 265, 220, 32);
    const facts = shine(510, 265, 70, 32);
    const statistics = shine(285, 300, 140, 32);
    const information = shine(280, 338, 300, 96);
    // The lights follow the order in which the two sounds name the words, and the numbers between
    // them go with this recording; a new text needs new ones.
    await step.say([table.instruct11Host, table.instruct12Host], {
      lit: [5500, quotes, 1500, facts, 1000, statistics, 2000, information],
    });
  }

  private async search(step: Step) {
    const { evidence } = this.data;
    const { correctSFX, instruct13Host, instruct16Host } = table;
    this.show(step, table.backgroundBlue);
    step.sprite(490, 20, table.notepad);
    const kitchen = step.sprite(0, 100, table.dirtyKitchenSmall);
    const glow = step.sprite(190, 20, table.hintButtonHighlight);
    glow.visible = false;
    const hint = step.sprite(200, 30, table.hintButton);
    // Almost fully transparent, so the child sees nothing, yet the filled shape gives the bubble
    // an area to press.
    const bubble = step.own(this.add.graphics()).beginFill(0, 0.001).drawRect(280, 140, 90, 55);
    // The order must match the lesson's evidence. The pictures start out invisible but can be
    // pressed all the same.
    const pictures = [
      step.sprite(209, 329, table.handprintHighlight, { alpha: 0 }),
      step.sprite(354, 178, table.momHighlight, { alpha: 0 }),
      step.sprite(13, 278, table.jacketHighlight, { alpha: 0 }),
    ];
    const areas: Area[] = pictures.map((sprite, i) => ({ sprite, evidence: i }));
    areas.push({ sprite: bubble, evidence: 1 });
    await step.say(instruct13Host);

    const found = new Set<number>();
    let isTold = false;
    let misses = 0;
    let y = 80;
    // Compares with the three pictures, not the four areas, because the bubble adds no evidence of
    // its own.
    while (found.size < pictures.length) {
      const area = await this.find(step, {
        areas: areas.filter((one) => !found.has(one.evidence)),
        kitchen,
        isTold,
        glow,
        // A press on the hint button reveals the three pictures, and they stay visible for the
        // rest of the search.
        beside: (asking) =>
          asking.whenPressed([hint], () => pictures.forEach((picture) => (picture.alpha = 1)), {
            held: (_, press) => press.light(otherLook(glow, { visible: true })),
          }),
        // The count runs on across finds: misses 3, 6 and 9 give true, even with a find in
        // between.
        missed: () => ++misses % MISSES === 0,
      });
      // After a find the next round need not speak the task again; after the third miss this turns
      // false, and the next round tells it anew.
      isTold = area !== undefined;
      if (!area) continue;
      found.add(area.evidence);
      pictures[area.evidence].alpha = 1;
      const { text, sound } = evidence[area.evidence];
      const style = { fontSize: '24px', fontWeight: 'bolder', lineSpacing: -4 };
      // Each note begins where the last one ended. If the first is 90 high, the second starts at
      // 170; if that one is 60 high, the third starts at 235, with the 5 added once after the
      // second.
      y += this.write(step, 515, y, text, style).height + (found.size === 2 ? 5 : 0);
      await step.say([correctSFX, sound]);
    }
    pauseOnly(step);
    await step.say(instruct16Host);
  }

  /** Gives what the child has found, or nothing when it needs to hear the task again. */
  private find(
    step: Step,
    {
      areas,
      kitchen,
      isTold,
      glow,
      beside,
      missed,
    }: {
      areas: readonly Area[];
      kitchen: Sprite;
      isTold: boolean;
      glow: Sprite;
      beside(asking: Step): void;
      missed(): boolean;
    },
  ): Promise<Area | undefined> {
    const flash = new ObjectPropertyFlasher(this, glow, 'visible', [false, true], { duration: 300 });
    const told = isTold ? 'onRequest' : 'meanwhile';
    const remind = { times: 2, lit: true, heard: true };
    return ask(step, { say: table.instruct18Host, told, lit: [flash, 2500], remind }, (asking) => {
      beside(asking);
      // Two outcomes compete: a press on an open area, or a promise that resolves with undefined.
      // The second settles only when missed gives true; until then each press on the kitchen plays
      // the wrong sound and the search goes on.
      return asking.first<Area | undefined>(
        (searching) =>
          searching.pressed(areas, {
            on: 'release',
            held: ({ sprite }, press) => press.light(otherLook(sprite, { alpha: 0 })),
          }),
        (failing) =>
          new Promise((resolve) => {
            failing.whenPressed([kitchen], (_, press) => {
              if (missed()) resolve(undefined);
              else return press.say(table.incorrectSFX);
              return undefined;
            });
          }),
      );
    });
  }
}
