/*
 * Gives each message type its title, picture and colour, and the route it leads to if it has one.
 */
import type { RouteLocationRaw } from 'vue-router';
import type { Message } from '#learning/lib/api';

/**
 * Without a route in to, as for types 2, 4 and 8, the message is only information.
 */
interface Kind {
  title: string;
  /** Name of its picture, and the colour behind it. */
  icon: string;
  colour: string;
  /** Where it leads. */
  to?: RouteLocationRaw;
}

const tasks = (activeBtnIndex: 1 | 2) => ({
  path: '/taskCenter',
  query: { from: 'messageCenter', activeBtnIndex },
});
const card = { name: 'specialHomeworkQuestion' };

/**
 * Record demands an entry for every type, so a new message type does not compile until it is added
 * here.
 */
export const kinds: Record<Message['type'], Kind> = {
  1: { title: '作业卡发布通知', icon: 'edit', colour: '#4cb8f5', to: tasks(1) },
  2: { title: '作业卡撤回通知', icon: 'revoke', colour: '#a8937f' },
  3: { title: '任务卡发布通知', icon: 'todo-list-o', colour: '#62c554', to: tasks(2) },
  4: { title: '任务卡撤回通知', icon: 'revoke', colour: '#a8937f' },
  5: { title: '老师点评了你的作业', icon: 'comment-o', colour: '#ffb02e', to: card },
  6: { title: '视频答案审核没有通过', icon: 'warning-o', colour: '#ff7a6b', to: card },
  7: { title: '视频答案审核通过通知', icon: 'video-o', colour: '#b38af0', to: card },
  8: { title: '星芽乐园账号即将到期', icon: 'clock-o', colour: '#ff7a6b' },
};
