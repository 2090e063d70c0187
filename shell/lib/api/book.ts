import { functionsOf } from './client.ts';
import { book } from './contract/book.ts';

export type * from './contract/book.ts';

export const {
  getMyCategories,
  getBookList,
  getUnlockedBookDetail,
  getNewestBookUnit,
  hideNewTag,
  postPosition,
  shareCertificate,
} = functionsOf(book);
