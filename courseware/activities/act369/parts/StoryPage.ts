/*
 * Draws speech bubbles with their sentences, has a SentencePlayer read them in turn and lets the
 * child press them to hear them again. The first reading or showAll ends in #open, which makes the
 * bubbles and the replay button work. Replaying ends the current round, clears the bubbles and
 * reads everything once more, this time with a button to pause. The round, the bubble group and
 * the player are replaced together, and the methods read them from the fields when they start.
 */
import { otherLook, SentencePlayer, type Step } from '#flow';
import '#framework/phaserplugins/EditGraphics';
import type { ShapeType } from '#framework/phaserplugins/EditGraphics';
import '#framework/richtext/PhaserRichText';
import type { PhaserRichText } from '#framework/richtext/PhaserRichText';
import type { Group, Sprite } from '#stage';
import table from '../static-resource';

/** A part of a speech bubble. */
interface Shape {
  /** Its middle. */
  x: number;
  y: number;
  width: number;
  height: number;
  color: string | number;
  alpha: number;
  type: ShapeType;
  /** Of a triangle. */
  rotation?: number;
}
export interface BubbleSentence {
  x: number;
  y: number;
  /** Escaped HTML. */
  text: string;
  sound?: string;
  shapeConfig?: Shape[];
}
interface Bubble {
  text: PhaserRichText;
  sound?: string;
}

const TRIANGLE = 3;
const RADIUS = 12;
const { icon_play, icon_pause, icon_reset, noSound, color } = table;
/** A button that does nothing now. */
const RESTING = 0.4;

/** The sentences of a page in their speech bubbles, and the buttons that read them again. */
export class StoryPage {
  readonly #page: Step;
  readonly #layer: Group;
  readonly #sentences: readonly BubbleSentence[];
  readonly #play: Sprite;
  readonly #reset: Sprite;
  /**
   * createBubbleText draws into whichever group is here at the time, so a new one must be in place
   * before a new reading begins.
   */
  #bubbles: Group;
  /** As long as these bubbles stand. */
  #round: Step;
  /**
   * Undefined until a reading starts, and so for as long as a page opened by showAll is not
   * replayed.
   */
  #player?: SentencePlayer;

  constructor(page: Step, layer: Group, sentences: readonly BubbleSentence[]) {
    const { game } = page;
    this.#page = page;
    this.#layer = layer;
    this.#sentences = sentences;
    // Both buttons start dimmed and without a handler: #open gives the replay button its own, and
    // #readAgain this one for as long as its reading lasts.
    this.#play = layer.add(game.createSprite(672, 36, icon_play, { alpha: RESTING }));
    this.#reset = layer.add(game.createSprite(728, 36, icon_reset, { alpha: RESTING }));
    this.#bubbles = game.add.group(layer);
    this.#round = page.inner();
  }

  get isHeard(): boolean {
    return this.#player !== undefined && this.#player.isReading && !this.#player.isPaused;
  }

  /** For a page that was read before. */
  showAll(): void {
    this.#open(this.#sentences.map((sentence) => this.createBubbleText(sentence)));
  }

  /** Shows each bubble with its sentence. All can be pressed once the page has been read. */
  async read(): Promise<void> {
    const bubbles: Bubble[] = [];
    await this.#readAll((bubble) => bubbles.push(bubble));
    this.#open(bubbles);
  }

  #open(bubbles: readonly Bubble[]): void {
    for (const bubble of bubbles) void this.#openBubble(bubble);
    this.#reset.alpha = 1;
    this.#page.whenPressed([this.#reset], () => void this.#readAgain());
  }

  /**
   * The loop has no exit of its own and lasts as long as its round. The round is taken once at the
   * start, so the loop stays with its own bubble when #round is replaced.
   */
  async #openBubble({ text, sound }: Bubble): Promise<void> {
    const round = this.#round;
    for (;;) {
      await round.pressed([text]);
      // Pauses a running reading first, so that two voices do not sound together. The reading
      // stays paused until the button is pressed.
      this.#player?.pause();
      this.#showState();
      await round.say(sound, { lit: [otherLook(text, { fill: color.blue })] });
    }
  }

  async #readAgain(): Promise<void> {
    // The old round ends first, which stops its sounds and the waiting bubbles. Round, group and
    // player are then renewed before #readAll, because that uses the fields.
    this.#round.end();
    const round = this.#page.inner();
    this.#round = round;
    this.#bubbles.destroy();
    this.#bubbles = round.game.add.group(this.#layer);
    // Without a player #showState dims the play button for the second before the reading starts.
    this.#player = undefined;
    this.#showState();
    await round.wait(1000);
    await round.run(async (reading) => {
      reading.whenPressed([this.#play], () => this.#pauseOrGoOn());
      // Unlike in the first reading, each bubble can be pressed as soon as it stands.
      const read = this.#readAll((bubble) => void this.#openBubble(bubble));
      // Has to follow #readAll, which sets the player, but come before its end is awaited;
      // otherwise the button would stay dim throughout the reading.
      this.#showState();
      await read;
    });
    this.#showState();
  }

  #readAll(show: (bubble: Bubble) => void): Promise<void> {
    const sentences = this.#sentences.map((sentence) => ({
      sound: sentence.sound,
      // The bubble is drawn when its sentence begins, so the later ones are not seen yet.
      begin: () => show(this.createBubbleText(sentence)),
    }));
    this.#player = new SentencePlayer(this.#round, sentences, noSound.sound);
    return this.#player.read();
  }

  #pauseOrGoOn(): void {
    if (this.#player?.isPaused) {
      this.#page.game.soundStopAll(); // of a bubble
      this.#player.goOn();
    } else {
      this.#player?.pause();
    }
    this.#showState();
  }

  #showState(): void {
    const { isReading = false, isPaused = false } = this.#player ?? {};
    // The picture shows what a press will do, so a paused reading gets icon_pause, which holds the
    // play picture.
    this.#play.loadTexture((isPaused ? icon_pause : icon_play).image).alpha = isReading ? 1 : RESTING;
  }

  createBubbleText({ x, y, text, sound, shapeConfig = [] }: BubbleSentence): Bubble {
    const { add } = this.#page.game;
    // The shapes go into the group before the text, which therefore stands in front of them.
    for (const shape of shapeConfig) {
      const { width, height, type } = shape;
      const drawn = add.editgraphics(
        shape.x,
        shape.y,
        width,
        height,
        shape.color,
        RADIUS,
        type,
        this.#bubbles,
      );
      drawn.anchor.set(0.5);
      drawn.alpha = shape.alpha;
      if (type === TRIANGLE) drawn.angle = shape.rotation ?? 0;
    }
    return { text: add.richtext(x, y, text, { fill: color.black }, this.#bubbles), sound };
  }
}
