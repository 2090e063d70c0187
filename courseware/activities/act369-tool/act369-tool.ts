/*
 * Puts a lesson page on a canvas where shapes and sentence texts can be dragged about, and hands
 * the page back with the layout they then have. The page given to the constructor is cloned and
 * not changed afterwards; the live places are held by the stage objects, and getData writes them
 * into a fresh clone. No link between a shape and a sentence is kept while editing: getData works
 * it out from what overlaps what. The canvas and the sliders share the shape pressed last, which
 * the sliders ask for at each change.
 */
import type { Group, Sprite } from '#stage';
import { Courseware } from '#framework/core/Courseware';
import '#framework/phaserplugins/EditGraphics';
import type { ShapeType } from '#framework/phaserplugins/EditGraphics';
import { readHtml } from '#framework/richtext/markup';
import type { PhaserRichText } from '#framework/richtext/PhaserRichText';
import '#framework/richtext/PhaserRichText';
import { escapeText, unescapeText } from '#framework/util/escapes';
import { PALETTE, recordOf, type Shape, type ShapeRecord, SIZES, TRIANGLE } from './parts/shapes';
import { SliderPanel } from './parts/SliderPanel';
import table from './static-resource';

interface Sentence {
  /** Escaped HTML; its first element may tell where the text stands. */
  text: string;
  /**
   * getData writes x and y here as well as into the text, but #buildTexts reads the place only
   * from the attributes in the text.
   */
  x?: number;
  y?: number;
  sound?: string;
  shapeConfig?: Partial<ShapeRecord>[];
}

export interface Page {
  bg: { image: string };
  sentences: Sentence[];
}

/**
 * Height of the tool bar. The area below it is a group moved down by this much, so the places in
 * the records count from the bar's lower edge.
 */
const BAR = 60;
/** The buttons that add a shape, and the light behind each with its left edge. */
const TOOLS: readonly {
  type: ShapeType;
  x: number;
  y: number;
  width: number;
  anchor: number;
  light: [image: string, x: number];
}[] = [
  { type: 0, x: 189, y: 32, width: 40, anchor: 0.6, light: ['bg1_select', 161] },
  { type: 2, x: 242, y: 30, width: 40, anchor: 0.5, light: ['bg1_select', 219] },
  { type: 3, x: 290, y: 28, width: 30, anchor: 0.5, light: ['bg2_select', 273] },
];

/** For those who write lessons: puts speech bubbles behind the sentences of a page. */
export default class Act369Tool extends Courseware {
  readonly #page: Page;
  readonly #host?: HTMLElement;
  /**
   * Set by #build. drawPolygonSprite uses it as the parent of its shapes, so it has to exist
   * before the first of them is drawn.
   */
  #area!: Group;
  #bin!: Sprite;
  /**
   * Stays undefined when no host element was given; hence the optional calls.
   */
  #sliders?: SliderPanel;
  /**
   * Index into PALETTE.
   */
  #colour = 0;
  #current?: Shape;
  readonly #shapes: Shape[] = [];
  /**
   * One text for each sentence and in the same order, as getData pairs them by index.
   */
  readonly #texts: PhaserRichText[] = [];

  constructor(page: Page, host?: HTMLElement) {
    // The arrow functions passed to super cannot use this before super returns, so they look up
    // these entries when called. The real functions are put in once the fields are set.
    const hooks = { load: () => {}, build: () => {} };
    super(
      { width: 800, height: 660 },
      () => hooks.load(),
      () => hooks.build(),
      undefined,
      undefined,
      host,
      false,
      'canvas',
    );
    this.#page = structuredClone(page);
    this.#host = host;
    hooks.load = () => this.loadImageArr([...table.images, this.#page.bg.image]);
    hooks.build = () => this.#build();
  }

  /** The page with the layout as it stands now. */
  getData(): Page {
    const page = structuredClone(this.#page);
    for (const [i, text] of this.#texts.entries()) {
      const sentence = page.sentences[i];
      const { x, y } = text;
      Object.assign(sentence, { x, y, text: placed(sentence.text, x, y) });
      // The shapes are searched in the order of adding, so of two boxes under one text the older
      // one is taken.
      const box = this.#shapes.find(
        (shape) => shape.sharptype !== TRIANGLE && this.checkOverlap(shape, text),
      );
      // Tips are found by touching the box, not the text. Without a box there are none.
      const tips = this.#shapes.filter(
        (shape) => shape.sharptype === TRIANGLE && box && this.checkOverlap(shape, box),
      );
      // The list replaces the one from the loaded page, and is empty when no box lies under the
      // text. A box that touches no text is therefore not saved.
      sentence.shapeConfig = box ? [box, ...tips].map(recordOf) : [];
    }
    return page;
  }

  /** Adds a shape; what the record leaves out comes from the type and the chosen colour. */
  drawPolygonSprite(record: Partial<ShapeRecord>): Shape {
    const { type = 0, x = 0, y = 0, alpha, scale = 1, rotateValue } = record;
    // A missing alpha, or one of 0, means the chosen palette entry gives both colour and alpha.
    // The tool buttons pass only a type and so get the chosen colour.
    const look = alpha ? { color: record.color ?? '#ffffff', alpha } : PALETTE[this.#colour];
    const width = record.width || SIZES[type][0];
    const height = record.height || SIZES[type][1];
    // An x that is missing or 0 selects the starting place in the upper left. A new shape of type
    // 0 is 200 by 56, so its middle is at 100, 88 and its left edge at 0.
    const place = x ? { x, y } : { x: width / 2, y: height / 2 + 60 };
    const drawn = this.add.editgraphics(place.x, place.y, width, height, look.color, 12, type, this.#area);
    // The scale is only noted for the slider and not applied here, because the recorded width and
    // height contain it already.
    const shape: Shape = Object.assign(drawn, { scaleValue: scale, rotateValue });
    shape.anchor.set(0.5);
    shape.alpha = look.alpha;
    if (type === TRIANGLE && record.rotation) shape.angle = record.rotation;
    shape.inputEnabled = true;
    shape.drag = {};
    shape.events.onInputDown.add(() => {
      this.#current = shape;
      this.#sliders?.setRangeDefaultValue(shape);
    });
    shape.events.onInputUp.add(() => {
      // The test comes on release, so a shape may be dragged across the bin without being lost.
      if (this.checkOverlap(shape, this.#bin)) this.#remove(shape);
    });
    this.#shapes.push(shape);
    // A new shape is drawn last and would cover the sentences. While the page is being built the
    // list is still empty, as the texts are made after the shapes.
    for (const text of this.#texts) text.bringToTop();
    return shape;
  }

  #build(): void {
    this.add.graphics().beginFill(0xe0e0e0).drawRect(0, 0, 800, BAR).endFill();
    this.#bin = this.createSprite(720, 30, 'delete_pop-up.png', { anchor: [0, 0.5] });
    this.#buildTools();
    this.#area = this.add.group(); // before the bar, so that a shape is seen on its way to the bin
    this.#area.y = BAR;
    this.add.sprite(0, 0, this.#page.bg.image, undefined, this.#area);
    for (const { shapeConfig = [] } of this.#page.sentences) {
      for (const record of shapeConfig) this.drawPolygonSprite(record);
    }
    this.#buildTexts();
    if (!this.#host) return;
    // The panel gets a function, not a shape, so it follows each change of #current.
    this.#sliders = new SliderPanel(this.#host, () => this.#current);
    this.controls.push(this.#sliders);
  }

  #buildTools(): void {
    for (const x of [152, 332]) this.createSprite(x, 30, 'line', { anchor: 0.5 });
    const lights = TOOLS.map(({ light: [image, x] }) => {
      const light = this.createSprite(x, 30, image, { anchor: [0, 0.5] });
      light.visible = false;
      return light;
    });
    const tools = TOOLS.map(({ type, x, y, width, anchor }, i) => {
      const tool = this.add.editgraphics(x, y, width, 24, PALETTE[1].color, 6, type);
      tool.anchor.set(anchor);
      tool.inputEnabled = true;
      tool.events.onInputDown.add(() => {
        lights.forEach((light, other) => (light.visible = other === i));
        // Shows the sliders that suit the type at once, before a shape of it has been pressed.
        this.#sliders?.toggleRange(type);
        this.drawPolygonSprite({ type });
      });
      return tool;
    });
    const colours = PALETTE.map((_, i) => this.createSprite(50 + 36 * i, 30, '', { anchor: 0.5 }));
    // Swaps the pictures of the colour buttons, so choosing index 1 loads color2_select and the
    // normal picture for the others, and puts out the lights of the tools.
    const choose = (chosen: number) => {
      this.#colour = chosen;
      colours.forEach((button, i) =>
        button.loadTexture(`color${i + 1}_${i === chosen ? 'select' : 'normal'}`),
      );
      for (const light of lights) light.visible = false;
      for (const tool of tools) {
        // At index 0 the tools keep the colour they had and are only faded.
        if (chosen > 0) tool.sharpColor = PALETTE[chosen].color;
        tool.alpha = chosen > 0 ? 1 : 0.3;
      }
    };
    colours.forEach((button, i) => {
      button.inputEnabled = true;
      button.events.onInputDown.add(() => choose(i));
    });
    choose(0);
    // Takes back the fading that choose(0) has just done, so the tools start at full strength.
    for (const tool of tools) tool.alpha = 1;
  }

  /** A text without a place of its own stands below those before it. */
  #buildTexts(): void {
    // Sum of the heights of all texts so far, whether placed or not: after heights of 30 and 40, a
    // third text without a place stands at 70.
    let below = 0;
    for (const { text } of this.#page.sentences) {
      const first = readHtml(unescapeText(text)).firstElementChild;
      // A missing attribute or one that is no number becomes 0, and a y of 0 counts as no place.
      const placeOf = (name: string) => Number(first?.getAttribute(name)) || 0;
      const block = this.add.richtext(placeOf('x'), placeOf('y') || below, text, {}, this.#area);
      below += block.height;
      block.inputEnabled = true;
      block.drag = { byCentre: true };
      // Pressing a text ends the choice of a shape, so the sliders no longer act on it.
      block.events.onInputDown.add(() => {
        this.#current = undefined;
        this.#sliders?.hide();
        block.bringToTop();
      });
      this.#texts.push(block);
    }
  }

  /**
   * The shape must still be in the list: an index of -1 would make splice take out the last one.
   * #current is cleared so that no slider changes a destroyed shape.
   */
  #remove(shape: Shape): void {
    this.#shapes.splice(this.#shapes.indexOf(shape), 1);
    if (this.#current === shape) this.#current = undefined;
    shape.destroy();
  }
}

/** The escaped text with its place in its first element. */
function placed(text: string, x: number, y: number): string {
  // A text without any element has nowhere to keep its place and comes back without one.
  const html = readHtml(unescapeText(text));
  html.firstElementChild?.setAttribute('x', `${x}`);
  html.firstElementChild?.setAttribute('y', `${y}`);
  return escapeText(html.innerHTML);
}
