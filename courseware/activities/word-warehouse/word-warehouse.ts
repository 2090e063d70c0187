/*
 * Runs two rounds in which the child picks a box, spells its word, watches a film and chooses the
 * meaning, and then closes with praise. A round runs on its own step and gives back the index of
 * its box, which the next round uses to gray that box and leave it out of the choice. The same
 * index picks the word, the place in the table, the flight, the picture and the crate animation,
 * so those lists must keep one order. The panel and wheels are made once and outlast the rounds.
 */
import { Easing, type Sprite, type Text } from '#stage';
import {
  Activity,
  ask,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  offer,
  pauseOnly,
  playOnce,
  pointOut,
  shuffled,
  type Step,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { spell } from './parts/spell';
import table from './static-resource';

interface Word {
  word: string;
  sound: string;
  video: string;
  image: string;
  /** What the word may mean; an option is known by its sound. */
  options: { word: string; sound: string }[];
  /**
   * Must equal the `sound` of one of the options, as that is how the right one is found after
   * shuffling.
   */
  rightAnswer: string;
}

interface Lesson {
  words: Word[];
}

interface Box {
  index: number;
  word: Word;
  sprite: Sprite;
  label: Text;
}

interface Option {
  sprite: Sprite;
  text: Text;
  sound: string;
}

const BOLD = { fontWeight: '600', fill: '#000000' };
const GREY = '#7F7F7F';

/** Where the chosen box goes, and where the other one leaves to. */
const moves = [
  { x: 400, y: 100, scale: 0.65, other: { x: 1010, y: 310 } },
  { x: 402, y: 120, scale: 0.67, other: { x: -170, y: 240 } },
];
/** Where the picture of a word stands in its open box. */
const pictures = [
  { x: 191, y: 260, scale: { x: 0.3, y: 0.48 } },
  { x: 580, y: 325, scale: { x: 0.365, y: 0.585 } },
];

/** Two boxes hold new words. The child spells a word, sees what is in its box and finds out what it means. */
export default class WordWarehouse extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: table.json });

  /**
   * Filled in `play` before the first round, which sets them turning.
   */
  #wheels: Sprite[] = [];

  protected override canPlay() {
    const { words } = this.data;
    // A blank word would leave nothing to spell, and an answer that matches no option would leave
    // the question without a right choice.
    const isWhole = ({ word, options, rightAnswer }: Word) =>
      word.trim() && options.some(({ sound }) => sound === rightAnswer);
    // Two words are needed because two rounds are played. Further words are accepted but not used,
    // since the table has two boxes.
    return words.length >= moves.length && words.every(isWhole);
  }

  protected async play(step: Step) {
    await film(step, table.beginVideo.video);
    this.createSprite(0, 0, table.panel);
    // The twelve wheels stand 77 apart from 10 to 857, so the row runs past the right edge of a
    // stage 800 wide.
    this.#wheels = Array.from({ length: 12 }, (_, i) =>
      this.createSprite(10 + 77 * i, 555, table.wheel, { anchor: 0.5 }),
    );
    pauseOnly(step);
    // Stays undefined until a box is finished, which is also how `openBox` knows the first round.
    let done: number | undefined;
    for (const _ of moves) done = await step.run((turn) => this.openBox(turn, done));

    this.createSprite(400, 230, table.praise, { anchor: 0.5 });
    pauseOnly(step);
    await step.say([draw(table.greatJob.sounds), table.endSound]);
    await leave(step, { say: table.letsGo, flash: 'always' });
  }

  /** The child chooses a box, spells its word, sees its film and says what it means. Gives the box. */
  private async openBox(step: Step, done: number | undefined): Promise<number> {
    // The boxes belong to the step of the round, so the second round makes both again, one of them
    // gray.
    const boxes = this.createBox(step, done);
    if (done === undefined) await this.rollIn(step, boxes);
    // In the second round one box is left, and the child still has to press it.
    const open = boxes.filter(({ index }) => index !== done);
    const box = await ask(
      step,
      { say: table.clickMissWord, lit: open.map((one) => this.lightOf(one)), remind: { lit: true } },
      (asking) => asking.pressed(open),
    );
    const { index, word } = box;
    // With two boxes, `1 - index` is the other one.
    await this.boxFlyOut(step, box, boxes[1 - index], done === undefined);
    // Runs on a step of its own, so the lines and letters do not stay behind when the box flies
    // back.
    await step.run((spelling) => spell(spelling, word.word, word.sound));
    pauseOnly(step);
    await step.say(draw(table.rightSpell.sounds));
    // The opened crate belongs to the whole round, not to the turns below, so it can carry the
    // picture from one to the next.
    const opened = await this.boxFlyBack(step, box);
    await step.run((turn) => this.createPlayVideo(turn, word, index, opened));
    await step.run((turn) => this.createWordQuestion(turn, word));
    return index;
  }

  private createBox(step: Step, done: number | undefined): Box[] {
    return table.box.map(({ images, x, y }, index) => {
      const word = this.data.words[index];
      const sprite = step.sprite(x, y, images[index === done ? 1 : 0], { anchor: 0.5 });
      // Added to the sprite, so the label moves, grows and shrinks with its box.
      const label = this.add.text(0, 0, word.word, { ...BOLD, fontSize: '36pt' }, sprite);
      label.anchor.set(0.5);
      // Leaves 30 on either side: a crate 300 wide gives the word 240.
      fit(label, sprite.width - 60);
      return { index, word, sprite, label };
    });
  }

  private lightOf({ index, sprite }: Box) {
    // Skips the gray picture in the middle, which is kept for a finished box.
    const [plain, , lit] = table.box[index].images;
    return new TextureFlasher(this, sprite, [plain, lit], { duration: 300 });
  }

  private async rollIn(step: Step, boxes: Box[]) {
    this.wheelsRoll(step, 15, 1500);
    for (const { index, sprite } of boxes) {
      const { initX, initY, x, y } = table.box[index];
      sprite.position.set(initX, initY);
      // Not awaited, so both boxes slide in together while the wheels turn and the sound plays.
      void step.move(sprite, { x, y }, 500);
    }
    await step.say(table.wheelRollIn);
    // Longer than the 500 of the slide, so the boxes have arrived before the child is asked,
    // however short the sound is.
    await step.wait(600);
  }

  /**
   * `rotation` is the angle to reach, not an amount to add. `rollIn` goes to 15 and the first
   * flight on to 30, another 15 in twice the time; repeating a value would leave the wheels still.
   */
  private wheelsRoll(step: Step, rotation: number, ms: number) {
    for (const wheel of this.#wheels) void step.move(wheel, { rotation }, ms);
  }

  private async boxFlyOut(step: Step, { index, sprite }: Box, other: Box, isFirst: boolean) {
    const { x, y, scale, other: aside } = moves[index];
    if (isFirst) this.wheelsRoll(step, 30, 3000);
    // The other box leaves first, so it is out of the way before the chosen one moves to the
    // middle.
    await Promise.all([step.move(other.sprite, aside, 200), step.say(table.wheelRollOut)]);
    other.sprite.visible = false;
    await step.wait(100);
    // Moves and scales together, measured from the resting place in `moves`, so offsets of 0 end
    // exactly there.
    const to = (dx: number, dy: number, more: number, ms: number, ease?: (k: number) => number) =>
      Promise.all([
        step.move(sprite, { x: x + dx, y: y + dy }, ms, ease),
        step.move(sprite.scale, { x: scale + more, y: scale + more }, ms, ease),
      ]);
    // Three legs with a swing and a bounce. The first box passes 382, 120 at scale 0.65 and 385,
    // 115 at 0.75, then settles at 400, 100 and 0.65 again.
    const fly = async () => {
      await to(-18, 20, 0, 300);
      await to(-15, 15, 0.1, 300, Easing.Bounce.In);
      await to(0, 0, 0, 200);
    };
    await Promise.all([fly(), step.say(table.boxMove)]);
  }

  /** The box goes back to its place and opens. */
  private async boxFlyBack(step: Step, { index, sprite, label, word }: Box): Promise<SilPlayer> {
    const { x, y } = table.box[index];
    // Falls while the box flies, as its move is not awaited.
    this.createKeyboard(step, word.word);
    await Promise.all([
      step.move(sprite, { x, y }, 1000),
      step.move(sprite.scale, { x: 1, y: 1 }, 1000),
      step.move(label, { alpha: 0 }, 1000),
    ]);
    // The animation draws a crate in the same place, so the still one must go first.
    sprite.visible = false;
    const opened = step.own(new SilPlayer(this, table.json[index], { isLoop: false, playSpeed: 4 }));
    await step.say(table.openBox);
    await playOnce(step, opened);
    return opened;
  }

  /** A keyboard with the letters of the word falls through the picture. */
  private createKeyboard(step: Step, word: string) {
    const keyboard = step.sprite(-300, 0, table.keyboard);
    // Turned over, the keyboard reaches upward from its `y`: 200 high, it starts just above the
    // stage at 0 and ends just below a stage of 600 at 800. The letters are turned back one by one
    // to stay readable.
    keyboard.scale.y = -1;
    for (const { key, x, y } of table.keys) {
      // The keys are lower case, so the word is lowered to match: `Mt fog` lights m, t, f, o and
      // g.
      const isUsed = word.toLowerCase().includes(key);
      const button = keyboard.add(this.createSprite(x, y, table.keyBtn.images[isUsed ? 1 : 0]));
      const text = this.add.text(button.width / 2, button.height / 2 - 3, key, { fontSize: '16pt' }, button);
      text.anchor.set(0.5);
      text.scale.y = -1;
    }
    void step.move(keyboard, { x: 35, y: 800 }, 500);
  }

  private async createPlayVideo(step: Step, { image, video }: Word, index: number, opened: SilPlayer) {
    const { x, y, scale } = pictures[index];
    const picture = this.createSprite(x, y, image, { anchor: 0.5 });
    picture.scale.set(scale.x, scale.y);
    // Attached to the opened crate, so the picture remains when this step ends, while the play
    // button belongs to the step.
    opened.add(picture);
    const [plain, lit] = table.playBtn.images;
    const play = step.sprite(x, y, plain, { anchor: 0.5 });
    const light = new TextureFlasher(this, play, [plain, lit], { duration: 300 });
    await ask(step, { say: table.clickPlay, lit: [light], remind: { lit: true } }, (asking) =>
      asking.pressed([play]),
    );
    const watch = () =>
      step.run((watching) => {
        // Blackens the whole stage behind the film, which is 450 high and starts at 75, leaving
        // equal bands above and below on a stage of 600. Both end with the inner step, so the
        // crate shows again.
        watching.own(this.add.graphics()).beginFill(0).drawRect(0, 0, this.width, this.height);
        return film(watching, { video, y: 75, width: 800, height: 450 });
      });
    await watch();
    // Shared by both offers; the first puts the line about watching again in front of it.
    const next = { say: table.clickMoveOn, lit: ['next' as const], remind: { lit: true } };
    // Whichever comes first decides: going on gives `next`, and pressing the button gives another
    // value.
    const given = await step.first<unknown>(
      (going) =>
        offer(
          going,
          {
            ...next,
            say: [table.clickWatchAgain, next.say],
            lit: [light, { with: next.say }, 'next'],
            told: 'meanwhile',
          },
          ['next'],
        ),
      (watching) => watching.pressed([play]),
    );
    if (given === 'next') return;
    // Hidden before the second showing, so the film can be seen twice at most.
    play.visible = false;
    await watch();
    await offer(step, next, ['next']);
  }

  private async createWordQuestion(step: Step, word: Word) {
    const panel = step.sprite(0, 20, table.optPanel);
    panel.scale.y = 1.1;
    const title = step.own(this.add.text(400, 50, word.word, { ...BOLD, fontSize: '26pt' }));
    title.anchor.set(0.5);
    const options = this.createOptions(step, word);
    // The table order is ready, lit, closed, whereas `looks` below takes closed first.
    const [open, lit, closed] = table.rightMark.images;
    const check = step.sprite(400, 487, closed, { anchor: 0.5 });
    const [plain, selected] = table.optBg.images;
    const titleLight = new TextColorFlasher(this, title, ['#000000', '#90331C'], { duration: 300 });

    const answer = await ask(
      step,
      {
        say: [table.clickRightExplain, word.sound],
        lit: [{ with: word.sound }, titleLight],
        remind: { times: 2, idle: true },
      },
      (asking) =>
        chosen(asking, {
          options,
          look: ({ sprite }, state) => sprite.loadTexture(state === 'chosen' ? selected : plain),
          heard: ({ sound }, pick) => pick.say(sound),
          confirm: check,
          looks: [closed, open, lit],
        }),
    );
    // `canPlay` has made sure of a match among the options, so the fallback is not expected to be
    // used; it would count the chosen answer as right.
    const right = options.find(({ sound }) => sound === word.rightAnswer) ?? answer;
    for (const option of options) if (option !== right) option.text.fill = GREY;
    const isRight = answer === right;
    if (!isRight) {
      // The mistaken choice loses its yellow panel before the right one starts to flash.
      answer.sprite.loadTexture(plain);
      await step.say([table.wrongBell, table.notRight]);
      const light = new TextureFlasher(this, right.sprite, [plain, selected], { duration: 300 });
      // The question goes on only after the right meaning has been pointed out to the child, who
      // is asked to click it.
      await pointOut(step, right, {
        say: table.isRightAnswer,
        lit: [light],
        told: 'meanwhile',
        remind: { after: 20, times: 1 },
      });
      right.sprite.loadTexture(selected);
    }
    // Rings in both cases, but the praise below is kept for a right first answer.
    await step.say(table.rightBell);
    await step.wait(1000);
    if (isRight) await step.say(draw(table.greatJob.sounds));
    await step.say([word.sound, word.rightAnswer]);
    await step.wait(500);
  }

  private createOptions(step: Step, word: Word): Option[] {
    // The order changes, so the right option is known by its sound and not by its place.
    return shuffled(word.options).map(({ word: meaning, sound }, n) => {
      const sprite = step.sprite(20, 80 + 105 * n, table.optBg.images[0]);
      // More than two lines take the smaller type: the volcano meaning with its two breaks has
      // three lines and gets 15pt.
      const fontSize = meaning.split('\n').length > 2 ? '15pt' : '18pt';
      const text = this.add.text(40, sprite.height / 2, meaning, { ...BOLD, fontSize }, sprite);
      text.anchor.set(0, 0.5);
      // On a panel of 760 by 94 the text may fill 680 by 84, which keeps it off the edges.
      fit(text, sprite.width - 80, sprite.height - 10);
      return { sprite, text, sound };
    });
  }
}
