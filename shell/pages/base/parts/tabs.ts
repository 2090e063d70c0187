import book from '../../../static/tabs/book.svg';
import course from '../../../static/tabs/course.svg';
import home from '../../../static/tabs/home.svg';
import islandIcon from '../../../static/tabs/island.svg';
import personal from '../../../static/tabs/personal.svg';
import type { Tab, TabStyle } from './XyTabbar.vue';

/** The places of the tabs are the numbers by which the whole app knows them. */
export const islandTab = 2;
export const personalTab = 4;

/** Titles of the tabs that have a page, by their place. */
export const titles: Readonly<Record<number, string>> = { 0: '首页', 1: '课程', 3: '拓展', 4: '我的' };

export function tabsFor(isPad: boolean): Tab[] {
  const side = isPad ? 45 : 30;
  const tab = (index: number, icon: string, spirtImgLen = 21): Tab => ({
    title: titles[index],
    icon,
    spirtImgLen,
    iconSize: { width: side, height: side },
  });
  const mascot = isPad ? { width: 73, height: 74 } : { width: 54, height: 55 };
  const island: Tab = {
    name: '星芽岛',
    icon: islandIcon,
    spirtImgLen: 43,
    iconSize: mascot,
    iconBoxWidth: `${mascot.width}px`,
    // Stands at the bottom and rises above the bar.
    itemStyle: `justify-content: flex-end; padding: ${isPad ? 5 : 2}px`,
    noPage: true,
  };
  return [tab(0, home), tab(1, course), island, tab(3, book), tab(4, personal, 20)];
}

export const tabStyleFor = (isPad: boolean): TabStyle => ({
  height: isPad ? 80 : 54,
  tabs: 'border-top: 0.5px solid #ddd',
  item: isPad ? 'padding: 8px 5px' : 'padding: 4px 5px',
  title: `font-size: ${isPad ? 16 : 12}px; color: #999`,
  selectedTitle: 'color: #f6483b',
});
