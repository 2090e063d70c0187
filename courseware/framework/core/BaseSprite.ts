import type { Look } from '#stage';
import { CurrentWorld } from '../data/CurrentWorld';
import type { SoundData } from '../plugins/Toolbar';
import type { PageVideoOptions } from '../video/PageVideoPlayer';
import { SpriteNew } from './bitmapFilter';
import type { Courseware } from './Courseware';
import type { Callback } from './events/event-callback-module';
import { EventDispatcher } from './events/event-dispatcher';
import { ModuleEnum } from './events/module-enum';
import { StatusEnum } from './events/status-enum';
import type { FilterName } from './filters';

/**
 * A sprite for activities whose pieces tell each other what happens. It belongs to the current activity
 * and shares one dispatcher with all others of its kind.
 */
export class BaseSprite extends SpriteNew {
  static eventDispatcher = new EventDispatcher();

  readonly #game = CurrentWorld.game;

  constructor(parent?: { addChild(child: BaseSprite): unknown }) {
    super(CurrentWorld.game);
    parent?.addChild(this);
  }

  /** Every activity begins with a new one. */
  static addEventDispatcher(dispatcher: EventDispatcher) {
    BaseSprite.eventDispatcher = dispatcher;
  }

  static set game(game: Courseware) {
    CurrentWorld.game = game;
  }

  /** The activity's data. */
  get json() {
    return this.#game.json;
  }

  /** A new child. */
  create(x: number, y: number, look: Look, frame?: number | string, index?: number) {
    return this.addChild(this.onlyCreate(x, y, look, frame), index);
  }

  /** A new sprite that stands nowhere yet. */
  onlyCreate(x: number, y: number, look: Look, frame?: number | string) {
    return new SpriteNew(this.#game, x, y, look, frame);
  }

  /** For lesson packages from outside. */
  getTexture(key: string) {
    return this.#game.cache.picture(key);
  }

  getFilter(name: FilterName) {
    return this.#game.add.filter(name);
  }

  addListener(
    module: unknown,
    status: unknown,
    callback: Callback,
    context: unknown = this,
    ...params: unknown[]
  ) {
    BaseSprite.eventDispatcher.addListener(module, status, callback, context, ...params);
  }

  removeListener(module: unknown, status: unknown, callback: Callback, context: unknown = this) {
    BaseSprite.eventDispatcher.removeListener(module, status, callback, context);
  }

  removeAllListener() {
    BaseSprite.eventDispatcher.removeAllListener();
  }

  dispatchEvent(module: unknown, status: unknown) {
    BaseSprite.eventDispatcher.dispatchEvent(module, status);
  }

  /** Without a source and a type the sounds are only played. */
  async dispatchEventAfterAudio(
    sounds: string[],
    module?: unknown,
    status?: unknown,
    stopCurrentAudio = false,
  ) {
    await this.#game.playMultiPromise(sounds, { stopCurrentAudio });
    if (module && status) this.dispatchEvent(module, status);
  }

  /** For lesson packages from outside. */
  dispatchEventAfterVideo(
    video: string,
    options?: PageVideoOptions,
    module: unknown = ModuleEnum.VIDEO_PLAYER,
    status: unknown = StatusEnum.VIDEO_COMPLETE,
  ) {
    this.#game.createVideoPlay(video, options, () => this.dispatchEvent(module, status));
  }

  /** A toolbar whose prompt and replay button raise events. Its exit button ends the activity. */
  dispatchEventConfigToolbar(
    soundData?: SoundData,
    withReplay = false,
    withExit = false,
    module: unknown = ModuleEnum.TOOLBAR,
    status: unknown = StatusEnum.SOUND_COMPLETE,
  ) {
    if (soundData) soundData.callback = () => this.dispatchEvent(module, status);
    this.#game.createToolbar({
      soundData,
      replayData: withReplay
        ? () => this.dispatchEvent(ModuleEnum.TOOLBAR, StatusEnum.CLICK_NEXT)
        : undefined,
      exitData: withExit ? () => {} : undefined,
    });
  }
}
