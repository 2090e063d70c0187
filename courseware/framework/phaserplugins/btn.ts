/*
 * Shows one child at a time, chosen by a status, and takes input only while that is "enable". The
 * status setter does all the work: a new look or filter is stored, and then the present status is
 * set once more to bring it into view, which has no effect while the lock is on. The button owns
 * the looks it holds and destroys them with itself.
 */
import type { Point } from '../util/geometry';
import { BaseSprite } from '../core/BaseSprite';
import type { SpriteNew, TextNew } from '../core/bitmapFilter';
import type { PixelFilter } from '../util/filtersObject';

type Status = 'normal' | 'enable' | 'disable';
type Look = SpriteNew | TextNew;

/** A button with a look and a filter for each status; without its own a status has those of "normal". */
export class btn extends BaseSprite {
  /** While on, the status can't change. */
  lock = false;
  #status: Status = 'normal';
  #looks: Partial<Record<Status, Look>> = {};
  #filters: Partial<Record<Status, PixelFilter>> = {};
  #shown?: Look;
  #birthLocation: Point = { x: 0, y: 0 };

  constructor() {
    super();
    // The area to press is that of the look shown, asked in stage coordinates; without a look
    // there is none.
    this.hitArea = { contains: (x, y) => this.#isShownAt(this.toStage(x, y)) };
  }

  get status(): Status {
    return this.#status;
  }
  set status(status: Status) {
    if (this.lock) return;
    if (this.#shown) this.removeChild(this.#shown);
    this.#shown = this.#looks[status] ?? this.#looks.normal;
    if (this.#shown) {
      const filter = this.#filters[status] ?? this.#filters.normal;
      // The empty list matters: a look shared by several statuses would otherwise keep the filter
      // of the one before.
      this.addChild(this.#shown).miravoFilters = filter ? [filter] : [];
    }
    this.#status = status;
    this.inputEnabled = status === 'enable';
  }

  get normal(): Look | undefined {
    return this.#looks.normal;
  }
  set normal(look: Look | undefined) {
    this.#setLook('normal', look);
  }
  get enable(): Look | undefined {
    return this.#looks.enable;
  }
  set enable(look: Look | undefined) {
    this.#setLook('enable', look);
  }
  get disable(): Look | undefined {
    return this.#looks.disable;
  }
  set disable(look: Look | undefined) {
    this.#setLook('disable', look);
  }

  set normalFilter(filter: PixelFilter) {
    this.#setFilter('normal', filter);
  }
  set enableFilter(filter: PixelFilter) {
    this.#setFilter('enable', filter);
  }
  set disableFilter(filter: PixelFilter) {
    this.#setFilter('disable', filter);
  }

  /** Where it began; setting it moves the button there. */
  get birthLocation(): Point {
    return this.#birthLocation;
  }
  set birthLocation(place: Point) {
    this.#birthLocation = place;
    this.position.set(place.x, place.y);
  }

  override destroy(): void {
    super.destroy();
    // Looks that are not shown have no parent, so destroying the button's children would miss
    // them.
    for (const look of Object.values(this.#looks)) look?.destroy();
  }

  #isShownAt({ x, y }: Point): boolean {
    return this.#shown?.covers(x, y) ?? false;
  }

  #setLook(status: Status, look: Look | undefined): void {
    look?.parent?.removeChild(look); // only the look of the present status is seen
    this.#looks[status] = look;
    // With the status at "disable", for example, a new "normal" look appears at once if "disable"
    // has none of its own.
    this.status = this.#status;
  }

  #setFilter(status: Status, filter: PixelFilter): void {
    this.#filters[status] = filter;
    this.status = this.#status;
  }
}
