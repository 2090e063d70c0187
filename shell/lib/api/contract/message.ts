import { del, get, gives, type Id, isTrue, none, nothing, post } from '../calls.ts';

export interface Message {
  id: number;
  /** A key of `MESSAGE_TYPE`. */
  type: number;
  /** Completes the address that the kind of message opens. */
  key?: string;
  title: string;
  content: string;
  createTime: string;
  read: boolean;
}

/** Somebody did something with a work of the child. */
export interface News {
  id: number;
  type: 1 | 2 | 3 | 4;
  videoId: string;
  /** Who did it. */
  fans: string;
  avatar: string;
  content: string;
  cover: string;
  createTime: string;
  read: boolean;
}

const page = (pageIndex: number, pageSize: number) => ({ pageIndex, pageSize });
/** An empty id means all. */
const byId = (id: Id) => ({ id });

export const message = {
  getMessage: get('message', page, gives<Message[]>('length')),
  readMessage: post('message/read?id=:id', byId, nothing),
  deleteMessage: del('message/:id', byId, isTrue),
  getUnreadMessage: get('message/unread/count', none, gives<number>()),
  getNewsList: get('news/list', page, gives<News[]>('length')),
  readNew: post('news/read?id=:id', byId, nothing),
  deleteNew: del('news/:id', byId, isTrue),
  getUnread: get(
    'message/count',
    (type = 0) => ({ type }),
    gives<{ msgCount: number; newsCount: number }>('msgCount', 'newsCount'),
  ),
};
