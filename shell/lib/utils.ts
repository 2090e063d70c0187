import type { ComponentInternalInstance, VNode } from 'vue';
import { device, type Share, type Sound } from '#device';
import { pages } from '#shell/page';
import { globalData, useStore } from '#shell/store';
import { shareGoods } from './api/goods.ts';
import { BASE_URL_COVER } from './config.ts';
import { makeQuery } from './helpers.ts';
import { loading, modal, toast } from './messages.ts';
import shareImage from '../static/shareImage.png';

interface ShareRequest extends Share {
  /** Goods that the shared page shows. */
  specificationId?: string | number;
}

/** Shares to WeChat. Rejects when it is missing or the user has not shared. */
export async function shareFriends({
  specificationId,
  type = 0,
  imageUrl = shareImage,
  ...share
}: ShareRequest): Promise<true> {
  if (!device.accounts.wechat.installed) {
    void modal({ content: '请先安装微信' });
    throw false;
  }
  if (share.href?.includes('specificationId')) void reportShare(Number(specificationId));
  if (await device.accounts.share({ type, imageUrl, ...share })) return true;
  throw new Error('Not shared');
}

/** Sharing goods is a task of new users. */
async function reportShare(specificationId: number) {
  const answer = await shareGoods(specificationId);
  const { newTaskList, curNewTaskDayIndex } = useStore();
  if (answer.ok && newTaskList.length && curNewTaskDayIndex === 2) globalData.newTaskDone = true;
}

/** The full address of a picture, sound or video that the server names by its path. */
export function cancatResourcePath(path = '', base = BASE_URL_COVER): string | undefined {
  if (!path) return undefined;
  return path.includes('http') ? path : base + path;
}

/** Opens the login page. */
export const globalLogin = (query: Record<string, unknown> = {}): void => {
  void pages.push(`/pages/account/Login${makeQuery(query)}`);
};

const sounds = import.meta.glob<string>('../static/sound/*.mp3', {
  eager: true,
  query: '?url&no-inline',
  import: 'default',
});
let playing: Sound | undefined;

/** Plays a sound of the app, such as "/click.mp3". It cuts off the one before. */
export function playAudio(name: string): void {
  playing?.close();
  playing = device.sound.open(sounds[`../static/sound${name}`]);
  playing.play();
}

/**
 * A press of a button: it grows, shrinks and settles. For `element.animate(keyframes, options)`. `more` names
 * further transforms and their values, which hold all the time.
 */
export function sclaeAnimation(
  duration: number,
  more: Record<string, string | number | (string | number)[]> = {},
) {
  const rest = Object.entries(more).map(([name, values]) => ` ${name}(${[values].flat().join(', ')})`);
  const step = (scale: number, offset: number) => ({
    transform: `scale(${scale})${rest.join('')}`,
    offset,
    easing: 'ease',
  });
  return { keyframes: [step(1, 0), step(1.2, 0.4), step(0.85, 0.7), step(1, 1)], options: { duration } };
}

/** Saves a picture to the photo album. Rejects when that fails; the user has seen it then. */
export async function saveToAlbum(url: string, done = '已为您保存至相册'): Promise<void> {
  const hide = loading('保存中');
  const path = await device.transfer.download(url);
  hide();
  const saved = path !== undefined && (await device.media.saveToAlbum(path));
  toast(saved ? done : '保存失败，请重新尝试');
  if (!saved) throw new Error('The picture was not saved');
}

/**
 * Calls the function `event` that descendants with this name expose. It searches below a component only when
 * that has another name.
 */
export function broadcast(
  this: ComponentInternalInstance,
  componentName: string,
  event: string,
  values: unknown = [],
): void {
  for (const child of componentsIn(this.subTree)) {
    if ((child.type.name ?? child.type.__name) === componentName)
      child.exposed?.[event]?.(...[values].flat());
    else broadcast.call(child, componentName, event, values);
  }
}

function* componentsIn(node: VNode): Generator<ComponentInternalInstance> {
  if (node.component) yield node.component;
  else if (Array.isArray(node.children))
    for (const child of node.children)
      if (typeof child === 'object' && child && 'type' in child) yield* componentsIn(child);
}
