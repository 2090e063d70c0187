/*
 * Lets the child choose a monster or a robot and build it from four parts. For each part the child
 * first finds the lesson's letter among five, then drags a piece to its place; the letter is
 * marked, the piece isn't. Both choices run in a step of their own, while the finished pieces and
 * the faint outline last through the whole build. Places in the table are fractions of the 800 by
 * 600 stage.
 */
import type { Point, Sprite } from '#stage';
import {
  Activity,
  ask,
  dropped,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table, { type Figure } from './static-resource';

interface Lesson {
  /** A capital or a small one. */
  letter: string;
}

const PARTS = 4;
/**
 * Index of the arms among the parts, which go from the legs up: legs 0, body 1, arms 2, head 3.
 */
const ARMS = 2;
/** Letters and pieces fall onto the stage in so many milliseconds. */
const DROP = 800;
/** A piece that is let go this near to its place goes there. */
const NEAR = 100;
/** A letter takes presses around it, too. */
const REACH = 45;
const GOLD = { fill: '#dc9d16' };
const GRAY = '#81847b';
/** One dark tone, whatever the colour of the piece. */
const SHADOW = { x: 0.1, y: 0.16, z: 0.28 };
const ANY_COLOUR = 3;

/**
 * Gives the table of sounds with the same case as the letter. A letter found in neither gets the
 * small ones, so canPlay has to look it up once more.
 */
const lettersLike = (letter: string): Record<string, string> => {
  const { uppercase, lowercase } = table.letterSounds;
  return Object.hasOwn(uppercase, letter) ? uppercase : lowercase;
};

/** For each part of a monster or a robot, the child finds the letter of the lesson among five. */
export default class BuildAMonster extends Activity<Lesson> {
  /**
   * Pieces of both figures are loaded, since the child chooses only during play. Of the letters
   * one case is enough, as the wrong ones come from the same table.
   */
  static media = ({ letter }: Lesson): Media => ({
    sounds: [table.sounds, table.dragBodySounds, lettersLike(letter)],
    images: [
      table.images,
      [table.monster, table.robot].flatMap(({ wholeBody }) => wholeBody.flat().map(({ img }) => img)),
    ],
  });

  protected override canPlay() {
    return Object.hasOwn(lettersLike(this.data.letter), this.data.letter);
  }

  protected async play(step: Step) {
    const { letter } = this.data;
    const others = Object.keys(lettersLike(letter)).filter((other) => other !== letter);
    // Chosen once, so all parts and a second round use the same five letters; only their order
    // changes.
    const letters = [letter, ...shuffled(others).slice(0, 4)];
    // The loop has no end of its own. A replay brings the next round, and leaving ends the
    // activity; as the second round offers no replay, there are two at most.
    for (let hasPlayAgain = false; ; hasPlayAgain = true) {
      const isMonster = await step.screen((choosing) => this.chooseFigure(choosing));
      await step.screen((game) => this.build(game, isMonster, letters, hasPlayAgain));
    }
  }

  private async chooseFigure(step: Step): Promise<boolean> {
    // Done in each round, so a replay begins with an empty list of four answers.
    this.initQuestionList(PARTS);
    this.createSprite(0, 0, 'bg1');
    pauseOnly(step);
    await step.say('areYouReadyToBuild');
    const monster = this.createSprite(264, 270, 'monster1', { anchor: 0.5 });
    await step.say('youCanBuildAMonster');
    const robot = this.createSprite(536, 270, 'robotBtn1', { anchor: 0.5 });
    await step.say('orARobot');
    // The second look of each figure, used both while the request is spoken and while the figure
    // is held.
    const pressed = new Map([
      [monster, 'monster2'],
      [robot, 'robotBtn2'],
    ]);
    await step.say('clickOneYouWantToBuild', {
      lit: [...pressed].map(([figure, look]) => otherLook(figure, look)),
    });
    const chosen = await step.pressed([monster, robot], {
      on: 'over',
      held: (figure, press) => press.light(otherLook(figure, pressed.get(figure) ?? '')),
    });
    return chosen === monster;
  }

  private async build(step: Step, isMonster: boolean, letters: string[], hasPlayAgain: boolean) {
    this.createSprite(0, 0, isMonster ? 'bg2' : 'bg3');
    if (!isMonster) this.createSprite(0, 0, 'robotBorder');
    const figure = isMonster ? table.monster : table.robot;
    // What is still to be built can be faintly seen.
    const outline = figure.wholeBody.map(([{ img }], part) =>
      this.createShadow(step, this.placeOf(figure, part), img, 0.15),
    );
    // Holds the piece of part 1 when the arms come, as it takes the place of the legs from part 0.
    let body: Sprite | undefined;
    for (let part = 0; part < PARTS; part++) {
      await step.run((turn) => this.createLetterChoice(turn, figure, part, letters));
      const piece = await step.run((turn) => this.createBodyChoice(turn, figure, part));
      // The outline belongs to the whole build and not to the turn, so it has to be removed here
      // once the real piece is there.
      outline[part].destroy();
      if (part === ARMS)
        body?.bringToTop(); // it covers the shoulders
      else if (part < ARMS) body = piece;
    }

    const style = { font: 'bold 40px Century Gothic', fill: '#ffff00' };
    this.add.text(540, 280, this.data.letter, style).anchor.set(0.5);
    this.createSprite(20, 80, 'praise');
    await leave(step, {
      say: [hasPlayAgain ? 'click' : 'clickHereToPlayAgain', 'letsGo'],
      replay: !hasPlayAgain,
      remind: { times: 2 },
    });
  }

  private async createLetterChoice(step: Step, { letterPositions }: Figure, part: number, letters: string[]) {
    const { letter } = this.data;
    const order = shuffled(letters);
    // Cards start 600 above their places, out of sight, and fall by the same 600: one meant for y
    // 300 starts at -300.
    const cards = letterPositions.map(([x, y], i) =>
      this.createLetter(step, order[i], 800 * x, 600 * y - 600),
    );
    const right = cards[order.indexOf(letter)];
    // Not awaited here, so the request is heard while the letters fall. The answer waits for it,
    // and no letter can be pressed on its way.
    const falling = Promise.all(cards.map(({ sprite }) => step.move(sprite, { y: sprite.y + 600 }, DROP)));
    // The cards that can still be pressed. Each new try reads this set again, so the handlers
    // below change what is open by changing it.
    const left = new Set(cards);

    await question(step, {
      ask: (misses) => ({
        say: misses > 1 ? ['click', letter, 'clickHere'] : ['click', letter],
        told: 'meanwhile',
        lit: misses > 1 ? [{ with: 'clickHere' }, otherLook(right.face, GOLD)] : [],
        remind: { times: 2, say: ['click', letter] },
      }),
      answer: async (asking) => {
        await falling;
        return asking.pressed([...left]);
      },
      isRight: (card) => card === right,
      wrong: [
        (card, judged) => {
          left.delete(card);
          card.face.fill = GRAY;
          return judged.say(['thisIs', card.letter]);
        },
        (card, judged) => {
          // From the second miss on, the right card is the only one open, and the next request
          // lights it.
          for (const other of cards) if (other !== right) other.face.fill = GRAY;
          left.clear();
          left.add(right);
          return judged.say(['thisIs', card.letter]);
        },
      ],
      // Only the first try counts: a wrong first press marks the part as wrong, and a later right
      // one doesn't change that.
      mark: (misses, isRight) => {
        if (!misses) this.answerQuestion(part, isRight);
      },
    });
    right.face.fill = GOLD.fill;
    await step.wait(300);
  }

  /** A letter on its shadow. */
  private createLetter(step: Step, letter: string, x: number, y: number) {
    const font = 'bold 43px Century Gothic';
    const sprite = step.own(this.add.text(x, y, letter, { font, fill: '#414140' }));
    sprite.anchor.set(0.55);
    // Measured from the letter's own origin: a press 30 off both ways is about 42 away and counts,
    // one 35 off both ways is about 49 away and doesn't.
    sprite.hitArea = { contains: (left, top) => Math.hypot(left, top) < REACH };
    const face = this.add.text(-4, -6, letter, { font, fill: '#000000' });
    face.anchor.set(0.5);
    // As a child of the shadow, the face falls with it and is drawn over it, while its colour can
    // be changed alone.
    sprite.addChild(face);
    return { sprite, face, letter };
  }

  /** Gives the piece that the child put in its place. */
  private async createBodyChoice(step: Step, figure: Figure, part: number): Promise<Sprite> {
    const target = this.placeOf(figure, part);
    const instruction = table.dragBodySounds[part];
    // The order of the pieces is mixed, but the places are taken in turn, so a colour doesn't
    // always lie at the same spot.
    const pieces = shuffled(figure.wholeBody[part]).map(({ img, scale }, i) => {
      const [x, y] = figure.bodyPositions[part][i];
      const sprite = step.sprite(800 * x, 600 * y - 600, img, { anchor: 0.5 });
      // Waiting pieces are drawn smaller or larger by their scale: with scale 2 a piece lies there
      // at half size.
      sprite.scale.set(1 / scale);
      return { sprite, img, scale };
    });
    const falling = pieces.map(({ sprite }) => step.move(sprite, { y: sprite.y + 600 }, DROP));
    // Not awaited, so the child may drag as soon as the pieces have landed. The ask below
    // therefore gives the instruction only on request or as a reminder.
    void step.say(['yes', this.data.letter, instruction]);

    const { item } = await ask(
      step,
      { say: instruction, told: 'onRequest', remind: { times: 2, idle: true } },
      async (asking) => {
        await Promise.all(falling);
        return dropped(asking, {
          items: pieces,
          targets: [asking.own(this.add.graphics(target.x, target.y)).beginFill(0, 0).drawCircle(0, 0, NEAR)],
          // Each piece of this part is welcome, whatever its colour; the distance alone decides,
          // and exactly 100 still counts.
          hits: ({ sprite }) => Math.hypot(sprite.x - target.x, sprite.y - target.y) <= NEAR,
          home: 500,
          // While it is carried, the piece has its full size and lies above the others, and a
          // shadow shows its place. When the drag ends it shrinks back, ready for another try.
          taken: ({ sprite, img, scale }, drag) => {
            this.createShadow(drag, target, img);
            sprite.scale.set(1);
            sprite.bringToTop();
            drag.atEnd(() => sprite.scale.set(1 / scale));
          },
        });
      },
    );
    // A new sprite exactly on the target, made through the activity and not the turn, because it
    // must stay while the other parts are built.
    return this.createSprite(target.x, target.y, item.img, { anchor: 0.5 });
  }

  /**
   * Turns fractions of the stage into pixels: 0.7 and 0.73 give 560 and 438.
   */
  private placeOf({ skellPositions }: Figure, part: number): Point {
    const [x, y] = skellPositions[part];
    return { x: 800 * x, y: 600 * y };
  }

  /** Shows where a piece belongs. */
  private createShadow(step: Step, { x, y }: Point, img: string, alpha = 0.7): SpriteNew {
    // The step that is passed in owns the shadow: the build for an outline, the drag for the one
    // under a carried piece.
    const shadow = step.sprite(x, y, img, { anchor: 0.5, alpha });
    shadow.miravoFilters = [this.FiltersObject.toNewColorFilter(ANY_COLOUR, SHADOW, SHADOW)];
    return shadow;
  }
}
