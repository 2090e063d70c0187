import { page } from '#stage';

/**
 * Ids for the phone's players and views that lie over the canvas. The n-th player and the n-th view of an
 * activity have the same ending.
 */
export class PlusViewUtil {
  static #endings: string[] = [];
  static #videoIds: string[] = [];
  static #viewIds: string[] = [];

  /** Begins anew, for the next activity. */
  static initIds(): void {
    PlusViewUtil.#endings = [];
    PlusViewUtil.#videoIds = [];
    PlusViewUtil.#viewIds = [];
  }

  /** A new id each time it is read. */
  static get getVideoId(): string {
    return PlusViewUtil.#next('videoPlayerId', PlusViewUtil.#videoIds);
  }

  /** A new id each time it is read. */
  static get getViewId(): string {
    return PlusViewUtil.#next('view', PlusViewUtil.#viewIds);
  }

  static get getAllVideoIds(): readonly string[] {
    return PlusViewUtil.#videoIds;
  }

  static get getAllViewIds(): readonly string[] {
    return PlusViewUtil.#viewIds;
  }

  static #next(kind: string, ids: string[]): string {
    const ending = (PlusViewUtil.#endings[ids.length] ??= randomEnding());
    ids.push(kind + ending);
    return kind + ending;
  }
}

const randomEnding = () =>
  Array.from({ length: 5 }, () => Math.floor(page.random() * 36).toString(36)).join('');
