/*
 * Lets the child tap four pictures, each of which is then replaced for a while by its animation
 * while sounds tell about it. `openWords` runs a round: `choose` waits for a tap and
 * `playSoundAndSil` plays the word, until none is left. `play` runs one guided round, the word
 * book, a replay offer and a free round with the same sprites. Pictures and animations overlap, so
 * `raise` and `#leftWhite` restore the stacking whenever something is played.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  leave,
  type Media,
  pauseOnly,
  playOnce,
  prompt,
  type Prompt,
  type Step,
  wordPage,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table, { sounds } from './static-resource';

interface Entry {
  img: string;
  x: number;
  y: number;
  /** The animation that plays in the picture's place. */
  json: string;
  /**
   * The animation has a place of its own, apart from that of the picture.
   */
  silX: number;
  silY: number;
  /** A higher one stands in front. */
  spriteIndex: number;
  /** The word and two more things about it. */
  flashSound: string[];
  /**
   * Chooses between two sets of linking sounds in `playSoundAndSil`.
   */
  bool: boolean;
  /** For the word book. */
  sound: string[];
  /**
   * Takes the place of `img` in the word book, when given.
   */
  smallImg?: string;
  /**
   * Overrules the size that the word book would work out.
   */
  scale?: number;
  text: string | string[];
}

interface Lesson {
  bg: string;
  leftWhite?: unknown;
  /** Two describing words, then two action words. */
  spriteList: Entry[];
}

interface Word extends Entry {
  sprite: SpriteNew;
  sil: SilPlayer;
}

interface Asked extends Prompt {
  /** Which ones to choose from; they flash while they are asked for. Else all, after it. */
  words?: Word[];
}

const TWICE = { times: 2 };
const SLIDE = 800;
const CAPTION = 85;

/** Four words come alive when their pictures are tapped: first something to do, then what something is like. */
export default class AnimatedEverydayWords extends Activity<Lesson> {
  /**
   * `smallImg` falls back to an empty list, which `flat` removes, so a word without one adds no
   * picture.
   */
  static media = ({ bg, spriteList }: Lesson): Media => ({
    sounds: [Object.values(sounds), spriteList.flatMap(({ flashSound, sound }) => [...flashSound, ...sound])],
    images: [{ bg }, table.imgs, spriteList.flatMap(({ img, smallImg = [] }) => [img, smallImg].flat())],
    cutOuts: spriteList.map(({ json }) => json),
  });

  /** Stands before all that moves. */
  #leftWhite?: Sprite;
  /**
   * Kept for `playSingleSoundAndSil`, which has to restack the other words as well.
   */
  #words: Word[] = [];

  protected override canPlay() {
    // The guided round cuts the list into two pairs, so it needs exactly four.
    return this.data.spriteList.length === 4;
  }

  protected async play(step: Step) {
    const words = this.createSprites();
    this.#words = words;
    await step.say(sounds.intro);
    // `shown` counts the words already opened: 0 asks for the last pair, 1 for the first pair, and
    // after that one of each pair is left.
    await this.openWords(step, words, (shown) => {
      if (shown === 0) return { say: sounds.action, words: words.slice(2), remind: TWICE };
      if (shown === 1)
        return { say: sounds.describing, words: words.slice(0, 2), remind: TWICE, told: 'meanwhile' };
      return { say: sounds.rest, remind: TWICE };
    });
    await this.showWordBook(step);
    await this.celebrate(step, { say: [sounds.replay, sounds.orLeave], replay: true });
    // The first prompt of this round comes without a reminder; the later ones have it.
    await this.openWords(step, words, (shown) => ({ say: sounds.rest, remind: shown ? TWICE : undefined }));
    await this.celebrate(step, { say: sounds.bye });
  }

  private celebrate(step: Step, last: Parameters<typeof leave>[1]) {
    return step.run((end) => {
      end.sprite(640, 300, 'praise', { anchor: 0.5 });
      return leave(end, last);
    });
  }

  /** Every picture once; the prompt may ask for some of them first. */
  private async openWords(step: Step, words: Word[], asked: (shown: number) => Asked) {
    // A copy, so `words` stays whole for the second round.
    const left = new Set(words);
    for (let shown = 0; left.size; shown++) {
      const word = await step.run((turn) => this.choose(turn, [...left], asked(shown)));
      left.delete(word);
      await step.run((turn) => {
        pauseOnly(turn);
        return this.playSoundAndSil(turn, word);
      });
    }
  }

  /** The pictures flash until one of them is tapped. */
  private async choose(step: Step, left: Word[], { words, ...told }: Asked): Promise<Word> {
    // A given list is not checked against `left`, so it must not hold a word that has been opened.
    // The two pairs ensure this, as the first tap comes from the other pair.
    const open = words ?? left;
    const flash = () => open.forEach(({ sprite }) => step.light(this.flash(sprite)));
    // A given list flashes during the prompt, since the sentence is about those pictures;
    // otherwise the flashing waits until the prompt is over.
    if (words) flash();
    await prompt(step, told);
    if (!words) flash();
    return step.pressed(open);
  }

  /**
   * The animation runs four times: for the name with its linking sound, the name alone, and the
   * two further sounds. With `bool` set, `middle` comes before the last of them; without it, two
   * closing sentences follow.
   */
  private async playSoundAndSil(step: Step, word: Word) {
    const [name, first, second] = word.flashSound;
    await this.playSingleSoundAndSil(step, word, [name, word.bool ? sounds.followBool : sounds.follow]);
    await this.playSingleSoundAndSil(step, word, [name]);
    await this.playSingleSoundAndSil(step, word, [first]);
    if (word.bool) await step.say(sounds.middle);
    await this.playSingleSoundAndSil(step, word, [second]);
    if (!word.bool) await step.say([sounds.closing1, sounds.closing2]);
  }

  /** Over when both the animation and the sounds have ended. */
  private async playSingleSoundAndSil(step: Step, { sprite, sil, spriteIndex }: Word, said: string[]) {
    sprite.visible = false;
    this.raise(this.#words.filter((word) => word.spriteIndex >= spriteIndex));
    sil.bringToTop().visible = true;
    // Comes last, after the pictures and the animation have been raised, or they would cover it.
    this.#leftWhite?.bringToTop();
    await Promise.all([step.say(said), playOnce(step, sil)]);
    sprite.visible = true;
    sil.visible = false;
  }

  private async showWordBook(step: Step) {
    const { spriteList } = this.data;
    await step.say(sounds.wordBook);
    const words = spriteList.map(({ smallImg, img, scale, text, sound }, i) => ({
      ...table.wordBookPositionArray[i],
      image: smallImg ?? img,
      // Shrinks to fit and does not enlarge, as the limit is 1. A picture 200 wide and 220 high in
      // a square frame gets the smaller of 0.5 and 0.55, so 0.5.
      fit: (picture: Sprite, { width, height }: Sprite) => {
        const most = Math.min(1, 110 / picture.height, (110 * width) / height / picture.width);
        picture.scale.set(scale ?? most);
      },
      captions: [text].flat(),
      sound,
    }));
    const captions = { y: [CAPTION, 110], fontSize: '20pt' };
    await wordPage(step, 'page', words, { captions, slideIn: SLIDE, slideOut: SLIDE, pause: 1000 });
  }

  private createSprites(): Word[] {
    const { spriteList, leftWhite } = this.data;
    this.createSprite(0, 0, 'bg');
    const words = spriteList.map((entry) => {
      const sprite = this.createSprite(entry.x, entry.y, entry.img);
      sprite.pixelPerfect = true;
      const sil = new SilPlayer(this, entry.json, {
        x: entry.silX,
        y: entry.silY,
        isLoop: false,
        playSpeed: 5,
      });
      // Hidden until its word is played.
      sil.visible = false;
      return { ...entry, sprite, sil };
    });
    this.raise(words);
    // Created after `raise`, so it starts out in front of everything.
    if (leftWhite) this.#leftWhite = this.createSprite(0, 0, 'leftWhite');
    return words;
  }

  /** To the front, each with its animation; a higher one stands before the others. */
  private raise(words: Word[]) {
    // `toSorted` leaves the list itself alone; its order decides which words are asked for first.
    for (const { sprite, sil } of words.toSorted((a, b) => a.spriteIndex - b.spriteIndex)) {
      sprite.bringToTop();
      sil.bringToTop();
    }
  }

  private flash(picture: SpriteNew) {
    // The flasher switches between no filter and the blue one.
    const filters = [[], [this.FiltersObject.blueFilter]];
    return new ObjectPropertyFlasher(this, picture, 'miravoFilters', filters, { duration: 350 });
  }
}
