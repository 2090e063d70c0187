/*
 * Plays a lesson in which the child drags cards with reasons onto the legs of a table whose top is
 * the point. After two films each question gets a page: the legs, the top and the cards are set
 * out, the right cards are dragged one by one, and the texts merge into one paragraph. The methods
 * of a page share one array of free legs, which shrinks with every right drop and ends the search
 * when it is empty. A card remembers the number of its leg, which later decides where its text
 * flies from and which cards are cleared away.
 */
import type { Sprite, Text, TextStyle } from '#stage';
import {
  Activity,
  ask,
  dropped,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  shuffled,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import table from './static-resource';

interface Option {
  word: string;
  /** Tells the option from the others. */
  sound: string;
}

interface Question {
  /** The point. */
  question: string;
  sound: string;
  tipSound?: { sound: string };
  /** Up to six. In the first question the first one serves as an example. */
  options: Option[];
  /** The sounds of the four reasons. */
  rightAnswer: string[];
  /** The point with its reasons. */
  setences: string;
  fontSize?: string;
}

interface Lesson {
  questions: Question[];
}

/**
 * The text is drawn into the sprite, so it travels with the card, and its own position counts from
 * the card's corner.
 */
interface Card extends Option {
  sprite: Sprite;
  text: Text;
  isRight: boolean;
  /** The number of its leg, once it has one. */
  leg?: number;
}

interface Leg {
  sprite: Sprite;
  place: (typeof table.desklegs)[number];
}

const BLACK = '#000000';
const BLUE = '#483D8B';
const GREY = '#7F7F7F';
/**
 * How solid a free leg looks; a leg becomes fully solid while a right card is over it and once it
 * is taken.
 */
const HALF = 0.5;
const BLINK = { duration: 300 };

/** A point stands on its reasons like a table on its legs: the child finds the legs. */
export default class PointsAndReasons extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Refuses lessons that could not be finished or drawn. The example card of the first question
   * must be right, each question needs at least as many right cards as there are legs (four), and
   * no more cards than there are places (six).
   */
  protected override canPlay() {
    const { questions } = this.data;
    const { desklegs, optionsPostion } = table;
    return (
      questions.length > 0 &&
      questions[0].rightAnswer.includes(questions[0].options[0]?.sound) &&
      questions.every(({ options, rightAnswer }) => {
        // Right cards are counted among the options by their sounds; an entry of rightAnswer that
        // matches no card does not help.
        const right = options.filter(({ sound }) => rightAnswer.includes(sound));
        return right.length >= desklegs.length && options.length <= optionsPostion.length;
      })
    );
  }

  protected async play(step: Step) {
    const { questions } = this.data;
    this.createSprite(0, 0, table.panelImg);
    await film(step, table.titleVideo.video);
    await film(step, table.explainVideo.video);
    // All questions but the last get a run of their own; the last page is played on the activity's
    // own step, the one the farewell uses too.
    for (const [index, question] of questions.slice(0, -1).entries())
      await step.run((turn) => this.createPage(turn, question, !index));
    // With one question the loop above runs zero times, so this page has to be the first one as
    // well and show the example.
    await this.createPage(step, questions[questions.length - 1], questions.length === 1);
    this.createSprite(606, 330, table.praise);
    await leave(step, {
      say: table.letsGo,
      told: 'meanwhile',
      flash: 'heard',
      remind: { times: 2, lit: true },
    });
  }

  private async createPage(step: Step, question: Question, isFirst: boolean) {
    pauseOnly(step);
    // A new array is made for each page. Legs are cut out of it as they are taken, while
    // table.desklegs stays whole for the next page and for numbering.
    const legs = table.desklegs.map((place): Leg => ({
      place,
      sprite: step.sprite(place.x, place.y, place, { alpha: HALF }),
    }));
    step.sprite(133.5, 10, table.desktop);
    if (isFirst) await step.say(table.introduceSound);
    const point = this.createBoundText(step, question.question, [180, 35, 470, 60], {
      fontSize: '18pt',
      lineSpacing: -5,
      align: isFirst ? 'left' : 'center',
      boundsAlignH: 'center',
      boundsAlignV: 'middle',
    });
    if (isFirst) await step.say(table.whatReason);
    // The cards keep the order of the options, only their places are shuffled, so cards[0] is the
    // example in the first question.
    const cards = this.createAnswerOptions(step, question, isFirst);
    if (isFirst) await this.introduce(step, question, cards[0], legs, point);
    await this.findReasons(step, question, cards, legs, isFirst);
    await this.createSentence(step, question, cards, point);
  }

  private createBoundText(
    step: Step,
    text: string,
    [x, y, width, height]: [number, number, number, number],
    style: TextStyle,
    into?: Sprite,
  ): Text {
    // The given style is spread last, so a caller can override the font, colour or weight set
    // here.
    const whole = { font: Constant.DEFAULT_FONT, fill: BLACK, fontWeight: '600', ...style };
    return step.own(this.add.text(x, y, text, whole, into)).setTextBounds(0, 0, width, height);
  }

  private createAnswerOptions(step: Step, { options, rightAnswer }: Question, isFirst: boolean): Card[] {
    const [first, ...others] = table.optionsPostion;
    // In the first question the example card gets the first place, upper left at 35, 303, and the
    // others are shuffled over the rest; later all the places are shuffled.
    const slots = isFirst ? [first, ...shuffled(others)] : shuffled(table.optionsPostion);
    return options.map((option, i) => {
      const sprite = step.sprite(slots[i].x, slots[i].y, table.optionsBox);
      sprite.name = option.word;
      const style = { fontSize: '14pt', lineSpacing: -7 };
      const text = this.createBoundText(step, option.word, [25, 22, 170, 90], style, sprite);
      // A card is right when its sound is in rightAnswer; its word is not compared, so two options
      // must not share a sound unless both are right or both are wrong.
      return { ...option, sprite, text, isRight: rightAnswer.includes(option.sound) };
    });
  }

  /** The first card is explained, and the child brings it to a leg. */
  private async introduce(step: Step, { sound, tipSound }: Question, card: Card, legs: Leg[], point: Text) {
    await step.say(tipSound);
    await step.say(table.butFirst);
    const flasher = new TextColorFlasher(this, card.text, [BLACK, BLUE], BLINK);
    await step.say([table.firstSentence, table.isThis, table.whyis, sound, card.sound, table.well], {
      lit: [otherLook(card.text, { fill: BLUE })],
    });
    const lit = legs.map(
      ({ sprite }) => new ObjectPropertyFlasher(this, sprite, 'alpha', [HALF, 0, 1], BLINK),
    );
    // Only the example card can be dragged. Since canPlay has made sure that it is right, there is
    // no wrong case to handle, and the way back that drag returns is not needed.
    const { leg } = await ask(
      step,
      { say: table.tipDrag, lit, told: 'meanwhile', remind: { lit: true, idle: true } },
      (asking) => {
        asking.light(flasher);
        // While the child is being asked, a press on the point reads it aloud again.
        asking.whenPressed([point], (_, press) => press.say(sound));
        return this.drag(asking, [card], legs);
      },
    );
    // Takes the used leg out of the shared array, so findReasons starts with three legs.
    await this.legsAnimation(step, card, leg, legs);
    await step.say(table.selectNext.sounds);
  }

  /** Over when every leg has its reason. */
  private async findReasons(step: Step, question: Question, cards: Card[], legs: Leg[], isFirst: boolean) {
    // The example card already stands on its leg, so the first question leaves it out here.
    const open = new Set(isFirst ? cards.slice(1) : cards);
    const [, another] = table.selectNext.sounds;
    /** Of the first question, from the second drop on. */
    const drops: boolean[] = [];
    let reminder = isFirst ? another : table.findGoodReason.sound;
    while (legs.length) {
      const { card, leg, back } = await ask(
        step,
        { say: reminder, told: 'onRequest', remind: { times: 2, idle: true } },
        (asking) => this.drag(asking, [...open], legs),
      );
      // A card gets one try, right or wrong. The set still cannot run out before the legs do:
      // canPlay demands four right cards, and only right ones use up a leg.
      open.delete(card);
      drops.push(card.isRight);
      if (card.isRight) {
        await this.legsAnimation(step, card, leg, legs);
        reminder = table.findGoodReason.sound;
        continue;
      }
      await back(step);
      card.text.fill = GREY;
      await step.say(table.incorrect);
      if (isFirst) {
        // The present miss is already in drops, so a count of 1 means that this is the first one.
        const isFirstMiss = drops.filter((isRight) => !isRight).length === 1;
        const end = isFirstMiss ? table.tryAnother : table.isNotRight;
        await step.say([table.waitMoment, question.sound, card.sound, end]);
      } else {
        await step.say(table.isNotRight);
      }
      // In the first question, drops of wrong, or wrong and wrong, keep the reminder "Drag another
      // good reason to a leg."; right and then wrong changes it to "Which card tells why?".
      const isNew = isFirst && !drops.slice(0, 2).includes(true);
      reminder = isNew ? another : table.findGoodReason.sound;
    }
    await step.say(isFirst ? [table.goodJob, table.putTogether] : table.goodJob);
  }

  /** A card is dropped on a free leg; all others go home. */
  private async drag(asking: Step, cards: Card[], legs: Leg[]) {
    // The callback for hovering is told the leg but not the card, so the card is kept from the
    // moment it is taken.
    let held: Card | undefined;
    const { item, target, back } = await dropped(asking, {
      items: cards,
      targets: legs,
      hits: 'bounds',
      hold: 'grasped',
      home: 200,
      taken: (card, drag) => {
        held = card;
        drag.light(otherLook(card.text, { fill: BLUE }));
      },
      over: (leg) => {
        // A leg lights up under a right card only; under a wrong one it stays half transparent,
        // which already gives the child a hint.
        for (const other of legs) other.sprite.alpha = other === leg && held?.isRight ? 1 : HALF;
      },
    });
    return { card: item, leg: target, back };
  }

  /** The leg comes under the table, and its reason below it. */
  private async legsAnimation(step: Step, card: Card, leg: Leg, legs: Leg[]) {
    const { sprite, text } = card;
    // The number comes from the full table and not from the shrinking array: once leg 0 is gone,
    // leg 2 is second among the free ones but must still be number 2.
    const index = table.desklegs.indexOf(leg.place);
    const { transformX: x, transformY: y, angle, scale } = leg.place;
    pauseOnly(step);
    // Changes the caller's array, and that is what brings the loop in findReasons to its end.
    legs.splice(legs.indexOf(leg), 1);
    leg.sprite.alpha = 1;
    card.leg = index;
    // The cards line up from left to right at -8, 188, 384 and 580; they are 194 wide, which
    // leaves 2 between neighbours. The card's move is the shortest, so waiting for the leg below
    // is enough.
    void step.move(sprite, { x: 196 * index - 8, y: 173 }, 200);
    void step.move(leg.sprite.scale, { x: scale, y: scale }, 500);
    await step.move(leg.sprite, { x, y, angle }, 500);
    text.fill = BLUE;
    await step.say(table.correct);
  }

  /** Point and reasons fly together onto a board. */
  private async createSentence(step: Step, question: Question, cards: Card[], point: Text) {
    // The board starts at y 585, at the lower edge of the 800 by 600 background. Scaled, the 760
    // by 235 panel is about 395 by 308, so after rising to 281 it ends near 589.
    const board = step.sprite(204, 585, table.answerBoard);
    board.scale.set(0.52, 1.31);
    for (const { sprite, text, leg } of cards) {
      // Without a leg are the wrong cards and any right ones that were left over when the legs ran
      // out.
      if (leg === undefined) {
        sprite.destroy();
        continue;
      }
      sprite.bringToTop();
      // Counted from the card's corner, so the steps nearly cancel the spread of the cards: leg 0
      // ends at -8 + 400 = 392 and leg 3 at 580 - 140 = 440, all of them over the board.
      void step.move(text, { x: 400 - 180 * leg, y: 120 + 10 * leg }, 600);
    }
    void step.move(point.bringToTop(), { y: point.y + 281 }, 600);
    await step.move(board, { y: 281 }, 600);
    // The single texts have met on the board and give way to one paragraph with the same content,
    // set inside the board's edges.
    point.destroy();
    for (const { text } of cards) text.destroy();
    this.createBoundText(step, question.setences, [230, 330, 340, 240], {
      fontSize: question.fontSize ?? '18pt',
      lineSpacing: -5,
    });
    await step.wait(10_000);
    const isLast = question === this.data.questions.at(-1);
    await step.say(isLast ? table.ends : table.endSentence);
    // The panels of the used cards have stood empty under the table until now; only their texts
    // were removed above.
    for (const { sprite } of cards) sprite.destroy();
  }
}
