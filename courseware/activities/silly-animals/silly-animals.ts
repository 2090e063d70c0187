/*
 * Runs a game in which the child drags the two pictures that match a word into two boxes, page
 * after page. Pages without a miss win animals, and the child may choose one to move about at the
 * end. createQuestion owns the open cards and empty boxes of its page; placing a picture shrinks
 * both, a miss shrinks the cards, and the lights and the help are worked out from what is left.
 * The count of clean pages carries the result over to the closing scene.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  draw,
  type Drop,
  dropped,
  film,
  fit,
  leave,
  type Lit,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Word {
  /** A picture, or else a cut-out animation with its place in the frame. */
  img?: string;
  sil?: string;
  sound: string;
  scale?: number;
  position?: { x: number; y: number };
}

interface Page {
  title: string;
  sound: string;
  /** The first two match. */
  words: Word[];
}

interface Lesson {
  pages: Page[];
}

interface Card {
  word: Word;
  sprite: Sprite;
  picture?: SpriteNew | SilPlayer;
  isRight: boolean;
}

const { video, soundObj, imageObj, dragGame, animals } = table;
const MOST_ANIMALS = 3;
/** On each page. */
const MOST_REMINDERS = 2;
/**
 * Row by number of animals won, then position from left to right: two animals stand at 250 and
 * 550.
 */
const ANIMAL_PLACES = [[400], [250, 550], [180, 400, 620]];

/** Two of four pictures match a word. Pages without a miss win animals to play with. */
export default class SillyAnimals extends Activity<Lesson> {
  /**
   * A word without img or sil yields an empty array, which flatMap drops, so these lists hold no
   * gaps.
   */
  static media = ({ pages }: Lesson): Media => ({
    sounds: [soundObj, pages.flatMap(({ sound, words }) => [sound, ...words.map((word) => word.sound)])],
    images: [imageObj, pages.flatMap(({ words }) => words.flatMap(({ img = [] }) => img))],
    tables: [{ dragGame: dragGame.map(({ pic, sound }) => ({ image: pic, sound })) }],
    cutOuts: pages.flatMap(({ words }) => words.flatMap(({ sil = [] }) => sil)),
    videos: [video],
  });

  /**
   * Drawn once for each game, so that the animals loaded in loadMedia are the ones offered at the
   * end. Each entry is a pair of looks, which is why loading flattens the list.
   */
  readonly #animals = shuffled(animals).slice(0, MOST_ANIMALS);
  #points!: Points;
  #cleanPages = 0;

  protected override loadMedia() {
    super.loadMedia();
    this.loadImageArr(this.#animals.flat());
  }

  protected override canPlay() {
    const { pages } = this.data;
    // Two pictures have to be placed on each page, so fewer than two words could never be
    // finished.
    return pages.length > 0 && pages.every(({ words }) => words.length > 1);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.createSprite(0, 0, 'bg');
    await film(step, { video, toolbar: false });
    this.#points = new Points(this, pages.length, 'paint', { height: 580 });
    for (const [index, page] of pages.entries())
      await step.run((turn) => this.createQuestion(turn, page, index));
    await this.dragAnimalActivity(step);
  }

  private async createQuestion(step: Step, page: Page, index: number) {
    const group = step.own(this.add.group());
    const topBar = group.add(this.createSprite(400, 60, 'topBar1', { anchor: 0.5 }));
    const style = { font: '40px Century Gothic', fontWeight: 'bolder' };
    fit(this.add.text(0, 0, page.title, style, topBar), 390).anchor.set(0.5);
    const boxes = [300, 500].map((x) => group.add(this.createSprite(x, 185, 'blankTop', { anchor: 0.5 })));
    // Right or wrong is fixed by the order in the lesson before the cards are shuffled.
    const cards = shuffled(page.words.map((word, i) => this.createImage(word, i < 2)));
    for (const [k, { sprite }] of cards.entries()) group.add(sprite).position.set(130 + 180 * k, 440);

    pauseOnly(step);
    if (index === 0) await step.say(['matchThe', 'twoOfThesePicturesMatch']);
    await step.say(page.sound, { lit: [otherLook(topBar, 'topBar2')] });

    let misses = 0;
    // Both counts run over the whole page, not over one picture. A child who lets both reminders
    // pass at the first picture gets none at the second.
    let reminded = 0;
    const open = new Set(cards);
    for (const placed of [0, 1]) {
      const { answer } = await question(step, {
        ask: (missesInRow) => ({
          say: [placed ? 'moveTheOtherPictureThatMatches' : 'moveThePictureThatMatches', page.sound, 'here'],
          told: missesInRow ? 'onRequest' : 'first',
          lit: this.lights([...open], boxes),
          remind:
            reminded < MOST_REMINDERS
              ? {
                  times: MOST_REMINDERS - reminded,
                  lit: true,
                  idle: true,
                  each: () => (reminded += 1),
                }
              : undefined,
        }),
        answer: (asking) =>
          // Nothing is said to a child that holds a picture.
          dropped(asking, { items: [...open], targets: boxes, taken: () => this.soundStopAll() }),
        isRight: ({ item }) => item.isRight,
        wrong: [
          (drop, judged) => this.answerWrong(judged, open, drop),
          async (drop, judged) => {
            // With four pictures, the second miss in a row rules out the last wrong one, so the
            // help can point at everything still open.
            await this.answerWrong(judged, open, drop);
            await this.showLeft(judged, page, open, placed > 0);
          },
        ],
        mark: (_, isRight) => {
          if (!isRight) misses += 1;
          // A miss is marked at once, but a right picture only when it is the second. misses
          // already includes the present miss, so it is taken off again: a first miss passes 0 and
          // false, and finishing the page after it passes 1 and true.
          if (!isRight || placed) this.#points.mark(index, misses - (isRight ? 0 : 1), isRight);
        },
      });
      const { item: card, target } = answer;
      card.sprite.position.set(target.x, target.y);
      // A filled box leaves the list, so the second picture can neither be dropped on it nor see
      // it lit.
      boxes.splice(boxes.indexOf(target), 1);
      open.delete(card);
      const praise = draw(['right0', 'right1', 'right2', 'right3', 'right4']);
      await step.say(['rightSound', praise, card.word.sound]);
    }
    if (!misses) this.#cleanPages += 1;
  }

  /** A wrong picture goes back and is out. */
  private async answerWrong(step: Step, open: Set<Card>, { item: card, back }: Drop<Card, Sprite>) {
    // Taken out first, so the card is no longer offered when the question is asked again.
    open.delete(card);
    await back(step, 0);
    if (card.picture) card.picture.miravoFilters = [this.FiltersObject.grayFilter];
    // A cut-out plays by itself from the start and has to be stopped; a plain picture needs only
    // the grey.
    if (card.picture instanceof SilPlayer) card.picture.stop();
    const blink = new TextureFlasher(this, card.sprite, ['btnBg1', 'btnBg2'], { duration: 300 });
    await step.say(['wrongSound', 'inThisPicture', card.word.sound], { lit: [blink] });
  }

  /** After two misses in a row: only those that match are left. */
  private showLeft(step: Step, page: Page, open: Set<Card>, isLast: boolean) {
    const buttons = [...open].map(({ sprite }) => sprite);
    if (!isLast) {
      return step.say(['twoOfTheseMatch', page.sound], { lit: [otherLook(buttons, 'blank2')] });
    }
    const blink = (button: Sprite) =>
      new TextureFlasher(this, button, ['blank2', 'blank1'], { duration: 300 });
    return step.say('moveThisOne', { lit: buttons.map(blink) });
  }

  /** First the pictures, then the empty boxes. */
  private lights(cards: Card[], boxes: Sprite[]): Lit[] {
    const pictures = cards.map(({ sprite }) => sprite);
    // The marker parts the looks at the sound here, the last one in the request. The boxes are
    // copied because the list is cut later, when a picture is placed.
    return [otherLook(pictures, 'btnBg2'), { with: 'here' }, otherLook([...boxes], 'blank2')];
  }

  private createImage(word: Word, isRight: boolean): Card {
    const sprite = this.createSprite(0, 0, 'btnBg1', { anchor: 0.5 });
    sprite.ignoreChildInput = true; // the pieces of an animation take presses, too
    const frame = sprite.addChild(this.createSprite(0, 0, 'blank1', { anchor: 0.5 }));
    const { width, height } = frame;
    // The mask cuts off what sticks out of the frame. It starts half a width and half a height
    // before the centre, because the frame is anchored there, and it hangs on the card so that it
    // moves along when dragged.
    frame.mask = this.add
      .graphics(-width / 2, -height / 2, sprite)
      .beginFill(0)
      .drawRect(0, 0, width, height);
    const { img, sil, scale = 1, position = { x: 0, y: 0 } } = word;
    const picture = img
      ? this.createSprite(0, 0, img, { anchor: 0.5 })
      : sil && new SilPlayer(this, sil, { ...position, autoPlay: true });
    // A word with neither kind of picture still gives a card that can be dragged and judged.
    if (!picture) return { word, sprite, isRight };
    frame.addChild(picture).scale.set(scale);
    return { word, sprite, picture, isRight };
  }

  private async dragAnimalActivity(step: Step) {
    // Five clean pages still win three animals. Zero must leave here, as the places are looked up
    // with count less one.
    const count = Math.min(this.#cleanPages, MOST_ANIMALS);
    if (!count) return this.closeWithoutAnimal(step);
    const { width, height } = this;
    this.createSprite(0, 0, 'chooseBg', { width, height });
    this.createSprite(400, 60, 'chooseOne', { anchor: 0.5 });
    const pairs = this.#animals.slice(0, count);
    const won = pairs.map(([look], i) =>
      this.createSprite(ANIMAL_PLACES[count - 1][i], 400, look, { anchor: 0.5 }),
    );
    const animal = await step.run((choosing) => {
      const lit = won.map((sprite, i) => new TextureFlasher(this, sprite, pairs[i], { duration: 300 }));
      // Not awaited, so an animal can be pressed while the request is still being spoken.
      void prompt(choosing, { say: `choose${count}`, lit, remind: {} });
      return choosing.pressed(won);
    });
    // Sprites and pairs share their index, so the pressed sprite leads back to its first look.
    await this.goToMoveAnimal(step, pairs[won.indexOf(animal)][0]);
  }

  /** The animal can be moved about until the child leaves. */
  private async goToMoveAnimal(step: Step, look: string) {
    const { width, height } = this;
    // The scene is built anew from here, which is why only the name of the look is passed in and
    // not the sprite.
    this.util.destroyAll();
    const { pic, sound } = draw(dragGame);
    this.createSprite(0, 0, pic, { width, height });
    const animal = this.createSprite(400, 300, look, { anchor: 0.5 });
    animal.scale.set(0.5);
    animal.inputEnabled = true;
    animal.drag = { byCentre: true };
    const say = 'letsGoToMoveOn';
    // Runs with the reminder: the animal takes no more input from then on, and the toolbar gets
    // the same sound as the reminder.
    const each = () => {
      animal.inputEnabled = false;
      this.toolbar.sounds = [say];
    };
    const remind = { after: 20, say, each };
    await leave(step, { say: [sound, 'whenYouDoneClickLetsGo'], remind });
  }

  private async closeWithoutAnimal(step: Step) {
    const { width, height } = this;
    const scene = this.createSprite(0, 0, draw(dragGame).pic, { width, height, alpha: 0 });
    // Not awaited, so the scene fades in while the child is spoken to.
    void step.move(scene, { alpha: 1 }, 800);
    await step.say('particeHardSoNextTime');
    await leave(step, { say: 'letsGoToMoveOn' });
  }
}
