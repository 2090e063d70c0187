import { functionsOf } from './client.ts';
import { message } from './contract/message.ts';

export type * from './contract/message.ts';

export const {
  getMessage,
  readMessage,
  deleteMessage,
  getUnreadMessage,
  getNewsList,
  readNew,
  deleteNew,
  getUnread,
} = functionsOf(message);
