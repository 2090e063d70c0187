/*
 * Lets the child find the word that was split among three spoken ones, and then try each choice in
 * a sentence. Two groups, each on its own cloud, take turns on the stage: the word with its sound
 * buttons, and the sentence with yes and no. `play` loops through choosing, reading the sentence
 * and feedback until the right word is chosen, and drops each chosen word from the next round. The
 * score depends on the chosen word; the answer of yes or no changes only what is said.
 */
import { Easing, type Group, type Text } from '#stage';
import {
  chosen,
  draw,
  fit,
  type Lit,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { positions } from './static-resource';

export interface Sentence {
  /** Three; one is the word of the page. */
  options: { word: string; sound: string }[];
  /** With "_" for the word. */
  example: string;
  /** What is read before the word, and after it. */
  sounds: string[];
}

/**
 * An option of the page together with its button. `word` decides whether it is right; `sound` is
 * what the child hears.
 */
interface Option {
  sprite: SpriteNew;
  word: string;
  sound: string;
  flash: TextureFlasher;
}

const ORANGE = '#EC6800';
const FONT = { font: 'Century Gothic', fontWeight: 'bold', fill: '#000000' };
const FLASH = { duration: 300 };
/**
 * Horizontal offsets at which a group is out of sight: the options leave to the left, the sentence
 * to the right. At 0 a group is in place.
 */
const OUT = { options: -700, sentence: 750 };
/** Widths that the clouds have room for. */
const WORD = 500;
const LINE = 430;

/** Which of three words is the one that was split? A sentence tells whether a word makes sense. */
export class SelectWordScene {
  readonly #step: Step;
  readonly #item: Sentence;
  readonly #word: Text;
  readonly #options: Group;
  readonly #sentence: Group;
  readonly #clouds: SpriteNew[];
  readonly #buttons: Option[];
  readonly #submitBtn: SpriteNew;
  /** Where the first sentence begins; the others begin there, too. */
  #start: number | undefined;

  constructor(step: Step, item: Sentence, word: string) {
    const { game } = step;
    this.#step = step;
    this.#item = item;
    this.#options = step.own(game.add.group());
    this.#sentence = step.own(game.add.group());
    // The sentence starts outside, so only the options are seen at first.
    this.#sentence.x = OUT.sentence;
    const { cloud, textSound, btnSounds, submitBtn } = positions;
    // The options cloud comes first and the sentence cloud second; `#startGroupTween` takes them
    // apart in this order.
    this.#clouds = [this.#options, this.#sentence].map((group) =>
      group.add(game.createSprite(cloud.x, cloud.y, table.cloud, { anchor: 0.5 })),
    );
    const style = { ...FONT, fontSize: '70pt' };
    this.#word = fit(game.add.text(textSound.x, textSound.y, word, style, this.#options), WORD);
    this.#word.anchor.set(0.5);
    // Shuffled once for the scene, so the buttons keep their places through all rounds.
    this.#buttons = shuffled(item.options).map((option, i) => {
      const { x, y } = btnSounds[i];
      const sprite = this.#options.add(game.createSprite(x, y, table.soundBtn, { anchor: 0.5 }));
      sprite.name = option.word;
      const looks = [table.soundBtn.image, table.soundBtnHighLight.image];
      return { ...option, sprite, flash: new TextureFlasher(game, sprite, looks, FLASH) };
    });
    this.#submitBtn = this.#options.add(
      game.createSprite(submitBtn.x, submitBtn.y, table.graySubmitBtn, { anchor: 0.5 }),
    );
  }

  async play(mark: (misses: number, isRight: boolean) => void) {
    const step = this.#step;
    pauseOnly(step);
    await step.say(table.message8);
    await this.#lightWord(2000);
    // The words not chosen so far. Since one of three is right, there are at most three rounds,
    // and the last offers a single word.
    const left = new Set(this.#buttons);
    for (let misses = 0; ; misses++) {
      // Handles one choice without corrections or retries of its own; the loop around it counts
      // the misses.
      const { answer, right } = await question<Option>(step, {
        ask: () => undefined,
        answer: (asking) => this.#choose(asking, [...left], misses),
        isRight: ({ word }) => word === this.#word.text,
        wrong: [],
        tries: 1,
      });
      pauseOnly(step);
      left.delete(answer);
      // A chosen word is greyed whether it was right or not, and it is not offered again.
      answer.sprite.miravoFilters = [step.game.FiltersObject.grayFilter];
      answer.sprite.alpha = 0.5;
      await step.run((reading) =>
        this.#yesOrNo(reading, answer, (isYes) => {
          // Scored at the moment yes or no is pressed, with the misses before this choice: 0 for
          // the first word.
          mark(misses, right);
          return feedback(answer.sound, right, isYes);
        }),
      );
      if (right) break;
      // Brings the options back after a wrong word. After the right one they stay away, and only
      // the sentence has to leave.
      await this.#startGroupTween(false);
      // The advice to read the whole word is given after the first miss only.
      if (misses) continue;
      await step.say(table.readTheWholeWord);
      await this.#lightWord(1200);
    }
    await step.move(this.#sentence, { x: OUT.sentence }, 1000, Easing.Quartic.Out);
  }

  #lightWord(ms: number) {
    // The colour lasts as long as this inner step, so the wait sets how long the word is lit.
    return this.#step.run((reading) => {
      reading.light(otherLook(this.#word, { fill: ORANGE }));
      return reading.wait(ms);
    });
  }

  async #choose(asking: Step, options: Option[], misses: number): Promise<Option> {
    // After two misses one button is left, so the child is told to choose it.
    const say = misses < 2 ? table.message2 : table.chooseThisOne;
    await prompt(asking, { say, lit: options.map(({ flash }) => flash), remind: { lit: true, idle: true } });
    return chosen<Option>(asking, {
      options,
      look: ({ sprite }, state) =>
        sprite.loadTexture((state === 'chosen' ? table.soundBtnHighLight : table.soundBtn).image),
      heard: ({ sound }, pick) => pick.say(sound),
      confirm: this.#submitBtn,
      looks: [table.graySubmitBtn, table.submitBtn],
      armed: 'heard',
      check: { say: table.message10, remind: {} },
    });
  }

  async #yesOrNo(step: Step, option: Option, answered: (isYes: boolean) => Sounds) {
    const { game } = step;
    // The sentence and its buttons are made while their group is still outside; the tween then
    // brings them in complete.
    this.#writeSentence(step, option.word);
    const [yes, no] = (['yes', 'no'] as const).map((name) => {
      const { x, y } = positions[`${name}Btn`];
      const lit = name === 'yes' ? table.litYes : table.litNo;
      const sprite = game.createSprite(x, y, table[name], { anchor: 0.5 });
      step.own(this.#sentence.add(sprite));
      return { sprite, flash: new TextureFlasher(game, sprite, [table[name].image, lit.image], FLASH) };
    });
    await this.#startGroupTween(true);
    const [before, after] = this.#item.sounds;
    const asked = [table.isThatWordMakeSence, table.chooseYes, table.orNo];
    // Each flash comes after the phrase it goes with: yes with `chooseYes`, no with `orNo`.
    const lit: Lit[] = [{ with: table.chooseYes }, yes.flash, { with: table.orNo }, no.flash];
    // The prompt is not awaited, so the child may answer before it is finished. Prompt and presses
    // share an inner step that ends with the answer.
    const pressed = await step.run((asking) => {
      void prompt(asking, {
        say: [table.message3, before, option.sound, after, ...asked],
        lit,
        remind: { after: 30, times: 3, say: asked, lit: true },
      });
      return asking.pressed([yes, no]);
    });
    pauseOnly(step);
    // Calling `answered` marks the points and returns the feedback to be spoken.
    await step.say(answered(pressed === yes));
  }

  /** The word is underlined. */
  #writeSentence(step: Step, word: string) {
    const { game } = step;
    const line = step.own(game.add.group(this.#sentence));
    // Replaces the first "_" only, so an example should have just one.
    const text = this.#item.example.replace('_', word);
    const { words } = write(step, text, { x: 0, y: 0 }, { ...FONT, fontSize: '30pt' }, line);
    const { x, y } = positions.sentence;
    const { height } = words[0] ?? line;
    fit(line, LINE);
    this.#start ??= x - line.width / 2;
    line.position.set(this.#start, y - height / 2);
    // Trimmed, because a piece may carry the space after it. Without a matching piece the sentence
    // is shown with no underline.
    const shown = words.find((piece) => piece.text.trim() === word);
    if (!shown) return;
    // Takes the space after the word off the line: a piece 90 wide is underlined for 80.
    const blank = shown.text.endsWith(' ') ? 10 : 0;
    const under = game.add.graphics(shown.x, shown.y + shown.height, line);
    under.beginFill(0).drawRect(0, -2, shown.width - blank, 2);
  }

  /** The wind blows one cloud away and another one in. */
  async #startGroupTween(toSentence: boolean) {
    const step = this.#step;
    const [optionsCloud, sentenceCloud] = this.#clouds;
    sentenceCloud.scale.x *= -1;
    if (toSentence) optionsCloud.scale.x *= -1;
    void step.say(table.wind);
    // Both groups move at once and take one second; the caller goes on when both have arrived. The
    // sound of the wind is not waited for.
    await Promise.all([
      step.move(this.#sentence, { x: toSentence ? 0 : OUT.sentence }, 1000, Easing.Quartic.Out),
      step.move(this.#options, { x: toSentence ? OUT.options : 0 }, 1000, Easing.Quartic.Out),
    ]);
  }
}

/** The child may be right about a wrong word. */
function feedback(word: string, isRightWord: boolean, isYes: boolean): Sounds {
  // There are four cases. The right word with yes is confirmed, and with no it is corrected by
  // "actually". A wrong word with no is agreed to, and with yes it is corrected; both end in an
  // invitation to try again, since the word was not the one looked for.
  if (isRightWord && isYes) return [table.ding, table.sounds[2], word, table.message1];
  if (isRightWord) return [table.actually, word, table.message1, draw(table.sounds)];
  const reply = isYes ? table.actually : table.yourAreRight;
  return [table.errorSound, reply, word, table.message4, table.letsTryAgain];
}
