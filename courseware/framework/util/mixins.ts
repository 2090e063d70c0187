/*
 * Gives an activity a column of page buttons and merges these helpers into the activity object
 * itself. preloadBtnImage has to run before initBtnGroups can make buttons, since it stores the
 * configuration and resets the state; initBtnGroups then opens the first page. A press runs
 * btnClickHandler, which redraws the looks, stops the sound of the page being left and has
 * showPage reveal a stored group or call the activity's initPage. Accessors join both objects, so
 * state such as curPageIdx exists once and reads the same from either side.
 */
import type { Group, Sprite, Text, TextStyle } from '#stage';
import type { Courseware } from '../core/Courseware';
import { Layout, type Place } from './layout';

type LookName = 'default' | 'pressed' | 'finished';

export interface ButtonConfig {
  /** `state` orders the looks: the highest is made first, and the others follow its size. */
  kinds: Record<LookName, { image: string; style: TextStyle; state: number }>;
  position: Place & { lineSpace: number };
}

/** An activity with pages; `initPage` builds one into a group. */
export interface PagedCourseware extends Courseware {
  data?: { pages?: { btnText?: string }[] };
  initPage?(index: number): unknown;
}

/** A column of numbered buttons that switch between the pages of an activity, and the layout helpers. */
export class Mixins extends Layout {
  /**
   * This narrows the type alone. A real field here could be initialised after the parent's
   * constructor and wipe out the game set there.
   */
  declare readonly game: PagedCourseware;
  btnConfig?: ButtonConfig;
  btnGroups: Group[] = [];
  itemFinished: Record<number, boolean> = {};
  btnGroupsEnable = true;
  curPageIdx = -1;
  /** Filled by the activity's `initPage`. */
  pageGroups: Record<number, Group> = {};

  preloadBtnImage(config: ButtonConfig): void {
    // Object.assign writes through accessors that lend may have put on this object, so the
    // activity sees the fresh state too.
    Object.assign(this, { btnConfig: config, btnGroups: [], itemFinished: {}, pageGroups: {} });
    this.btnGroupsEnable = true;
    this.curPageIdx = -1;
    // The look's name goes in as the key, the same one that addBtn hands to add.sprite.
    for (const [name, { image }] of Object.entries(config.kinds)) this.game.loadImage(name, image);
  }

  initBtnGroups(): void {
    const pages = this.game.data?.pages ?? [];
    if (pages.length === 1) {
      // A single page gets no buttons, so btnClickHandler doesn't run and the index is set here.
      this.curPageIdx = 0;
      this.showPage(0);
    }
    if (pages.length < 2 || !this.btnConfig) return;
    const { position } = this.btnConfig;
    let { y } = position;
    for (const [index, page] of pages.entries()) {
      const group = this.addBtnGroup(page, { ...position, y }, index);
      const reference = group.children[0];
      y = position.lineSpace + reference.y + reference.height;
    }
    this.btnClickHandler(this.btnGroups[0], 0);
  }

  addBtnGroup(page: { btnText?: string }, position: Place, index: number): Group {
    const group = this.game.add.group();
    const looks = Object.entries(this.btnConfig!.kinds) as [LookName, ButtonConfig['kinds'][LookName]][];
    // The look with the highest state becomes children[0], by which initBtnGroups spaces the
    // column and the label below is centred and shortened.
    for (const [name] of looks.toSorted(([, a], [, b]) => b.state - a.state)) {
      const button = group.add(this.addBtn(name, position));
      this.addEvent(button, 'onInputDown', () => this.btnClickHandler(group, index));
    }
    const [reference] = group.children;
    const centre = { x: reference.x + reference.width / 2, y: reference.y + reference.height / 2 };
    const label = page.btnText || `${index + 1}`.padStart(2, '0');
    const text = group.add(this.addText(label, centre, this.btnConfig!.kinds.default.style));
    this.ellipsisText(text, 0.85 * reference.width);
    this.btnGroups.push(group);
    return group;
  }

  addBtn(look: LookName, position: Place): Sprite {
    const button = this.game.add.sprite(0, 0, look);
    button.name = look;
    this.setPosition(button, position);
    return button;
  }

  addText(text: string, centre: { x: number; y: number }, style: TextStyle): Text {
    const label = this.game.add.text(0, 0, text, style);
    label.position.set(centre.x - label.width / 2, centre.y - label.height / 2 + 2);
    label.name = 'text';
    return label;
  }

  getText(group: Group): Text | undefined {
    return this.getChildByName(group, 'text') as Text | undefined;
  }

  getBtn(look: LookName, group: Group) {
    return this.getChildByName(group, look);
  }

  setBtnTextStyle(look: LookName, group: Group): void {
    this.getText(group)?.setStyle(this.btnConfig!.kinds[look].style);
  }

  btnClickHandler(group: Group, index: number): void {
    if (index === this.curPageIdx || !this.isBtnGroupEnable()) return;
    this.setBtnActive(group);
    if (this.curPageIdx !== -1) this.game.soundStopAll();
    // Set before showPage, so that an initPage which reads curPageIdx finds the page it is
    // building.
    this.curPageIdx = index;
    this.showPage(this.btnGroups.indexOf(group));
  }

  setBtnActive(group: Group): void {
    this.clearAllActiveBtn();
    this.#showLook(group, 'pressed');
  }

  clearAllActiveBtn(): void {
    for (const [index, group] of this.btnGroups.entries())
      this.#showLook(group, this.getFinishedState(index) ? 'finished' : 'default');
  }

  hideGroup(group: Group): void {
    for (const child of group.children) child.visible = false;
  }

  bringBtnTop(): void {
    for (const group of this.btnGroups) group.bringToTop();
  }

  setBtnGroupEnable(on: boolean): void {
    this.btnGroupsEnable = on;
  }
  isBtnGroupEnable(): boolean {
    return this.btnGroupsEnable;
  }
  setFinishedState(index: number, isFinished: boolean): void {
    // Nothing is redrawn here: the button takes on the finished look at the next
    // clearAllActiveBtn, for example when another page is opened.
    this.itemFinished[index] = isFinished;
  }
  getFinishedState(index: number): boolean {
    return Boolean(this.itemFinished[index]);
  }

  /** Shows a page again, or has the activity build it. */
  showPage(index: number): void {
    // All pages are hidden first, so that the old one doesn't stay under the new one. initPage has
    // to store its group in pageGroups, or the page is built again on the next visit.
    this.clearAllActivePage();
    if (this.pageGroups[index]) this.pageGroups[index].visible = true;
    else if (this.game.initPage) this.game.initPage(index);
    else throw new Error('initPage函数未设置');
  }

  hidePage(index: number): void {
    if (this.pageGroups[index]) this.pageGroups[index].visible = false;
  }

  clearAllActivePage(): void {
    for (const group of Object.values(this.pageGroups)) group.visible = false;
  }

  #showLook(group: Group, look: LookName): void {
    // This hides the label along with the looks, so the label has to be shown again below.
    this.hideGroup(group);
    const [button, text] = [this.getBtn(look, group), this.getText(group)];
    if (button) button.visible = true;
    if (text) text.bringToTop().visible = true;
    this.setBtnTextStyle(look, group);
  }
}

type Helpers = Omit<Mixins, 'game'>;

/**
 * Gives an activity the helpers as members of its own. Where it has a member of that name already, that one
 * stays, and the other helpers use it too.
 */
export function mixins<Game extends PagedCourseware>(game: Game): Game & Helpers {
  const helpers = new Mixins(game);
  for (const name of namesOf(helpers)) {
    // Only undefined counts as missing: a member that is 0, false or null stays the activity's
    // own, and the helpers then read it from there.
    if (Reflect.get(game, name) === undefined) lend(helpers, game, name);
    else lend(game, helpers, name);
  }
  return Object.assign(game as Game & Helpers, { _mixins: game });
}

function namesOf(helpers: Mixins): string[] {
  const owners = [helpers, Mixins.prototype, Layout.prototype];
  return owners.flatMap(Object.getOwnPropertyNames).filter((name) => !['constructor', 'game'].includes(name));
}

/** One member for both: what one of them sets, the other reads. */
function lend(owner: object, borrower: object, name: string): void {
  // A second mixins call on the same activity can define an accessor anew where its value is still
  // undefined.
  Object.defineProperty(borrower, name, {
    configurable: true,
    get() {
      const member: unknown = Reflect.get(owner, name);
      // Methods run on their owner, whichever object they are called on. Private ones such as
      // #showLook exist on the Mixins object alone, so setBtnActive would throw with the activity
      // as its this.
      return typeof member === 'function' ? member.bind(owner) : member;
    },
    set(value: unknown) {
      Reflect.set(owner, name, value);
    },
  });
}
