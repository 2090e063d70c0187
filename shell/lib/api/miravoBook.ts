import { functionsOf } from './client.ts';
import { miravoBook } from './contract/miravoBook.ts';

export type * from './contract/miravoBook.ts';

export const { getBookList, getBookDetail, videoDetail, getRecommendBook, getMyMiravoBook, getViewLog } =
  functionsOf(miravoBook);
