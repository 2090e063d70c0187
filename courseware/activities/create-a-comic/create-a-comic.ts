/*
 * Runs one comic from the opening to the reading: the child dresses two characters, hears three
 * replies and drags one to the empty balloon. initUI comes before these stages, as it creates the
 * two balloons that they light, hide and fill. Choosing and answering each run in a step of their
 * own, and findReply hands the right text and its sound on to answerRight. The right reply is
 * known by its place in the lesson's list, while the rows on the panel are shuffled.
 */
import type { DisplayObject, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  dropped,
  fit,
  leave,
  type Light,
  type Media,
  opening,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { inCircleArea } from '#framework/util/geometry';
import table from './static-resource';
import { PropTray } from './PropTray';

interface Lesson {
  background: string;
  /** The looks of both characters. */
  personImage: { left: string[]; right: string[] };
  /** What the left one says. */
  leftText: string;
  leftTextSound: string;
  /** Three replies; the first one is right. */
  rightTextList: string[];
  rightTextSoundList: string[];
  fontSize: number;
}

interface Character {
  sprite: Sprite;
  looks: string[];
  hasChoose: boolean;
  flash: TextureFlasher;
}

interface Reply {
  sprite: Sprite;
  label: Text;
  sound: string;
  flash: TextureFlasher;
}

const FLASH = { duration: 350 };
/**
 * Centre of the second character's balloon on the stage. It serves both for judging a drop and for
 * placing the reply.
 */
const ANSWER = { x: 600, y: 78 };
const CAN_DRAG = ['dragCorrectAnswerHere', 'here'];

/** The child dresses two characters of a comic and finds what the second one answers. */
export default class CreateAComic extends Activity<Lesson> {
  private leftBox!: Sprite;
  private rightBox!: Sprite;

  static media = ({ background, personImage, leftTextSound, rightTextSoundList }: Lesson): Media => ({
    tables: [table.trayImage],
    sounds: [table.sounds, { leftTextSound }, rightTextSoundList],
    images: [table.imgs, background, personImage.left, personImage.right],
  });

  /**
   * createSentenceList deals out exactly three rows and takes each sound by index. With an empty
   * list of looks, a press would compute a remainder by 0 and load undefined.
   */
  protected override canPlay() {
    const { personImage, rightTextList, rightTextSoundList } = this.data;
    const isFull = [rightTextList, rightTextSoundList].every(({ length }) => length === 3);
    return isFull && personImage.left.length > 0 && personImage.right.length > 0;
  }

  protected async play(step: Step) {
    this.initQuestionList(1);
    await opening(step, { still: 'startBackground', say: 'startBgm' });
    const characters = this.initUI();
    await step.say('nowIsYourTurn');
    await step.run((choosing) => this.chooseCharacters(choosing, characters));
    pauseOnly(step);
    const { text, sound } = await step.run((asking) => this.findReply(asking));
    await this.answerRight(step, text, sound);
    this.createSprite(400, 470, 'party', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo', told: 'meanwhile' });
  }

  private initUI(): Character[] {
    const { background, personImage, leftText } = this.data;
    const character = (x: number, looks: string[]): Character => {
      const sprite = this.createSprite(x, 420, 'personShadow', { anchor: 0.5 });
      const flash = new TextureFlasher(this, sprite, ['personShadow', 'lightPersonShadow'], FLASH);
      return { sprite, looks, hasChoose: false, flash };
    };
    this.createSprite(400, 300, background, { anchor: 0.5 });
    const characters = [character(200, personImage.left), character(600, personImage.right)];
    characters[1].sprite.scale.x = -1;
    this.createSprite(400, 300, table.trayImage.background_frame, { anchor: 0.5 });
    // The origin lies 40% down the balloon, at 51.2 of 128. A text 89.6 high, the limit set in
    // `write`, then reaches from 6.4 to 96 and leaves the lowest part free.
    this.leftBox = this.createSprite(200, 78, 'leftTextBox', { anchor: [0.5, 0.4] });
    this.leftBox.addChild(this.write(leftText, this.leftBox)).anchor.set(0.5);
    this.rightBox = this.createSprite(ANSWER.x, ANSWER.y, 'whatTimeIsIt', { anchor: [0.5, 0.4] });
    return characters;
  }

  /**
   * Measures the sprite as it is now, scale included, so a reply is written before it is scaled
   * down. A balloon of 350 by 128 gives limits of 315 by 89.6.
   */
  private write(text: string, { width, height }: Sprite, align: 'left' | 'center' = 'center'): Text {
    const label = this.add.text(0, 0, text, {
      font: 'Century Gothic',
      fontWeight: 'bold',
      fontSize: this.data.fontSize,
      fill: '#000',
      align,
      wordWrap: true,
      wordWrapWidth: width * 0.9,
    });
    return fit(label, width * 0.9, height * 0.7);
  }

  /** Each press shows the next look. Once both have one, a button ends it; meanwhile there are props. */
  private async chooseCharacters(choosing: Step, characters: Character[]) {
    // A dragged prop goes to the top, so the balloons are lifted again to keep it from covering
    // them.
    const tray = new PropTray(choosing, () => {
      this.leftBox.bringToTop();
      this.rightBox.bringToTop();
    });
    // Whoever has a look already stays as it is.
    const lit = characters.map((character): Light => ({
      start: () => character.hasChoose || character.flash.start(),
      stop: () => character.hasChoose || character.flash.stop(),
    }));
    await prompt(choosing, { say: 'chooseYourCharacter', lit });
    // Resolving does not end whenPressed, so looks can still change while the button is shown;
    // further calls of `resolve` do nothing.
    await new Promise<void>((resolve) => {
      choosing.whenPressed(characters, (character) => {
        const { sprite, looks, flash } = character;
        // The flasher writes to the same sprite, so it has to stop before the look is loaded.
        if (!character.hasChoose) flash.stop();
        character.hasChoose = true;
        // The shadow is not in `looks`, so indexOf gives -1 and the first press shows look 0; with
        // three looks the next presses give 1, 2 and 0 again.
        sprite.loadTexture(looks[(looks.indexOf(sprite.key) + 1) % looks.length]);
        if (characters.every(({ hasChoose }) => hasChoose)) resolve();
      });
    });
    const button = choosing.sprite(680, 468, 'chooseCheckButton');
    const flash = new TextureFlasher(this, button, ['chooseCheckButton', 'lightChooseCheckButton'], FLASH);
    await ask(choosing, { say: 'clickHereWhenYouDown', lit: [flash], told: 'meanwhile' }, (asking) =>
      asking.pressed([button]),
    );
    tray.hide();
  }

  /** Reads what was said and what could be answered. The first reply is right. */
  private async readReplies(step: Step): Promise<Reply[]> {
    await step.say('leftTextSound', { lit: [otherLook(this.leftBox, 'leftTextBoxLight')] });
    await step.say('whatShouldThisSay', { lit: [otherLook(this.rightBox, 'whatTimeIsItLight')] });
    // Not awaited, so the panel slides in while this is heard.
    void step.say('listen');
    const panel = step.sprite(384, 600, 'sentenceContainer');
    const replies = this.createSentenceList(panel);
    await step.move(panel, { y: 162 }, 1000);
    // Read from top to bottom, since in the order of `replies` the right one would come first each
    // time and give itself away. toSorted makes a copy, so the caller still finds the right one at
    // index 0.
    const rows = replies.toSorted((a, b) => a.sprite.y - b.sprite.y);
    for (const { sprite, sound } of rows)
      await step.say(sound, { lit: [otherLook(sprite, 'rightTextBoxLight')] });
    return replies;
  }

  private async findReply(step: Step): Promise<{ text: string; sound: string }> {
    const replies = await this.readReplies(step);
    const [right] = replies;
    const box = new TextureFlasher(this, this.rightBox, ['whatTimeIsIt', 'whatTimeIsItLight'], FLASH);
    const lit = [...replies.map(({ flash }) => flash), 2000, box];
    let openAgain = () => {}; // whoever hears the prompt again may drag again
    await question<Reply>(step, {
      // The arrow function looks up `openAgain` when it is called, by which time a waiting drag
      // may have put its resolver there. Passing `openAgain` itself would hand over the empty
      // function.
      ask: (misses) =>
        misses
          ? { say: CAN_DRAG, lit, told: 'onRequest', after: () => openAgain() }
          : { say: CAN_DRAG, lit, remind: { times: 2, lit: true, begun: true } },
      // After a miss two ways are open at once, and the first to give a reply wins: pressing the
      // lit right one, or another drag, which has to wait until the prompt is heard again.
      answer: (asking, misses) =>
        misses
          ? asking.first(
              (showing) => this.pressRight(showing, right),
              async (waiting) => {
                await new Promise<void>((resolve) => (openAgain = resolve));
                return this.drag(waiting, replies);
              },
            )
          : this.drag(asking, replies),
      isRight: (reply) => reply === right,
      wrong: [
        async ({ sprite }, judged) => {
          // `drag` left the old place here. The wrong reply stays where the balloon was until the
          // voice is done, then goes back at the 0.9 it has on the panel.
          const { x, y } = sprite.data as { x: number; y: number };
          await judged.say('thatsNotRight');
          sprite.position.set(x, y);
          sprite.scale.set(0.9);
          this.rightBox.visible = true;
        },
      ],
      mark: (_, isRight) => this.answerQuestion(0, isRight),
    });
    // A drag hid the balloon, and answerRight is about to write into it.
    this.rightBox.visible = true;
    return { text: right.label.text, sound: right.sound };
  }

  private createSentenceList(panel: Sprite): Reply[] {
    const { rightTextList, rightTextSoundList } = this.data;
    const rows = shuffled([0, 1, 2]);
    return rightTextList.map((text, i) => {
      // The rows lie at 81, 211 and 341 on the panel. If `rows` is [2, 0, 1], the right reply is
      // the lowest.
      const sprite = this.createSprite(200, 81 + 130 * rows[i], 'rightTextBox', { anchor: [0.5, 0.4] });
      panel.addChild(sprite);
      const label = sprite.addChild(this.write(text, sprite, 'left'));
      label.anchor.set(0, 0.5);
      sprite.scale.set(0.9);
      // The width includes the scale: 0.9 * 350 = 315 gives about -154, which is 21 in from the
      // left edge at -175.
      label.x = -0.49 * sprite.width;
      const flash = new TextureFlasher(this, sprite, ['rightTextBox', 'rightTextBoxLight'], FLASH);
      return { sprite, label, sound: rightTextSoundList[i], flash };
    });
  }

  /** A reply counts once it is let go near the empty balloon. */
  private async drag(asking: Step, replies: Reply[]): Promise<Reply> {
    const { item, from } = await dropped<Reply, DisplayObject>(asking, {
      items: replies,
      targets: [this.rightBox],
      home: 0,
      // Judged by the middle of the reply, not by the pointer. The radius is half the balloon's
      // height, 64 for one of 128.
      hits: ({ sprite }) => {
        const { x, y, width, height } = sprite.getBounds();
        return inCircleArea({ x: x + width / 2, y: y + height / 2 }, ANSWER, this.rightBox.height / 2);
      },
      taken: (reply) => {
        for (const { sprite } of replies)
          sprite.loadTexture(sprite === reply.sprite ? 'rightTextBoxLight' : 'rightTextBox');
        void asking.say(reply.sound);
      },
    });
    const { sprite } = item;
    sprite.data = { ...from };
    this.rightBox.visible = false;
    sprite.loadTexture('rightTextBox');
    sprite.scale.set(1);
    // The reply is a child of the panel, so its place on the stage has to be given relative to it:
    // with the panel at 384, 162 this makes 216, -84.
    const { x, y } = sprite.parent!.position;
    sprite.position.set(ANSWER.x - x, ANSWER.y - y);
    return item;
  }

  /**
   * Only the right reply can be pressed, so this way cannot lead to another miss.
   */
  private async pressRight(step: Step, right: Reply): Promise<Reply> {
    step.light(right.flash);
    await step.say('clickHere');
    return step.pressed([right]);
  }

  /** The comic is read out from left to right. */
  private async answerRight(step: Step, text: string, sound: string) {
    this.rightBox.loadTexture('rightTextBox');
    this.rightBox.addChild(this.write(text, this.rightBox)).anchor.set(0.5);
    await step.say(['awesome', 'readYourCommon']);
    await step.say('leftTextSound', { lit: [otherLook(this.leftBox, 'leftTextBoxLight')] });
    await step.say(sound, { lit: [otherLook(this.rightBox, 'rightTextBoxLight')] });
    await step.say('commonIsGreate');
  }
}
