/*
 * Plays a lesson in which letters introduce themselves. The title comes first, then a film; the
 * full form goes on to a scene where the child picks letters, while the short form skips it and
 * goes straight to the praise and the exit. In the scene a picked letter moves to the middle,
 * present shows its three pictures, and the letter returns to its place. A letter's position in
 * the row is the index into the parallel lists of pictures, words and sounds, so those lists must
 * keep the order of the letters.
 */
import { Easing, type Sprite } from '#stage';
import { Activity, film, leave, type Media, openAll, pauseOnly, type Step } from '#flow';
import table from './static-resource';

interface Image {
  image: string;
}
interface Sound {
  sound: string;
}

/** Lists hold one entry for each letter of `word`. */
interface Lesson {
  /** The short form: the film alone. */
  isMixed: boolean;
  firstBg: Image;
  firstBg2: Image;
  presentingVowels: Sound;
  vowels: Sound;
  presentingVideo: { video: string };
  word: { image: string[] };
  wordYellow: { image: string[] };
  learntThatAEIOU: Sound;
  say: { sound: string[] };
  clickon: Sound;
  aeiou: { sound: string[] };
  imageAeiou: { images: string[] }[];
  wordAeiou: { images: string[] }[];
  soundAeiou: { sounds: string[] }[];
  imSay: { sound: string[] };
}

const TWICE = { times: 2 };
/**
 * Used twice: canPlay asks for at least this many entries, and the scene ends after this many
 * presentations.
 */
const PRESENTATIONS = 5;
const CENTRE = { x: 365, y: 255 };

/** The vowels introduce themselves, each with three words. */
export default class PresentingVowels extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The short form passes whatever the lists hold, as it never enters the scene. The two picture
   * lists are still read before that is decided, so they must be present in either form.
   */
  protected override canPlay() {
    const { isMixed, imageAeiou, wordAeiou, soundAeiou } = this.data;
    const pictures = [imageAeiou, wordAeiou].every(
      (list) => list.length >= PRESENTATIONS && list.every(({ images }) => images.length > 0),
    );
    return isMixed || (pictures && soundAeiou.length >= PRESENTATIONS);
  }

  protected async play(step: Step) {
    const { data } = this;
    pauseOnly(step);
    const opening = this.createSprite(0, 0, data.firstBg);
    // The short form lets the letters slide in while the title is spoken. The full form speaks
    // first, changes the background and then waits for the slide.
    if (data.isMixed) void this.slideIn(step);
    await step.say(data.presentingVowels);
    if (!data.isMixed) {
      opening.loadTexture(data.firstBg2.image);
      await this.slideIn(step);
      await step.say(data.vowels);
      await step.wait(1000);
    }
    await film(step, data.presentingVideo);
    if (!data.isMixed) await step.screen((scene) => this.enterScene(scene));
    this.createSprite(400, 320, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letGo, flash: 'heard', remind: { times: 3, lit: true, begun: true } });
  }

  /** The title box and the letters come from above. */
  private slideIn(step: Step) {
    // Everything moves down by 120: the box from -60 to 60, the letters from -110 to 10.
    const box = this.createSprite(400, -60, table.textBox, { anchor: 0.5 });
    const parts: Sprite[] = [box, ...this.createLetters(155, 40, -110)];
    return Promise.all(
      parts.map((part) => step.move(part, { y: part.y + 120 }, 2000, Easing.Sinusoidal.InOut)),
    );
  }

  private async enterScene(step: Step) {
    const { data } = this;
    this.createSprite(0, 0, table.backGround);
    this.createSprite(400, 60, table.textBox, { anchor: 0.5 });
    const letters: Sprite[] = this.createLetters(160, 38, 14);
    pauseOnly(step);
    await step.say(data.learntThatAEIOU);

    const met = new Set<Sprite>();
    // The letter's place in the row selects its picture, so the same index must fit both the plain
    // and the lit list.
    const look = (letter: Sprite, isLit: boolean) =>
      letter.loadTexture((isLit ? data.wordYellow : data.word).image[letters.indexOf(letter)]);
    await openAll(step, {
      items: letters,
      again: true,
      ask: (_, shown) => {
        // Lights the letters that have not been met, so the bright ones shrink from five to none
        // as the scene goes on with the sample.
        for (const letter of letters) look(letter, !met.has(letter));
        return { say: table.wantTomeet, told: shown ? 'meanwhile' : 'first', remind: TWICE };
      },
      show: async (letter, turn) => {
        for (const one of letters) look(one, false);
        met.add(letter);
        // The home position has to be read before the move, which changes the sprite's own x and
        // y.
        const { x, y } = letter;
        await turn.move(letter, CENTRE, 1000);
        await this.present(turn, letters.indexOf(letter));
        // The goodbye is spoken on the way back, and the turn lasts until both the movement and
        // the sentence are done.
        await Promise.all([
          turn.move(letter, { x, y }, 2000),
          turn.say(data.imSay.sound[letters.indexOf(letter)]),
        ]);
      },
      until: (shown) => shown >= PRESENTATIONS,
    });
  }

  /** Three pictures turn into their words. */
  private async present(step: Step, letter: number) {
    const { data } = this;
    await step.say(data.say.sound[letter]);
    await step.wait(1500);
    const boxes = [50, 300, 550].map((x) => step.sprite(x, 400, table.whiteBox));
    const pictures = boxes.map((box, j) => {
      // Placed relative to its box: in the first box, 50 + 50 puts it at x = 100 on the stage. A
      // sample picture 480 wide shrinks to about 110.
      const picture = box.addChild(this.createSprite(50, 25, data.imageAeiou[letter].images[j]));
      picture.scale.set(0.23);
      return picture;
    });
    await openAll(step, {
      items: pictures,
      ask: (_, shown) => ({
        say: [data.clickon, data.aeiou.sound[letter]],
        told: shown ? 'onRequest' : 'first',
        remind: TWICE,
      }),
      show: async (picture, turn) => {
        // The index is the link between picture, box, word and sound. The picture is hidden rather
        // than removed, and its word goes into the same box.
        const j = pictures.indexOf(picture);
        picture.visible = false;
        const word = this.createSprite(25, 40, data.wordAeiou[letter].images[j]);
        boxes[j].addChild(word).scale.set(0.7);
        await turn.say(data.soundAeiou[letter].sounds[j]);
        await turn.wait(1500);
      },
    });
  }

  private createLetters(x: number, gap: number, y: number) {
    return this.data.word.image.map((image, i) => {
      const letter = this.createSprite(x + gap * i, y, image);
      // Adds up the widths so far, so letters of different width keep the same gap. From x = 155
      // with gap 40 and letters 66 wide they stand at 155, 261 and 367.
      x += letter.width;
      return letter;
    });
  }
}
