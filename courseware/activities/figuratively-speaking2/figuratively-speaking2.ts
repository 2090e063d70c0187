/*
 * Runs a two-question activity: the child first finds the simile in a short text, then picks its
 * meaning from a list. play films the opening, puts up the background and one check button, and
 * runs findSentence and findMeaning in turn with that same button. Both speak first and then leave
 * the asking to chooseRight, which is given the options, how each looks in each state and what to
 * say after a first and a second miss. The number of misses it returns decides whether praise
 * follows.
 */
import type { Text } from '#stage';
import {
  Activity,
  chooseRight,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  piecesAt,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table from './static-resource';

interface Lesson {
  playVideo: { splashScreen: { video: string }; end: { video: string } };
  /** The colours of texts: usual, lit, out. */
  fontFamily: { blackFont: string; redFont: string; gragFont: string };
  playSound: {
    /** One for each sentence. */
    everySound: { sound: string }[];
    simileMean: { sound: string };
    /** "Then …": asks for the meaning. */
    then: { sound: string };
    /** The right meaning. */
    kindAandPeaceful: { sound: string };
  };
  pages: {
    sentence: string[];
    /** The pieces of each sentence, by number. */
    sentenceIndex: number[][];
    sentenceRightIndex: number;
    /** Which pieces of the right sentence are the figure of speech. */
    singleChangeColor: number[];
    subTitle: string;
    title: string;
    optionText: string[];
    optionRightIndex: number;
  };
}

const { pages: images, position, playSound: sounds } = table;
const FONT = { font: Constant.DEFAULT_FONT, fontWeight: '550', fill: '#000' };
/** Where a text ends beside the check button. */
const EDGE = 620;

/** Which sentence of a text holds a simile, and what does it mean? */
export default class FigurativelySpeaking2 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    // Refuses a lesson whose questions could not be answered: the right sentence needs at least
    // one piece to press, and the right option needs a text and one of the four places. A missing
    // entry in sentenceIndex gives undefined > 0, which is false. findMeaning relies on this, as
    // it takes right without checking that there is one.
    const { sentence, sentenceIndex, sentenceRightIndex, optionText, optionRightIndex } = this.data.pages;
    const isShown = optionRightIndex < position.optionText.length;
    const hasSentence = sentence.length > 0 && sentenceIndex[sentenceRightIndex]?.length > 0;
    return hasSentence && Boolean(optionText[optionRightIndex]) && isShown;
  }

  protected async play(step: Step) {
    const { splashScreen, end } = this.data.playVideo;
    await film(step, splashScreen.video);
    this.createSprite(0, 0, images.background);
    this.createSprite(0, 0, images.scroll);
    const { x, y } = position.checkButton;
    // Made on the activity and not in a step's run, so the button outlasts findSentence and serves
    // findMeaning too.
    const check = this.createSprite(x, y, images.checkButton, { anchor: 0.5 });
    await step.run((text) => this.findSentence(text, check));
    await step.run((options) => this.findMeaning(options, check));
    await film(step, end.video);
    this.createSprite(0, 0, images.praise);
    await leave(step, { say: sounds.letsGo, flash: 'always', remind: { times: 3 } });
  }

  private async findSentence(step: Step, check: SpriteNew) {
    const { pages, fontFamily, playSound } = this.data;
    const { blackFont, redFont, gragFont } = fontFamily;
    const { openWhite1, openWhite2, selectPasage, clickSFX, gegege, yes, thatIsSimilar } = sounds;
    pauseOnly(step);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 42, fontWeight: 'bold', fill: blackFont };
    // The sentences carry their own line breaks, hence the join with nothing between. Pieces are
    // numbered through the whole text, so sentenceIndex can cut it back into sentences.
    const { words } = write(step, pages.sentence.join(''), position.sentence, style);
    const sentences = pages.sentenceIndex.map((numbers) => piecesAt(words, numbers));
    const all = sentences.flat();
    const right = sentences[pages.sentenceRightIndex];
    const shown = otherLook(right, { fill: redFont });

    await step.say([openWhite1, openWhite2]);
    for (const [k, sound] of playSound.everySound.entries())
      await step.say(sound, { lit: [otherLook(sentences[k] ?? [], { fill: redFont })] });
    await step.say(selectPasage, { lit: [otherLook(all, { fill: redFont })] });

    const misses = await chooseRight(step, {
      options: sentences,
      right,
      look: (sentence, state) => paint(sentence, { plain: blackFont, chosen: redFont, out: gragFont }[state]),
      heard: (_, pick) => pick.say(clickSFX),
      confirm: check,
      looks: [images.checkButton, images.checkButton_hi],
      ask: (missed) => ({
        say: missed > 1 ? sounds.selectHear : selectPasage,
        told: 'onRequest',
        remind: { times: 3 },
      }),
      wrong: [
        (_, judged) =>
          judged.say([sounds.incorrectSFX2, sounds.remember, sounds.rememberAfter, sounds.tryAgain]),
        (_, judged) => {
          // Takes away the colours left by earlier picks, so that only the simile stands out when
          // selectHear lights it.
          paint(all, blackFont);
          const lit = [{ with: sounds.selectHear }, shown];
          return judged.say([sounds.incorrectSFX2, sounds.ebs, sounds.selectHear], { lit });
        },
      ],
      shown,
      atOnce: true,
    });
    // After two misses the child was shown the answer, so the praise is left out.
    if (misses > 1) return;
    paint(all, blackFont);
    // Not awaited, so the figure of speech changes colour half a second into the praise. These
    // numbers start again at 0 within the right sentence: in the sample 4 to 9 pick "like a monkey
    // in a tree" out of "At breakfast he is like a monkey in a tree."
    void step.wait(500).then(() => paint(piecesAt(right, pages.singleChangeColor), redFont));
    await step.say([gegege, yes, thatIsSimilar]);
  }

  private async findMeaning(step: Step, check: SpriteNew) {
    const { pages, fontFamily, playSound } = this.data;
    const { blackFont, redFont, gragFont } = fontFamily;
    const { clickSFX, gegege, incorrectSFX2, sheLook, mean } = sounds;
    pauseOnly(step);
    // Texts are fitted to the space up to EDGE: an option at x = 110 gets 510.
    const print = (text: string, { x, y }: { x: number; y: number }, fontSize: number): Text =>
      fit(step.own(this.add.text(x, y, text, { ...FONT, fontSize })), EDGE - x);
    const subTitle = print(pages.subTitle, position.subTitle, 25);
    print(pages.title, position.title, 40);
    const options = position.optionText.flatMap((place, k) => {
      const text = pages.optionText[k];
      // k stays the place's number even when an earlier text is missing, so isRight still marks
      // the right option.
      if (!text) return [];
      const bullet = step.sprite(place.x - 30, place.y, images.blackPoint_hi, { anchor: 0.5 });
      const sprite = print(text, place, 28);
      sprite.anchor.set(0, 0.5);
      return { sprite, bullet, isRight: k === pages.optionRightIndex };
    });
    const [right] = options.filter(({ isRight }) => isRight);
    const look = ({ sprite, bullet }: typeof right, state: 'plain' | 'chosen' | 'out') => {
      sprite.fill = { plain: blackFont, chosen: redFont, out: gragFont }[state];
      bullet.miravoFilters = state === 'out' ? [this.FiltersObject.grayFilter] : undefined;
      // An option that is out keeps its last bullet picture and is only greyed; the other states
      // clear the filter and choose the picture.
      if (state === 'out') return;
      bullet.loadTexture((state === 'chosen' ? images.bulletPoint_hi : images.blackPoint_hi).image);
    };

    await step.say(playSound.simileMean, { lit: [otherLook(subTitle, { fill: redFont })] });
    await step.say(playSound.then);
    for (const option of options) look(option, 'chosen');
    await step.wait(500);
    for (const option of options) look(option, 'plain');

    // stop does nothing, so the right answer keeps its colour after the words end, ready to be
    // tapped.
    const shown = { start: () => look(right, 'chosen'), stop: () => {} };
    const meaning = [sheLook, mean, playSound.kindAandPeaceful];
    const misses = await chooseRight(step, {
      options,
      right,
      look,
      heard: (_, pick) => pick.say(clickSFX),
      confirm: check,
      looks: [images.checkButton, images.checkButton_hi],
      ask: (missed) => ({
        say: missed > 1 ? sounds.choiceThisOne : playSound.then,
        told: 'onRequest',
        remind: { times: 3 },
      }),
      wrong: [
        (_, judged) =>
          judged.say([
            incorrectSFX2,
            sounds.ebs,
            sounds.remember,
            sounds.complainDog,
            sounds.thinkaboutLan,
            sounds.makeAmitor,
          ]),
        (_, judged) =>
          judged.say([incorrectSFX2, sounds.actually, ...meaning, sounds.choiceThisOne], {
            lit: [{ with: sounds.choiceThisOne }, shown],
          }),
      ],
      shown,
      atOnce: true,
    });
    // After two misses the meaning was already said along with the answer, so it is not repeated.
    if (misses < 2) await step.say([gegege, sounds.right, ...meaning]);
  }
}
