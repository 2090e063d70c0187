/*
 * Runs the activity from screen to screen: with an intro the child types a search and looks over a
 * front page, and then the article is shown with its questions. Each screen is awaited before the
 * next begins. createArticle owns the scroll area and the points and passes them to the questions
 * as the callbacks read and mark, so the questions need not know either. The sheets are built in a
 * fixed order: make the sheet, put the contents on it, colour it, and then make it scroll.
 */
import { type DisplayObject, Easing, type Graphics, type Text } from '#stage';
import {
  Activity,
  ask,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  type Step,
  whileHeld,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { chooseOne, chooseTwo, COLUMN, linesOf, readAndAnswer, type QuestionPage } from './choices';
import { isAnswerable, type Lesson, type News, type Passage, type Question } from './lesson';
import { sortOptions } from './order';
import { type NewsScroll, scrollArea } from './scroll';
import table from './static-resource';

const STYLE = { font: Constant.DEFAULT_FONT, fontWeight: 'normal', fill: '#000000' };
const LIT = '#EC8C29';
const GREY = 0xe1e1e1;
const BLINK = { duration: 300 };
/** The typed words are seen through it. */
const FIELD = { x: 90, y: 335, width: 475, height: 36 };
/**
 * Spread into the options of scrollArea, while width also sizes the sheet, so the two stay equal.
 */
const ARTICLE = { x: 25, y: 200, width: 407 };

/** The child finds an article, reads it, and answers questions about it. */
export default class NewsBreak extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    const { questions } = this.data.article;
    // The length is tested because every() is true for an empty list, and the article screen needs
    // a question.
    return questions.length > 0 && questions.every(isAnswerable);
  }

  protected async play(step: Step) {
    if (this.data.needIntro) {
      await step.screen((search) => this.createIntro(search));
      await step.screen((news) => this.createTipNews(news));
    }
    await step.screen((page) => this.createArticle(page));
  }

  /** A headline is typed into a search bar. */
  private async createIntro(step: Step) {
    const { title = '' } = this.data;
    this.addPaper();
    pauseOnly(step);
    const banner = this.createSprite(0, 50, table.titleBg);
    // Starts wholly beyond the left edge, from where it bounces in to 90.
    banner.x = -banner.width - 90;
    const bar = this.createSprite(80, 160, table.searchBar);
    bar.scale.set(0.8);
    const [plain, down] = table.searchBnt.images;
    // Made inside the bar, so its place is scaled by 0.8 along with it: 586 becomes 468.8 from the
    // bar's origin. The same holds for the typed text, its mask and the cursor.
    const button = this.add.sprite(586, 314, plain, undefined, bar);
    const { x, y, width, height } = FIELD;
    const typed = this.add.text(x, y, '', { ...STYLE, fontSize: '24px' }, bar);
    typed.mask = this.add.graphics(0, 0, bar).beginFill().drawRect(x, y, width, height);
    const cursor = this.add
      .graphics(x, y - 3, bar)
      .beginFill(0)
      .drawRect(0, 0, 2, 36);
    await step.move(banner, { x: 90 }, 2000, Easing.Bounce.Out);
    await step.say(table.titleBg);

    // Not awaited, so the letters appear while table.keyboard is heard.
    void step.run(async (typing) => {
      await typing.wait(60);
      // Lit on the outer step, not on typing, so the blinking is not tied to the end of the
      // typing.
      step.light(new ObjectPropertyFlasher(this, cursor, 'alpha', [1, 0], { duration: 400 }));
      for (let count = 1; count <= title.length; count++) {
        typed.setText(title.slice(0, count));
        // Once the text is wider than the field it moves left by the excess, and the cursor stays
        // at the right edge. A text 500 wide in the field of 475 begins at 65 instead of 90, and
        // the cursor stands at 565.
        typed.x = x + Math.min(0, width - typed.width);
        cursor.x = typed.x + typed.width;
        await typing.wait(60);
      }
    });
    await step.say(table.keyboard);
    const flasher = new TextureFlasher(this, button, [plain, down], BLINK);
    await ask(step, { say: table.selectSearchBnt, lit: [flasher] }, (asking) =>
      asking.pressed([button], whileHeld(button, down)),
    );
  }

  /** The front page of the news, with the article and more. */
  private async createTipNews(step: Step) {
    // With no info in the lesson, the page is still made, with a submit button and no passages.
    const { parts = [], news, mls = [], submitPos } = this.data.info ?? {};
    this.addPaper();
    this.addHeader(handleEllipsisText(parts[0]?.text ?? ''), table.address);
    pauseOnly(step);

    const sheet = this.addSheet(760, 0xffffff);
    for (const part of parts) this.addPassage(part, sheet);
    // Collects all that speaks when pressed, so that one handler below serves news and links
    // alike.
    const talking: { sprite: DisplayObject; sound?: Passage['sound'] | { sound: string } }[] = [];
    if (news) {
      // Measured after the passages are placed, so the news heading begins 20 below them.
      const y = sheet.height + 20;
      sheet.beginFill(GREY).drawRect(0, y, 710, 20);
      this.add.text(2, y, 'More World News', { ...STYLE, fontSize: '16px', fontWeight: 'bold' }, sheet);
      for (const item of news) talking.push({ sprite: this.addNews(item, sheet), sound: item.sound });
    }
    const links: Text[] = [];
    for (const [i, { x, y, text, fontSize }] of mls.entries()) {
      // The first entry is the heading on a grey bar; the rest are links.
      if (i) {
        const style = { ...STYLE, fontSize: fontSize ?? '12px', lineSpacing: -5 };
        links.push(this.add.text(x, y, text, style, sheet));
      } else {
        sheet.beginFill(GREY).drawRect(x, y, 260, 20);
        const style = { ...STYLE, fontSize: fontSize ?? '16px', fontWeight: 'bold' };
        this.add.text(x + 2, y, text, style, sheet);
      }
    }
    for (const sprite of links) talking.push({ sprite, sound: table.ArticleSound });
    const last = links.at(-1);
    // A heading without links gets no frame.
    if (last) {
      const { x, y } = links[0];
      // If the first link is at 400 and the last, 15 high, at 460, this is 492. The frame begins
      // at 397 and is 95 high, so it ends at 492 too.
      const bottom = last.y + last.height + 17;
      // The fill is ended first, else the frame would be painted grey inside.
      sheet
        .endFill()
        .lineStyle(2, GREY)
        .drawRect(x - 5, y - 3, 280, bottom - y + 3)
        .lineStyle();
    }
    const [plain, down, lit] = table.submitBnt.images;
    const { x, y } = submitPos ?? { x: 600, y: sheet.height + 10 };
    const submit = this.add.sprite(x, y, plain, undefined, sheet);
    // Comes after the submit button, because the colour reaches just as far as what is on the
    // sheet by now.
    this.fill(sheet, 760, 0xffffff);

    const area = scrollArea(step, sheet, {
      x: 40,
      y: 210,
      width: 760,
      height: 370,
      bar: { x: 728, y: 20, height: 290, padding: 0 },
      arrows: { x: 768, up: 190, down: 520 },
    });
    step.whenPressed(talking, ({ sound }, press) => press.say(sound));
    await step.say(table.readTheArticle);
    // Shows the lower end of the page first; when the question is asked, it goes back to the top.
    await area.setScrollTop(sheet.height - 390);
    const flasher = new TextureFlasher(this, submit, [plain, down, lit], BLINK);
    await ask(step, { say: table.selectHereWhenFinish, lit: [flasher] }, (asking) => {
      void area.setScrollTop(0);
      return asking.pressed([submit], whileHeld(submit, down));
    });
  }

  /** The article, with one question after the other beside it. */
  private async createArticle(step: Step) {
    const { pageTitle, website, article } = this.data;
    const { passages, questions } = article;
    this.addPaper();
    this.addHeader(pageTitle, website);
    const sheet = this.addSheet(ARTICLE.width, 0xfafafa);
    // The written text of a passage is replaced by its object on the stage, while its sound is
    // kept. read needs both, to light a passage and to scroll to it.
    const texts = passages.map((passage) => ({ ...passage, text: this.addPassage(passage, sheet) }));
    this.fill(sheet, ARTICLE.width, 0xfafafa);
    // A lone question has no row of points, so the article gets 20 more in height.
    const isAlone = questions.length === 1;
    const height = isAlone ? 385 : 365;
    const area = scrollArea(step, sheet, {
      ...ARTICLE,
      height,
      colour: 0xfafafa,
      bar: { x: 378, y: 0, height, padding: 20 },
      arrows: { x: 403, up: 200, down: isAlone ? 553 : 533 },
    });
    const points = isAlone ? undefined : new Points(this, questions.length, 'red', { width: 220.5 });
    const read = (reading: Step) => this.read(reading, area, texts);

    let praise: Promise<unknown> | undefined;
    for (const [index, question] of questions.entries()) {
      const mark = (misses: number, right: boolean) => {
        // When options are ticked, a right answer is passed on, but a wrong one only while misses
        // is 0. When they are sorted, every answer is passed on.
        if (question.dragSort) points?.mark(index, misses, right, 'paint');
        else if (right || !misses) points?.mark(index, misses, right);
      };
      const asked = (turn: Step) => this.createQuestion(turn, question, index, { mark, read });
      // What is made in step.run goes when it ends, which clears the column for the next question.
      // A lone question with one answer runs on the page itself, so it stays in sight until the
      // child leaves.
      const stays = isAlone && !question.dragSort && !question.chooseMany;
      const last = await (stays ? asked(step) : step.run(asked));
      // leave says table.letsGo as well, so after the last question it would be heard twice.
      const isSaidAgain = last === table.letsGo && index === questions.length - 1;
      // Not awaited here: the next question can appear while the praise is heard. It is awaited
      // after the loop, before leave speaks.
      if (last && !isSaidAgain) praise = step.say(last);
    }
    await praise;
    if (!isAlone || this.data.article.questions[0].dragSort) this.createSprite(COLUMN, 215, table.right);
    await leave(step, { say: table.letsGo, told: 'meanwhile', flash: 'always' });
  }

  /** Gives what is said on the way to the next question. */
  private async createQuestion(
    step: Step,
    question: Question,
    index: number,
    rest: Pick<QuestionPage, 'mark' | 'read'>,
  ) {
    const { needIntro } = this.data;
    const { questionHead, questionHeadBold = [], sizeTitle, sound, dragSort, chooseMany } = question;
    // Moves down with what is written. A head of two lines takes it from 200 to 245, and a bold
    // question of one line with a single answer then takes it to 268.
    let y = 200;
    const small = { fontSize: '14px', fill: '#000000', lineHeight: 15 };
    if (questionHead) {
      const { words } = write(step, questionHead, { x: COLUMN, y }, small);
      // A number beyond the last word is passed over.
      for (const place of questionHeadBold) if (words[place]) words[place].fontWeight = '900';
      y += linesOf(questionHead) * 15 + 15;
    }
    const style = sizeTitle
      ? small
      : { fontSize: '15px', fontWeight: 'bold', fill: '#000000', lineHeight: 18 };
    write(step, question.question, { x: COLUMN, y }, style);
    y += linesOf(question.question) * style.lineHeight + (sizeTitle ? 8 : chooseMany ? 9 : 5);

    // The sound of the first question is said by itself, that of later ones on request. Without an
    // intro or a sound the general prompt is used.
    const opening =
      needIntro && sound ? ({ say: sound, told: index ? 'onRequest' : 'meanwhile' } as const) : readAndAnswer;
    const page: QuestionPage = { lesson: this.data, question, y, opening, ...rest };
    if (!index) {
      pauseOnly(step);
      await step.say(needIntro ? table.letsSee : table.letsSeeLearn);
    }
    // Tested first, so a question with both dragSort and chooseMany is sorted. This is also the
    // one kind that gives something to say on the way.
    if (dragSort) return sortOptions(step, page);
    await (chooseMany ? chooseTwo : chooseOne)(step, page);
    return undefined;
  }

  /** Reads the article aloud; meanwhile the child can't move it. */
  private async read(step: Step, area: NewsScroll, passages: { text: Text; sound?: string }[]) {
    pauseOnly(step);
    area.yesOrNo = false;
    const unlock = () => void (area.yesOrNo = true);
    // Also frees the article when the step ends before the reading does.
    step.atEnd(unlock);
    void area.setScrollTop(0);
    for (const { text, sound } of passages) {
      if (!sound) continue;
      await step.say(sound, { lit: [otherLook(text, { fill: LIT })] });
      // Comes after the sound: the passage just heard moves to the top, and the next one follows
      // below it.
      void area.setScrollTop(text.y);
    }
    // Needed besides atEnd, because the caller's step goes on after the reading, for instance with
    // table.tryAgain.
    unlock();
  }

  private addPaper() {
    this.add.graphics().beginFill(0xffffff).drawRect(0, 0, this.width, this.height);
  }

  private addHeader(title: string, address: string) {
    this.createSprite(0, 0, table.newsHeader);
    this.add.text(90, 6, title, { ...STYLE, fontSize: '12px', fontWeight: 'bold' });
    this.add.text(165, 32, address, { ...STYLE, fontSize: '16px' });
  }

  private addPassage(passage: Passage, into: DisplayObject): Text {
    const { x, y, text, fontSize = '18px', fontWeight = 'normal', lineSpacing = 0 } = passage;
    return this.add.text(x, y, text, { ...STYLE, fontSize, fontWeight, lineSpacing }, into);
  }

  private addNews({ x, y, image, scale, text, align }: News, into: DisplayObject): DisplayObject {
    const picture = this.add.sprite(x, y, image, undefined, into);
    // Scaled before the caption is placed, which uses the final height. A picture 200 high gets a
    // scale of 0.4.
    picture.scale.set(scale ?? 80 / picture.height);
    const style = { ...STYLE, fontSize: '12px', lineSpacing: -5 };
    const caption = this.add.text(x, y + picture.height + 3, text, style, into);
    // A picture 120 wide and a caption 80 wide give a shift of 20; a wider caption moves left
    // instead.
    if (!align) caption.x += (picture.width - caption.width) / 2;
    return picture;
  }

  /** Begins at its upper edge, whatever is put on it. */
  private addSheet(width: number, colour: number): Graphics {
    // The strip is 1 high and just fixes the upper edge; the height grows with the contents.
    return this.add.graphics().beginFill(colour).drawRect(0, 0, width, 1);
  }

  /** Puts its colour behind all that stands on it. */
  private fill(sheet: Graphics, width: number, colour: number) {
    // Read before the background is added, so everything has to be on the sheet by this call.
    const { height } = sheet;
    this.add.graphics(0, 0, sheet).beginFill(colour).drawRect(0, 0, width, height).sendToBack();
  }
}

/** The beginning of a headline, as on the tab of a browser. */
const handleEllipsisText = (text: string) => `${text.replaceAll('\n', ' ').slice(0, 25)}...`;
