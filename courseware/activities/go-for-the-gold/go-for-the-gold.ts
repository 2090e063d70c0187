/*
 * Plays a lesson in three parts: questions about words, a run through mazes for gold, and the
 * counting of that gold. The question screen creates the time counter, the points and the submit
 * button, which loopGame then uses for each page. A word found without a miss adds seconds to the
 * counter, and their sum is handed on as the length of the maze run. There one maze follows
 * another until the clock ends the race, and the gold goes on to the last screen.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  aside,
  chosen,
  draw,
  film,
  filmQuestion,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  prompt,
  shuffled,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { showGold, TimeCounter } from './parts/counters';
import { playMaze } from './parts/playMaze';
import table from './static-resource';

interface Page {
  image: string;
  /** One that asks and one that answers. */
  video: string[];
  /** The first word is right. */
  text: string[];
  /**
   * Goes by the same index as text and text_video: place 2 in each belongs to the third word.
   */
  sounds: string[];
  /** Films that show what the words mean. */
  text_video: string[];
  tip: { sound: string };
}

interface Lesson {
  beginVideo: { video: string };
  page: Page[];
}

/**
 * One button with its word. The index is the place in the page's text and not the place on the
 * screen, which is shuffled.
 */
interface Word {
  sprite: Sprite;
  index: number;
  sound: string;
  video: string;
  label: Text;
  icon: Sprite;
  isMissed: boolean;
}

const FRAME = { x: 104, y: 20, width: 592, height: 378 };
const SECONDS = 30;
/**
 * A lesson of three pages can thus bring the 30 seconds up to 45.
 */
const BONUS = 5;
const COIN = 10;
const look = table.imgSource;

/** Words that are found at once earn time for a maze full of gold. */
export default class GoForTheGold extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [Object.values(look)],
    videos: lesson.page.flatMap((page) => page.text_video),
    cutOuts: table.personSil.flat(),
  });

  #points!: Points;
  #time!: TimeCounter;
  #submit!: Sprite;

  protected override canPlay() {
    // There must be exactly three words, since the buttons are laid out for three. The other lists
    // may be longer; what is beyond their first entries is not used.
    const isWhole = ({ text, sounds, video, text_video }: Page) =>
      text.length === 3 && sounds.length >= 3 && text_video.length >= 3 && video.length >= 2;
    return this.data.page.length > 0 && this.data.page.every(isWhole);
  }

  protected async play(step: Step) {
    const { beginVideo, page: pages } = this.data;
    await film(step, beginVideo.video);
    const seconds = await step.screen(async (questions) => {
      // What is created first lies behind, so the background has to come before the rest.
      this.createSprite(0, 0, look.back);
      this.createSprite(94, 10, look.mian_img);
      this.#time = new TimeCounter(this, SECONDS);
      this.#submit = this.createSprite(400, 543, look.unsurebnt, { anchor: 0.5 });
      this.#submit.scale.set(0.4);
      this.#points = new Points(this, pages.length, 'firstRed', { height: 583 });
      // Each page runs in a step of its own, one after another, while the counter, button and
      // points made above serve them all.
      for (const index of pages.keys()) await questions.run((page) => this.loopGame(page, index));
      pauseOnly(questions);
      await questions.say(table.youEarnExtraTime, { lit: [this.#time.flasher()] });
      // The number is handed on and not the counter, as runForGold builds a new one on its own
      // screen.
      return this.#time.seconds;
    });
    const gold = await step.screen((game) => this.runForGold(game, seconds));
    await this.clearing(step, gold);
    await leave(step, { say: table.clickLetsGo, flash: 'always', remind: { times: 2 } });
  }

  /**
   * Asks one page. The films, the choice and the judging are left to filmQuestion, which gets
   * callbacks for each; the misses it returns decide about the extra time.
   */
  private async loopGame(step: Step, index: number) {
    const page = this.data.page[index];
    const picture = step.sprite(FRAME.x, FRAME.y, page.image, { width: FRAME.width, height: FRAME.height });
    const words = this.createBtnArr(step, page);
    pauseOnly(step);
    await step.say(table.beginTip.sounds);

    const light = ({ sprite }: Word) => otherLook(sprite, look.bnt_flash);
    const icons = words.map(({ icon }) => icon);
    const [asks, answers] = page.video;
    const misses = await filmQuestion<Word>(step, {
      frame: FRAME,
      films: { asks, answers },
      words,
      light,
      soundOf: ({ sound }) => sound,
      again: step.sprite(400, 220, look.play_bnt, { anchor: 0.5 }),
      seen: () => picture.destroy(),
      // Picks the words by the number of misses: 0 asks to choose, 1 offers to see the film again,
      // and from 2 on the list has no entry, so the part after ?? points to the films about the
      // words.
      ask: (misses) =>
        [
          { say: table.chooseTheWord, told: 'meanwhile' as const, remind: {} },
          { say: table.seeAgain, told: 'onRequest' as const, remind: {} },
        ][misses] ?? {
          say: table.seeWordMeans,
          told: 'onRequest',
          lit: [otherLook(icons, look.bnt_video0)],
          remind: { lit: true },
        },
      answer: (asking, misses) => {
        // The buttons for these films become visible through markWrong, so they are given their
        // presses from the first miss on.
        if (misses) this.explain(asking, words);
        // Words that were missed can't be chosen again: after two misses a single one is left.
        const left = words.filter(({ isMissed }) => !isMissed);
        // Puts the open words back to the plain look; missed ones keep the false look that
        // markWrong gave them.
        for (const { sprite } of left) sprite.loadTexture(look.bnt_bg);
        return chosen(asking, {
          options: left,
          look: ({ sprite }, state) => sprite.loadTexture(state === 'chosen' ? look.bnt_flash : look.bnt_bg),
          heard: ({ sound }, pick) => pick.say(sound),
          confirm: this.#submit,
          looks: [look.unsurebnt, look.surebnt1, look.surebnt2],
        });
      },
      // Holds in spite of the shuffling, because index is the place in the page's text.
      isRight: (word) => word.index === 0,
      wrong: [
        async (word, judged) => {
          this.markWrong(word, words);
          await judged.say([table.wrongCheck, table.whichFixVideo, table.seeAgain]);
        },
        async (word, judged) => {
          this.markWrong(word, words);
          await judged.say(table.wrongCheck);
          // After the second miss the help is no longer the film of the question but the lit
          // buttons on the words.
          await judged.say(table.seeWordMeans, { lit: [otherLook(icons, look.bnt_video0)] });
        },
      ],
      mark: (misses, right) => this.#points.mark(index, misses, right),
      right: ({ sound }, judged) => judged.say([draw(table.right.sounds), sound]),
    });
    await step.say(page.tip);
    // The tip is told in either case, the extra time is for a page without a miss.
    if (misses) return;
    // Not awaited, so the seconds go up while the voice is still speaking.
    void step.say(table.scorePlus);
    await this.#time.add(step, BONUS);
  }

  private createBtnArr(step: Step, page: Page): Word[] {
    // Shuffles indexes instead of words, so that each still leads to its own text, sound and film.
    // The place i sets the button at 140, 400 or 660.
    return shuffled([...page.text.keys()]).map((index, i) => {
      const sprite = step.sprite(140 + 260 * i, 484, look.bnt_bg, { anchor: 0.5 });
      const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize: 26, fill: '#000000' };
      const label = this.add.text(0, 0, page.text[index], style, sprite);
      label.anchor.set(0.5);
      // Long words are made to fit the button; this needs the text to be set already.
      fit(label, 130);
      const icon = sprite.add(this.createSprite(90, 0, look.bnt_video1, { anchor: 0.5 }));
      icon.visible = false;
      const [sound, video] = [page.sounds[index], page.text_video[index]];
      return { sprite, index, sound, video, label, icon, isMissed: false };
    });
  }

  private markWrong(word: Word, words: Word[]) {
    word.isMissed = true;
    word.sprite.loadTexture(look.false_bnt_bg);
    word.label.fill = '#A0A0A0';
    // The buttons appear on all words, also on the missed ones, so that their meanings can be
    // compared.
    for (const { icon } of words) icon.visible = true;
  }

  /** On each word a button shows a film of what it means. */
  private explain(asking: Step, words: Word[]) {
    const films = words.map(({ icon: sprite, video }) => ({ sprite, video }));
    asking.whenPressed(
      films,
      ({ video }, press) => {
        aside(press);
        return film(press, { ...FRAME, video });
      },
      { on: 'release' },
    );
  }

  /** Through one maze after another until the time is over. Gives the gold. */
  private async runForGold(step: Step, seconds: number): Promise<number> {
    let gold = 0;
    // An empty group to begin with, so that lay can destroy the old layer the first time too.
    let layer = this.add.group();
    const time = new TimeCounter(this, seconds);
    const panel = this.createSprite(410, 520, look.blank_socre);
    const digits = this.add.group();
    digits.position.set(430, 520);
    showGold(this, digits, gold);
    // Replaces the maze by one drawn from the table. The new group is added last and would cover
    // the counters, so they are brought back to the top, the digits after their panel.
    const lay = () => {
      layer.destroy();
      layer = this.add.group();
      const maze = draw(table.map);
      layer.add(this.createSprite(0, 0, maze.images[1]));
      for (const above of [time.panel, panel, digits]) above.bringToTop();
      return maze;
    };

    let maze = lay();
    // The first maze already lies behind the banner. The clock starts further down, so choosing
    // costs no time.
    const runner = await step.run((choice) => this.chooseCharacter(choice));
    void prompt(step, { say: table.letsSee.sounds, told: 'meanwhile', remind: {} });
    const earn = () => {
      this.playOneSound(table.eat.sound);
      gold += COIN;
      showGold(this, digits, gold);
    };
    // The maze loop has no end of its own, so it is the clock that settles this race. The gold is
    // kept outside the loop for that reason: it has to outlast a maze that is broken off.
    await step.first<void>(
      async (game) => {
        for (;;) {
          await game.run((run) => playMaze(run, { maze, runner, layer, earn }));
          // Also sets layer to the new group, which the next pass hands to playMaze.
          maze = lay();
        }
      },
      (clock) => time.runDown(clock),
    );
    return gold;
  }

  private async chooseCharacter(step: Step): Promise<string[]> {
    const banner = step.own(this.add.group());
    banner.position.set(-800, 300);
    banner.add(this.createSprite(0, 0, table.banner, { anchor: [0, 0.5] }));
    const characters = table.person.images.map((image, i) => {
      const sprite = this.createSprite(0, 0, image, { anchor: [0, 0.5] });
      // Needs the width of the picture, so it is set after creation: a width of 100 gives 60, 200,
      // 340.
      sprite.x = i * (sprite.width + 40) + 60;
      // The pictures to choose from and the walks share their order.
      return { sprite: banner.add(sprite), walks: table.personSil[i] };
    });
    pauseOnly(step);
    await step.move(banner, { x: 0 }, 1000);
    const { walks } = await ask(
      step,
      { say: table.chooseCharactor, told: 'meanwhile', remind: {} },
      (asking) => asking.pressed(characters),
    );
    await step.move(banner, { x: 800 }, 1000);
    return walks;
  }

  private async clearing(step: Step, gold: number) {
    pauseOnly(step);
    await step.say([table.gameOver, draw(table.reward.sounds)]);
    // Clears the stage after the speech, so everything for the last screen has to be created below
    // this line.
    this.util.destroyAll();
    this.createSprite(0, 0, look.clearing);
    const heap = this.createSprite(400, 700, look.goldHeap, { anchor: 0.5 });
    // Room for at least three digits of 40 each, with 20 on both sides. Gold of 120 gives x 346
    // and a panel from 326 that is 160 wide; 1200 gives 328, 308 and 200.
    const places = Math.max(3, String(gold).length);
    const x = 400 - 18 * places;
    this.createSprite(x - 20, 500, look.blank_socre).width = 40 * places + 40;
    const digits = this.add.group();
    digits.position.set(x, 500);
    const count = async () => {
      // Counts up to and including the gold, so none still shows a 0. With 10 ms a step, 500 takes
      // about five seconds.
      for (let shown = 0; shown <= gold; shown++) {
        showGold(this, digits, shown);
        await step.wait(10);
      }
    };
    // The heap rises only when both the counting and the voice are done.
    await Promise.all([count(), step.say(table.howMuchGold)]);
    await step.move(heap, { y: 600 }, 1000);
  }
}
