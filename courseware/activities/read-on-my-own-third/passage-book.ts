import type { Sprite, Text, TextStyle } from '#stage';
import {
  Activity,
  fit,
  leave,
  type Light,
  type Lit,
  otherLook,
  pauseOnly,
  type Prompt,
  type Sounds,
  type Step,
  wordCard,
} from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

export interface GlossaryEntry {
  /** As it stands in the text. */
  letter: string;
  text: string;
  descript: string;
  sound: string;
  descriptSound: { sound: string };
}

export interface GlossaryWord {
  sprite: WordPiece;
  entry: GlossaryEntry;
}

/** What is read at a stretch. */
interface Passage {
  say: Sounds;
  lit?: readonly Lit[];
}

/** A button in a corner that turns the pages. */
export interface PageButton {
  sprite: Sprite;
  lit: Light;
  flash: Light;
}

export const ORANGE = '#E57F2B';
export const { pagesound: sounds, pageImage: images } = table;
/** From the end of the book until the way back is shown. */
const PATIENCE = 40_000;

/** An open book. Its bold words open a card with what they mean. */
export abstract class PassageBook<L extends object> extends Activity<L> {
  protected createNext(step: Step): PageButton {
    const { nextPageBtn, nextPageBtnCur } = images;
    const next = step.sprite(this.width - 18, 3, nextPageBtn, { anchor: [1, 0] });
    return this.pageButton(next, nextPageBtnCur.image);
  }

  protected createBack(step: Step): PageButton {
    return this.pageButton(step.sprite(17, 7, images.prevPageBtn), images.prevPageBtnCur.image);
  }

  private pageButton(sprite: Sprite, lit: string): PageButton {
    const flash = new TextureFlasher(this, sprite, [sprite.key, lit], { duration: 250 });
    return { sprite, lit: otherLook(sprite, lit), flash };
  }

  /** Waits until the child lets go of a button. */
  protected turned(step: Step, buttons: readonly PageButton[]): Promise<PageButton> {
    return step.pressed(buttons, { on: 'release', held: ({ lit }, press) => press.light(lit) });
  }

  /** The prompt of pages between others: it shows the way on and back. */
  protected howToTurn(next: PageButton, back: PageButton): Prompt {
    const { clickherewhenyouread, youcanclickhegoback } = sounds;
    const lit = [next.flash, { with: youcanclickhegoback }, back.flash];
    return { say: [clickherewhenyouread, youcanclickhegoback], lit };
  }

  /** What is said before the first pages are read. */
  protected introduce(words: readonly GlossaryWord[]): Passage[] {
    const { nowreadalongaslisten, clicktheboldword } = sounds;
    const aboutWords = { say: clicktheboldword, lit: [this.flashing(words)] };
    return [{ say: nowreadalongaslisten }, ...(words.length ? [aboutWords] : [])];
  }

  private flashing(words: readonly GlossaryWord[]): Light {
    const pieces = words.map(({ sprite }) => sprite);
    return new ObjectPropertyFlasher<Text, 'fill'>(
      this,
      pieces,
      'fill',
      ['black', ORANGE],
      { duration: 300 },
      true,
    );
  }

  /** Reads aloud. A press on one of the words opens its card; what was cut by it is read anew. */
  protected async read(step: Step, passages: readonly Passage[], words: readonly GlossaryWord[] = []) {
    for (const { say, lit } of passages) {
      let word: GlossaryWord | undefined;
      do {
        word = await step.first<GlossaryWord | undefined>(
          (reading) => reading.say(say, { lit }).then(() => undefined),
          (opening) => new Promise((resolve) => opening.whenPressed(words, resolve)),
        );
        if (word) await step.run((card) => this.openCard(card, word as GlossaryWord));
      } while (word);
    }
  }

  protected async openCard(step: Step, { entry }: GlossaryWord) {
    const { text, descript, sound, descriptSound } = entry;
    const layer = step.own(this.add.group());
    const shade = this.add.graphics(0, 0, layer).beginFill(0, 0.5);
    shade.drawRect(0, 0, this.width, this.height).inputEnabled = true;
    const card = layer.add(this.createSprite(400, 300, images.layerBg, { anchor: 0.5 }));
    const [left, top] = [card.x - card.width / 2, card.y - card.height / 2];
    const line = (x: number, y: number, shown: string, style: TextStyle) =>
      fit(
        this.add.text(left + x, top + y, shown, { fontWeight: 'bold', ...style }, layer),
        card.width - x - 30,
      );
    const lines = [
      { text: line(53, 84, text, { fontSize: 24 }), sound },
      { text: line(54, 145, descript, { fontSize: this.explanationSize }), sound: descriptSound },
    ];
    const [right, edge] = this.crossAt;
    const close = layer.add(this.createSprite(left + card.width - right, top + edge, images.blueCross));
    close.anchor.set(0.5);
    const lit = [new TextureFlasher(this, close, [close.key, images.redCross.image], { duration: 200 })];
    const prompt: Prompt = { say: sounds.clickheretoclosethecross, told: 'meanwhile', lit };
    await wordCard(step, { lines, lit: ORANGE, close, prompt, on: this.closesOn });
  }

  protected readonly explanationSize: number = 22;
  /** The middle of the close button, from the card's upper right corner. */
  protected readonly crossAt: readonly [x: number, y: number] = [40, 30];
  protected readonly closesOn: 'press' | 'release' = 'release';

  /** The book is over: the child leaves, or turns back. */
  protected async end(
    step: Step,
    back: PageButton | undefined,
    words: readonly GlossaryWord[],
    isFirst = true,
  ) {
    pauseOnly(step);
    step.sprite(400, 555, images.praise, { anchor: 0.5 });
    if (isFirst) await step.say(sounds.goodjobyoufinishread);
    step.whenPressed(words, (word, press) => this.openCard(press, word));
    await step.first<unknown>(
      (leaving) => {
        if (back) void leaving.wait(PATIENCE).then(() => leaving.light(back.flash));
        const told = isFirst ? 'first' : 'onRequest';
        return leave(leaving, { say: sounds.clickthatsgo, told, flash: isFirst ? 'steady' : 'always' });
      },
      (turning) => this.turned(turning, back ? [back] : []),
    );
  }
}
