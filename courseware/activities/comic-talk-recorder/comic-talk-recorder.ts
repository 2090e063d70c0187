/*
 * Replaces the browser recording of the comic with a ScoreRecorder, while the course of play stays
 * inherited. The comic is built in its scored layout, the microphone follows the recorder's
 * callbacks, and the request to record comes without a reminder. After a take the balloon shows
 * the child's line and the other one's line is heard.
 */
import type { Step } from '#flow';
import { ScoreRecorder } from '#framework/plugins/ScoreRecorder';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import ComicTalk, { type Microphone } from '../comic-talk/comic-talk';
import { Comic } from '../comic-talk/parts/Comic';
import table from '../comic-talk/static-resource';

/** Where the record button lies in the child's balloon; the score appears to its right. */
const BUTTON = { x: 72, y: 27 };

/** The same with a server that scores what the child says. Each take lasts four seconds. */
export default class ComicTalkRecorder extends ComicTalk {
  protected override createComic(): Comic {
    return new Comic(this, this.data, true);
  }

  protected override createMicrophone(step: Step, comic: Comic): Microphone {
    const bubble = comic.addOwnBubble();
    const place = { x: bubble.x + BUTTON.x, y: bubble.y + BUTTON.y };
    // Resolved at first, so record would pass straight on if no take had begun. The recorder's
    // first callback puts a fresh promise here, and its second one resolves that.
    let heard = Promise.resolve();
    let over = () => {};
    const recorder = step.own(
      new ScoreRecorder(
        this,
        place,
        { anchorX: 0.5 },
        () => (heard = new Promise((resolve) => (over = resolve))),
        () => over(),
      ),
    );
    recorder.recordText = comic.said.text;
    const button = recorder.startBnt;
    const [, normal, , inactive] = button.imgKeys;
    return {
      parts: [bubble, button],
      button,
      light: new TextureFlasher(this, button, [normal, inactive], { duration: 300 }),
      // There is no false result here, so two finished calls end the loop in play.
      record: async (recording) => {
        button.visible = bubble.visible = true;
        await recording.until(heard);
        button.visible = bubble.visible = false;
        comic.showLine(true);
        await recording.say(comic.heard, { lit: [comic.otherTalks] });
        if (!comic.isResponder) comic.showSaid();
        return true;
      },
    };
  }

  protected override askToRecord(asking: Step, { light }: Microphone): Promise<unknown> {
    return asking.say(table.clickHereToRecord, { lit: [light] });
  }
}
