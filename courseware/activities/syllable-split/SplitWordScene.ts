import { Easing, type Group } from '#stage';
import { draw, LetterRow, otherLook, pauseOnly, prompt, question, type Sounds, type Step } from '#flow';
import { tell } from '#flow/awaited';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { positions } from './static-resource';

export interface SyllableInfo {
  word: string;
  /** The last letter of the first syllable. */
  correctIndex: number;
  /** Which of the six explanations follows a wrong split. */
  soundType: number;
  /** The letters that are lit with each of its sounds. */
  HighlightLetter: number[][];
}

const STYLE = { font: 'Century Gothic', fontWeight: 'bold', fontSize: '50pt', fill: '#000000' };
const BLACK = '#000000';
const YELLOW = '#FFFF00';
const ORANGE = '#EC6800';
const GAP = 25;
const FLASH = { duration: 200 };

/** A word on a cloud. A ball that is dragged along it pushes the letters behind it away from the others. */
export class SplitWordScene {
  /** The child has been told of the check button. */
  #isTold = false;

  async play(step: Step, info: SyllableInfo, mark: (misses: number, isRight: boolean) => void) {
    const { game } = step;
    const group = step.own(game.add.group());
    const { cloud, word, lighting, submitBtn } = positions;
    group.add(game.createSprite(cloud.x, cloud.y, table.cloud, { anchor: 0.5 }));
    const row = new LetterRow(step, [...info.word], STYLE, word, group);
    row.group.position.set(word.x, word.y);
    const ball = group.add(game.createSprite(lighting.x, lighting.y, table.lighting, { anchor: 0.5 }));
    const check = step.sprite(submitBtn.x, submitBtn.y, table.graySubmitBtn, { anchor: 0.5 });
    check.visible = false;
    group.x = positions.group.x;
    pauseOnly(step);
    void step.say(table.wind);
    await step.move(group, { x: 0 }, 1000, Easing.Quartic.Out);
    check.visible = true;

    const homes = row.letters.map(({ x }) => x);
    /** How many letters the ball has pushed away. */
    let behind = 0;
    const ballFlash = new TextureFlasher(game, ball, [table.lighting.image, table.highLighting.image], FLASH);
    const checkFlash = new TextureFlasher(
      game,
      check,
      [table.graySubmitBtn.image, table.submitBtn.image],
      FLASH,
    );

    const openBall = (asking: Step, released: () => void) => {
      let last = ball.x;
      const end = word.x + homes[homes.length - 1] + row.letters[homes.length - 1].width + 20;
      const moved = () => {
        ball.x = Math.min(Math.max(ball.x, lighting.x), end);
        const isToRight = ball.x > last;
        last = ball.x;
        const tip = ball.x - ball.width / 4 - word.x;
        const at = row.letters.findIndex(({ x, width }) => x < tip && tip < x + width);
        if (at < 0) return;
        const share = (tip - row.letters[at].x) / row.letters[at].width;
        if (isToRight && share < 0.6) behind = Math.max(behind, at + 1);
        if (!isToRight && share < 0.4) behind = Math.min(behind, at);
        for (const [i, letter] of row.letters.entries()) letter.x = homes[i] - (i < behind ? GAP : 0);
      };
      ball.inputEnabled = true;
      ball.drag = { vertical: false };
      ball.events.onDragUpdate.add(moved);
      ball.events.onDragStop.add(released);
      asking.atEnd(() => {
        ball.inputEnabled = false;
        ball.drag = null;
        ball.events.onDragUpdate.remove(moved);
        ball.events.onDragStop.remove(released);
      });
      const { x, width } = row.letters[info.correctIndex];
      const place = { x: word.x + x + 0.3 * width + ball.width / 4, y: ball.y };
      tell(asking, { items: [ball], targets: [place] });
    };

    const dragAndCheck = async (asking: Step, misses: number) => {
      const say = misses ? table.message5 : table.message9;
      const heard = prompt(asking, { say, lit: [ballFlash], remind: { after: 20, lit: true, idle: true } });
      const released = new Promise<void>((resolve) => {
        void heard.then(() => openBall(asking, resolve));
      });
      if (!misses) await released;
      if (!this.#isTold) {
        this.#isTold = true;
        await prompt(asking, {
          say: table.message10,
          lit: [checkFlash],
          remind: { after: 20, lit: true, idle: true },
        });
      }
      asking.light(otherLook(check, table.submitBtn));
      await asking.pressed([check]);
      return behind;
    };

    const { right, misses } = await question<number>(step, {
      ask: () => undefined,
      answer: dragAndCheck,
      isRight: (letters) => letters === info.correctIndex + 1,
      wrong: [
        (_, judged) => {
          pauseOnly(judged);
          return this.#explain(judged, row, info);
        },
        async (_, judged) => {
          pauseOnly(judged);
          const vowels = [...info.word].flatMap((letter, i) => ('aeiou'.includes(letter) ? i : []));
          row.paint(YELLOW, ...vowels);
          await judged.say([table.errorSound, table.message6]);
        },
        () => {},
      ],
      tries: 3,
      mark,
    });
    pauseOnly(step);
    if (right && !misses) await step.say(table.ding);
    ball.visible = check.visible = false;
    await this.#strike(step, word.x + row.letters[info.correctIndex].x, group);
    await this.#readSyllables(step, info, right ? draw(table.sounds) : table.message7);
  }

  async #explain(step: Step, row: LetterRow, { soundType, HighlightLetter }: SyllableInfo) {
    const sounds = table.wrongSounds[soundType - 1] ?? [];
    row.paint(YELLOW, ...(HighlightLetter[0] ?? []));
    await step.say(table.errorSound);
    for (const [i, sound] of sounds.entries()) {
      row.paint(YELLOW, ...(HighlightLetter[i] ?? []));
      await step.say(sound);
      row.paint(BLACK, ...row.letters.keys());
    }
  }

  async #strike(step: Step, x: number, word: Group) {
    const lightning = new SilPlayer(step.game, table.sil.json, { x: x - 63, playSpeed: 6, isLoop: false });
    await step.run(async (striking) => {
      striking.own(lightning).restart();
      await striking.say(table.thunder);
    });
    word.visible = false;
  }

  async #readSyllables(step: Step, { word, correctIndex }: SyllableInfo, sound: Sounds) {
    const { leftCloud, rightCloud, text1, text2 } = positions;
    step.sprite(leftCloud.x, leftCloud.y, table.leftCloud, { anchor: 0.5 });
    step.sprite(rightCloud.x, rightCloud.y, table.rightCloud, { anchor: 0.5 });
    const syllables = [word.slice(0, correctIndex + 1), word.slice(correctIndex + 1)].map((text, i) => {
      const { x, y } = [text1, text2][i];
      const syllable = step.own(step.game.add.text(x, y, text, STYLE));
      syllable.anchor.set(0.5);
      return syllable;
    });
    await step.say([sound, table.readEachSyllable].flat());
    for (const syllable of syllables) {
      await step.run((reading) => {
        reading.light(otherLook(syllable, { fill: ORANGE }));
        return reading.wait(2500);
      });
    }
  }
}
