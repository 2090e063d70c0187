/*
 * Runs the activity from the opening film through a Round and a cheer for each word to a last
 * panel that waits for the child to leave. One door and one room behind it are made at the start
 * and shared by all rounds and cheers, which run one after another in steps of their own.
 */
import type { Group } from '#stage';
import { Activity, draw, film, leave, type Media, pauseOnly, playOnce, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { Door } from './parts/Door';
import { type MachinePage, Round } from './parts/Round';
import table from './static-resource';

interface Lesson {
  /** 2 opens with the second film. */
  videoIdx?: number;
  pages: MachinePage[];
}

const { imgSource: images, soundSource: sounds } = table;

/** A machine brings words: the child hears what each means, matches it, and finds its sentence. */
export default class ZuviRAdad extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [Object.values(table.buttons).flat()],
    cutOuts: table.cheers.map(({ json }) => json),
  });

  /**
   * Round fills two slots and reads sentences 0 and 1 by index, so each page needs at least two of
   * both. A single page that falls short makes the whole lesson unplayable.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return (
      pages.length > 0 &&
      pages.every(({ match, sentence }) => match.choices.length > 1 && sentence.length > 1)
    );
  }

  protected async play(step: Step) {
    const { videoIdx, pages } = this.data;
    // The order of creation is the order of layers: the room lies lowest, the door over it, and
    // the picture of the machine over both.
    const room = this.add.group();
    const wall = this.add.graphics(0, 0, room).beginFill(0xffffff);
    wall.drawRect(12, 230, 776, 334);
    const door = new Door(step);
    this.createSprite(0, 0, images.bg);
    await film(step, videoIdx === 2 ? table.secondVideo.video : table.firstVideo.video);
    for (const page of pages) {
      await step.run((turn) => new Round(turn, page, door, room).play());
      await step.run((cheering) => this.cheer(cheering, door, room, page === pages.at(-1)));
    }
    room.add(this.createSprite(20, 232, images.praise));
    this.add.graphics().beginFill(0x17304f).drawRoundedRect(66, 32, 668, 116, 16);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 48, fontWeight: 'bold', fill: '#E2C8BA' };
    this.add.text(400, 92, 'Zuvi-R-Adad', style).anchor.set(0.5);
    // Not awaited, so the covers part while the last line is already being spoken.
    void door.open(step);
    await leave(step, { say: sounds.cliclLetsGo, told: 'meanwhile', flash: 'steady' });
  }

  private async cheer(step: Step, door: Door, room: Group, isLast: boolean) {
    pauseOnly(step);
    room.add(step.sprite(12, 230, images.defineBg));
    const { json, sound } = draw(table.cheers);
    const player = step.own(new SilPlayer(this, json, { x: 260, y: 290, playSpeed: 5, isLoop: false }));
    room.add(player);
    await door.open(step);
    // Both the animation and the voice have to finish before the door can shut on them.
    await Promise.all([playOnce(step, player), step.say(sound)]);
    if (!isLast) await step.say(sounds.letsSeeWhatElseDoesTheMachineHave);
    await door.close(step);
  }
}
