/*
 * Leads the child through two films and five screens: the lamb, the words "like" and "as", the
 * mirrors, the pond and the sentences. The order is fixed, and each screen is awaited before the
 * next begins. The first two screens are built here, while the other three come from the parts
 * folder and receive the same lesson data. On both screens here a text is read aloud word by word
 * and then becomes something to tap.
 */
import {
  Activity,
  ask,
  film,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  readAlong,
  type Step,
  wordsOf,
  write,
} from '#flow';
import { compareSentences } from './parts/compare';
import { BLACK, BLUE, bold, print, type SimileLesson } from './parts/lesson';
import { fillMirrors } from './parts/mirrors';
import { makePond } from './parts/pond';
import table from './static-resource';

const PASSAGE = { x: 80, y: 200 };

/** What a simile is, how it is made, and what it lets us see. */
export default class FigurativelySpeaking extends Activity<SimileLesson> {
  /**
   * The pictures in these lists are gathered one by one and handed over next to the two tables.
   */
  static media = (lesson: SimileLesson): Media => {
    const looks = [...table.leftElliptical, ...table.rightElliptical];
    return {
      tables: [lesson, table],
      images: [...looks, table.pondScene_Pond, table.pondScene_Sky].map(({ image }) => image),
      sounds: [lesson.sound],
    };
  };

  /**
   * Three gaps split the text into four pieces, so pieces minus one is the number of gaps. The
   * lesson needs at least that many right words, and one even without gaps. A right word counts
   * only if wordList offers it too.
   */
  protected override canPlay() {
    const { MirrorsText, wordList, rightWordList } = this.data;
    const right = wordList.filter((word) => rightWordList.includes(word));
    return right.length > 0 && right.length >= MirrorsText.split('________').length - 1;
  }

  protected async play(step: Step) {
    await film(step, { video: table.splashScreen.video, toolbar: false });
    await film(step, { video: this.data.video50.video, toolbar: false });
    await step.screen((lamb) => this.showLamb(lamb));
    await step.screen((words) => this.showLikeAndAs(words));
    await step.screen((mirrors) => {
      // Comes before the mirrors are filled, so the background lies beneath them.
      this.createSprite(0, 0, table.background);
      return fillMirrors(mirrors, this.data);
    });
    await step.screen((pond) => makePond(pond, this.data));
    await step.screen((sentences) => compareSentences(sentences, this.data));
  }

  /** How white is it? */
  private async showLamb(step: Step) {
    const { word, wordIntroduce, wordIntroduceTimeList, sound, wordIntroduce2 } = this.data;
    pauseOnly(step);
    this.drawGround();
    const title = print(step, word, 400, 250, 200);
    const passage = this.add.group();
    const { words } = write(step, wordIntroduce, PASSAGE, bold(45), passage);
    const lamb = this.createSprite(450, 130, table.lamb, { alpha: 0 });
    passage.alpha = 0;
    await step.say([table.simileOneKindOfFL, table.letsSeeExample]);
    // Not awaited, so the title shrinks and moves up while the waits below go on.
    void step.move(title, { x: 280, y: 120, scale: { x: 0.5, y: 0.5 } }, 600);
    await step.wait(1000);
    // Text and lamb fade in together; the reading starts half a second later, while they are still
    // getting clearer.
    for (const shown of [passage, lamb]) void step.move(shown, { alpha: 1 }, 1000);
    await step.wait(500);
    const times = wordIntroduceTimeList;
    await readAlong(step, { units: wordsOf(words), times, sound, colours: [BLACK, BLUE] });

    // Words can carry the blank that follows them, so they are trimmed before comparing.
    const white = words.filter(({ text }) => text.trim() === 'white');
    // A lesson without this word skips the question, since there would be nothing to press.
    if (white.length) {
      paint(white, BLUE);
      const told: Prompt = { say: table.selectHere, told: 'meanwhile', remind: { times: 1 } };
      await ask(step, told, (asking) => asking.pressed(white));
    }
    lamb.loadTexture(table.whiteLamb.image);
    passage.visible = false;
    // The last four words of the second text are the ones to stand out.
    paint(write(step, wordIntroduce2, PASSAGE, bold(45)).words.slice(-4), BLUE);
    await step.say([table.clickSFX, table.snow]);
  }

  private async showLikeAndAs(step: Step) {
    const { word, likeAs, wordIntroduce3, wordIntroduceTime } = this.data;
    const { clickSFX, inSimilesThings, orAs, theWordsLikeSimiles, whatDoesSimileMean } = table;
    // as const keeps "meanwhile" a literal type; as a plain string it might not fit the prompts
    // that this is spread into.
    const atOnce = { told: 'meanwhile', remind: { times: 10 } } as const;
    pauseOnly(step);
    this.drawGround();
    await step.run(async (title) => {
      const heading = print(title, word, 400, 180, 130);
      await title.say(table.UseSimiles);
      // Blue marks the time in which the heading can be tapped; it turns black again after the
      // press.
      heading.fill = BLUE;
      await ask(title, { say: table.selectTheWordSimile, ...atOnce }, (asking) => asking.pressed([heading]));
      heading.fill = BLACK;
      const [like, as] = [260, 540].map((x, i) => print(title, likeAs[i] ?? '', x, 340, 100));
      await title.say(clickSFX);
      await title.say(inSimilesThings, { lit: [3500, otherLook(like, { fill: BLUE })] });
      await title.say(orAs, { lit: [otherLook(as, { fill: BLUE })] });
    });
    await step.wait(1000);

    const { words } = write(step, wordIntroduce3, { x: 130, y: 140 }, bold(80));
    await step.say(table.letsReadThisSimile);
    const sound = table.pondLikeMirror;
    await readAlong(step, { units: wordsOf(words), times: wordIntroduceTime, sound, colours: [BLACK, BLUE] });
    const told = { say: table.tellsThatIsSimile, ...atOnce };
    const chosen = await ask(step, told, (asking) => asking.pressed(words));
    const explained = [theWordsLikeSimiles, whatDoesSimileMean];
    // The blank belongs to the word as written, so "like" must have another word after it in the
    // text. Each word can be pressed, and there is one try: both branches go on to the same
    // explanation.
    if (chosen.text === 'like ') {
      chosen.fill = BLUE;
      await step.say([table.correctSFX, table.youRemembered, ...explained]);
    } else {
      const { incorrectSFX2, oops, dontWorryYoullGetIt, remember } = table;
      await step.say([incorrectSFX2, oops, dontWorryYoullGetIt, remember, ...explained]);
    }
  }

  /**
   * Has to run before a screen adds its own things, which would otherwise lie under the background
   * and the scroll.
   */
  private drawGround() {
    this.createSprite(0, 0, table.background);
    this.createSprite(0, 0, table.scroll);
  }
}
