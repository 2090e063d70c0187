import { type Light, otherLook, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';

interface Picture {
  image: string;
}
interface Prop extends Picture {
  x: number;
  y: number;
}
interface Line {
  text: string;
  sound: string;
}

export interface Lesson {
  bg: Picture;
  props?: Prop | Prop[];
  asker: Picture;
  responder: Picture;
  /** How the child may look; with them it is the one who answers. */
  respondRoles?: Picture[];
  /** The same when it asks. */
  askerRoles?: Picture[];
  question: Line;
  answer: Line;
}

const CORNER = 16;
const LEFT = { balloon: 44, figure: 150, roles: 160, done: 250 };
const RIGHT = { balloon: 421, figure: 600, roles: 660, done: 675 };
const TAIL = 35;
const BLACK = '#000';

/** A comic of one picture: the asker stands on the left, the responder on the right. One of them is the child. */
export class Comic {
  readonly isResponder: boolean;
  /** What the other one says, and what the child is to say. */
  readonly heard: Line;
  readonly said: Line;
  readonly outline: SpriteNew;
  readonly roles: readonly SpriteNew[];
  readonly doneButton: SpriteNew;
  /** Stands where the child's line will be. */
  readonly questionMark: SpriteNew;
  readonly existBubble: SpriteNew;
  readonly #game: Courseware;
  readonly #futureBubble: SpriteNew;
  readonly #futureText;

  /** Where takes are scored, things stand behind the people, counted from the corner of the picture. */
  constructor(game: Courseware, lesson: Lesson, isScored = false) {
    const { respondRoles, askerRoles = [], question, answer, asker, responder } = lesson;
    this.#game = game;
    this.isResponder = !!respondRoles?.length;
    const roles = respondRoles?.length ? respondRoles : askerRoles;
    const [own, other] = this.isResponder ? [RIGHT, LEFT] : [LEFT, RIGHT];
    [this.heard, this.said] = this.isResponder ? [question, answer] : [answer, question];

    game.createSprite(CORNER, CORNER, lesson.bg);
    const addProps = (corner: number) => {
      for (const { x, y, image } of [lesson.props ?? []].flat())
        game.createSprite(corner + x, corner + y, image, { anchor: 0.5 });
    };
    const stand = (x: number, y: number, look: Picture, isMirrored = false) => {
      const sprite = game.createSprite(x, y, look, { anchor: 0.5 });
      if (isMirrored) sprite.scale.x *= -1;
      return sprite;
    };
    if (isScored) addProps(CORNER);
    const turns = isScored && !this.isResponder; // to the child
    stand(CORNER + other.figure, CORNER + 400, this.isResponder ? asker : responder, turns);
    this.outline = stand(CORNER + own.figure, CORNER + 380, table.character_outline);
    if (!isScored) addProps(0);
    this.roles = roles.map((look) => stand(own.roles, 400, look, this.isResponder));
    this.showRole(-1);

    this.existBubble = this.#addBubble(other.balloon);
    this.#write(this.existBubble, this.heard.text);
    this.#futureBubble = this.#addBubble(own.balloon);
    this.#futureText = this.#write(this.#futureBubble, this.said.text);
    this.questionMark = this.addOwnBubble(table.question_bubble);
    this.showLine(false);
    this.doneButton = game.createSprite(own.done, 430, table.comic_done_button);
    this.doneButton.visible = isScored;
  }

  /** One more balloon where the child's line will stand. */
  addOwnBubble(look: Picture = table.dialog_bubble): SpriteNew {
    return this.#addBubble(this.#futureBubble.x, look);
  }

  showRole(index: number): void {
    for (const [i, role] of this.roles.entries()) role.visible = i === index;
  }

  /** The child's balloon, with or without what it says. */
  showLine(bubble: boolean, text = bubble, fill = BLACK): void {
    this.#futureBubble.visible = bubble;
    this.#futureText.visible = text;
    this.#futureText.fill = fill;
  }

  /** The same once the comic was heard. */
  showSaid(): void {
    this.showLine(true, true, 'orange');
  }

  /** The balloon of one who is heard. */
  get otherTalks(): Light {
    return otherLook(this.existBubble, table.dialog_bubble_hi);
  }
  get childTalks(): Light {
    return otherLook(this.#futureBubble, table.dialog_bubble_hi);
  }
  get wonders(): Light {
    return otherLook(this.questionMark, table.question_bubble_hi);
  }

  /** Opens the other one's balloon: pressed, it says its line again. */
  openHeard(step: Step): void {
    step.whenPressed([this.existBubble], (_, press) => press.say(this.heard), {
      held: (_, press) => press.light(this.otherTalks),
    });
  }

  #addBubble(x: number, look: Picture = table.dialog_bubble): SpriteNew {
    return this.#game.createSprite(x, 47, look);
  }

  #write({ x, y, width, height }: SpriteNew, text: string) {
    const style = {
      font: `bold 26px ${Constant.DEFAULT_FONT}`,
      fill: BLACK,
      align: 'center',
      wordWrap: true,
      wordWrapWidth: width - 30,
      boundsAlignH: 'center',
      boundsAlignV: 'middle',
    } as const;
    return this.#game.add.text(0, 0, text, style).setTextBounds(x, y, width, height - TAIL);
  }
}
