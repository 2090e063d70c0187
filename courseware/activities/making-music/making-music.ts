/*
 * Runs rounds of a listening quiz in which answers without a miss build up a band. A round goes
 * from the choice of music through two questions for each page to the closing songs, and starts
 * over when the closing screen returns. The number of a question ties the screens together: it
 * selects the instrument to earn and is the key in the band map, which is new in each round. A
 * question hands back whether it was answered without a miss, and the bonus screen hands back the
 * tune that goes into the map.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  draw,
  film,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type Band, BIG_LETTERS, bonusPlay, playMusic, type Song } from './parts/band';
import { chooseMusic } from './parts/chooseMusic';
import table from './static-resource';

interface Sound {
  sound: string;
}

interface OptionRecord extends Sound {
  image: string;
  sound2: Sound;
  firstSound: Sound;
}

interface Page extends Sound {
  /** The letters of the sound. */
  word: string;
  sounds: string[];
  /** Shows how the mouth makes the sound. */
  video: Sound;
  samplePic: { image: string };
  sampleWav: Sound;
  /** The sound stands elsewhere in the words. */
  isNotBegin: boolean;
  /** Three pictures for each of two questions; the first one is right. */
  sels: OptionRecord[];
  sels2: OptionRecord[];
  leftSound: Sound;
  rightSound: Sound;
  songs: Omit<Song, 'str'>[];
}

interface Lesson {
  pages: Page[];
}

interface Option extends OptionRecord {
  isRight: boolean;
  sprite: SpriteNew;
  speaker: Sprite;
  flash: Light;
}

/**
 * Lies inside the mouth's frame. That is 312 wide around x = 200, so it spans 44 to 356, and the
 * film from 52 to 348 leaves a border of 8 pixels on either side.
 */
const MOUTH = { x: 52, y: 30, width: 296, height: 225 };
const FLASH = { duration: 350 };

/** The child finds words with a sound. For each that it finds at once it gets an instrument for its band. */
export default class MakingMusic extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: lesson.pages.map(({ sounds }) => sounds),
    videos: lesson.pages.map(({ video }) => video.sound),
  });

  /**
   * Belongs to the activity and not to a round, so the hint about the speakers comes with the
   * first question and is skipped after a replay.
   */
  #areSpeakersKnown = false;

  protected override canPlay() {
    const { pages } = this.data;
    const isWhole = ({ sels, sels2, songs }: Page) =>
      sels.length === 3 && sels2.length === 3 && songs.length > 0;
    // Each page uses up two instruments. With four in the table, two pages pass (4 of 4) and three
    // don't (6 of 4), so the index of a question finds its instrument.
    return pages.length > 0 && 2 * pages.length <= table.axes.length && pages.every(isWhole);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    const songs = pages.flatMap(({ songs, word: str }) => songs.map((song) => ({ ...song, str })));
    // Page 0 gives the questions 0 and 1, page 1 gives 2 and 3.
    const questions = pages.flatMap((page) => [page.sels, page.sels2].map((sels) => ({ page, sels })));
    for (;;) {
      const band: Band = new Map();
      await step.screen(chooseMusic);
      for (const [index, { page, sels }] of questions.entries()) {
        const isClean = await step.screen((turn) => this.questionUi(turn, page, sels));
        // The instrument enters the map after its bonus screen has ended. A question with a miss
        // leaves a gap at its index, and the later ones keep their own instruments.
        if (isClean) band.set(index, await step.screen((bonus) => bonusPlay(bonus, index, band)));
      }
      await step.screen((end) => playMusic(end, songs, band));
    }
  }

  /** True when the first picture was right. */
  private async questionUi(step: Step, page: Page, sels: OptionRecord[]): Promise<boolean> {
    this.createSprite(0, 0, table.background);
    const sampleFrame = this.createSprite(380, 25, table.sampleFrame);
    this.createSprite(505, 145, page.samplePic, { anchor: 0.5 });
    const word = this.add.text(715, 145, page.word, BIG_LETTERS);
    word.anchor.set(0.5);
    const mouth = this.createSprite(200, 142, table.mouthFrame, { anchor: 0.5 });
    this.createSprite(200, 142, table.mouth, { anchor: 0.5 });
    const options = this.#createOptions(sels);
    const sampleLit = otherLook(sampleFrame, table.sampleFrameLight);
    const wordLit = otherLook(word, { fill: '#ffff00' });
    const mouthLit = otherLook(mouth, table.mouthFrameLight);
    const mouthFlash = this.#flasher(mouth, table.mouthFrame, table.mouthFrameLight);
    const watch = (watching: Step) => {
      watching.light(mouthLit);
      return film(watching, { video: page.video.sound, ...MOUTH, toolbar: 'stays' });
    };

    pauseOnly(step);
    await step.say(table.newSound);
    await ask(step, { say: table.clickMouth, lit: [mouthFlash] }, (asking) => asking.pressed([mouth]));
    // The word and the sample stay lit through the spoken sounds and the film, as both are awaited
    // inside this one step.
    await step.run(async (watching) => {
      for (const light of [wordLit, sampleLit]) watching.light(light);
      await watching.say(page.sounds);
      await watch(watching);
    });
    await step.say([table.hearSample, page.sound, page.sampleWav]);
    if (!this.#areSpeakersKnown) {
      this.#areSpeakersKnown = true;
      const lit = options.map(({ speaker }) => this.#flasher(speaker, table.speaker, table.speakerLight));
      await step.say(table.aboutSpeakers);
      await step.say(table.clickSpeakers, { lit });
    }

    /** What can be heard beside the question, also while an answer is explained. */
    const openHelp = () => {
      // A step of its own, so that it can be ended before the film runs and opened anew
      // afterwards.
      const help = step.inner();
      const speakers = options.map(({ speaker: sprite, sound }) => ({ sprite, sound }));
      help.whenPressed(speakers, ({ sound }, press) => press.say(sound), {
        on: 'release',
        held: ({ sprite }, press) => press.light(otherLook(sprite, table.speakerLight)),
      });
      help.whenPressed([sampleFrame], (_, press) => press.say(page.sampleWav), {
        on: 'release',
        held: (_, press) => press.light(sampleLit),
      });
      help.whenPressed([word], (_, press) => press.say(page.sound), {
        held: (_, press) => press.light(wordLit),
      });
      return help;
    };
    let help: Step | undefined;
    const [whichOne, has, again] = page.isNotBegin ? table.elsewhere : table.beginning;
    const [right] = options;
    let left = options;

    const { misses } = await question<Option>(step, {
      ask: (misses) => {
        if (misses > 1) return { say: table.clickDarkPicture, lit: [this.#dark(right)] };
        return { say: [misses ? again : whichOne, page.sound], lit: left.map(({ flash }) => flash) };
      },
      answer: async (asking, misses) => {
        // Kept outside the attempts, so that one help serves them all and goes on while a miss is
        // explained. Opening it in each attempt would stack handlers on the same sprites.
        help ??= openHelp();
        let open = misses > 1 ? [right] : left;
        for (;;) {
          const pressed = await asking.pressed<Option | Sprite>([...open, mouth]);
          // Only options have this key; without it the mouth was pressed, and the wait goes on
          // after the film.
          if ('isRight' in pressed) return pressed;
          help.end();
          await asking.run(watch);
          help = openHelp();
          open = left;
        }
      },
      isRight: ({ isRight }) => isRight,
      wrong: [
        (option, judged) => {
          this.#refuse(option);
          left = options.filter((other) => other !== option);
          // For the dog on the page of m this gives: the wrong effect, one of the wrong lines,
          // "dog", "begins with", the sound of d, "We are looking for", the sound of m, "as in
          // moon."
          const { sound2, firstSound } = option;
          return judged.say([
            ...[table.wrong, draw(table.wrongLines), sound2, has, firstSound],
            ...[table.butWeWant, page.leftSound, page.rightSound],
          ]);
        },
        (option, judged) => {
          this.#refuse(option);
          return judged.say(table.wrong);
        },
      ],
    });
    for (const { sprite, isRight } of options) sprite.visible = isRight;
    await step.say([right.sound, draw(table.right)]);
    return misses === 0;
  }

  #createOptions(sels: OptionRecord[]): Option[] {
    // The places are mixed and not the records, so index 0 remains the right answer wherever its
    // picture lands.
    const places = shuffled([80, 315, 550]);
    return sels.map((record, i) => {
      const sprite = this.createSprite(places[i], 370, record.image);
      // Centred over the card, as (165 - 56) / 2 is about 55. Its lower edge at 305 + 56 = 361
      // stays 9 pixels above the card.
      const speaker = this.createSprite(places[i] + 55, 305, table.speaker);
      const cover = this.add.graphics(places[i], 370).beginFill(0x1717d4, 0.3).drawRect(0, 0, 165, 165);
      cover.visible = false;
      const flash = new ObjectPropertyFlasher(this, cover, 'visible', [false, true], { duration: 500 });
      return { ...record, isRight: i === 0, sprite, speaker, flash };
    });
  }

  #refuse({ sprite }: Option) {
    sprite.miravoFilters = [this.FiltersObject.grayFilter];
  }

  /** Points to the right picture. */
  #dark({ sprite }: Option): Light {
    return {
      start: () => void (sprite.miravoFilters = [this.FiltersObject.blueFilter]),
      // Drops all filters of the sprite. No gray gets lost by that, as gray is put on refused
      // options and this light is used for the right one.
      stop: () => void (sprite.miravoFilters = []),
    };
  }

  #flasher(sprite: Sprite, plain: { image: string }, lit: { image: string }) {
    return new TextureFlasher(this, sprite, [plain.image, lit.image], FLASH);
  }
}
