import { get, gives, none, nothing, post, record } from '#shell/lib/api/calls';
import { quiet } from './quiet.ts';
import { type Listed, pageOf } from './points.ts';

export interface Certificate {
  /** The child has seen it. */
  read: boolean;
  studentName: string;
  bookName: string;
  comment: string;
  teacherName: string;
  sendTime: string;
}

export interface CertificateImageRequest {
  studentid: string;
  /** "boy" or "girl" for a default picture, else an address. */
  avatar: string;
  name: string;
  bookName: string;
  text: string;
  sign: string;
  date: string;
}

export interface Message {
  _id: string;
  /**
   * 1 new homework, 3 a new task, 2 and 4 withdrawn ones, 5 a reviewed answer, 6 and 7 a video that was refused or
   * published, 8 the account ends soon.
   */
  type: 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
  content: string;
  createTime: string;
  read: boolean;
  /** Types 5 to 7: the homework card. */
  key?: string;
}

const withIds = (ids: string[]) => ({ ids });

export const messages = {
  /** 0 all, 1 those that the child has not seen. */
  fetchCertificates: get(
    'certificates/:unread',
    (unread: 0 | 1) => ({ unread }),
    gives<Certificate[]>('length'),
  ),
  /** `body`: the picture; empty when none could be made. */
  makeCertificateImage: post(
    'certificates/image',
    record<CertificateImageRequest>,
    gives<{ body: string }>(),
  ),
  fetchMessages: get('messages', pageOf, gives<Listed<Message>>('listData')),
  fetchUnreadMessageCount: get('messages/unread', none, gives<number>(), quiet),
  markMessageRead: post('messages/read', withIds, nothing, quiet),
  markAllMessagesRead: post('messages/readAll', none, nothing),
  deleteMessages: post('messages/delete', withIds, nothing),
};
