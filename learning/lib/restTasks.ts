import { useStore } from '../store/index.ts';
import { fetchUndoneCount, fetchUndoneTaskCount } from './api.ts';
import type { BookTree } from './bookTree.ts';
import { setSessionItem } from './storage.ts';
import { calcApps } from './unitMaps.ts';

/** Counts the chapters that the child can play and has not finished. */
export const getUnHomeWork = (books: BookTree[]): number =>
  books.flatMap(({ booksAndUnits: [{ units = [] }], modulesAndSegments }) =>
    units
      .flatMap(({ children }) => children)
      .filter(({ isComplete, isUnitLocked }) => !isComplete && !isUnitLocked)
      .filter(({ _id }) => calcApps(_id, modulesAndSegments).total > 0),
  ).length;

/** Counts all that the child has still to do, for the mark on the way to the tasks. */
export async function refreshTaskNum(books: BookTree[]): Promise<void> {
  const [tasks, cards] = await Promise.all([fetchUndoneTaskCount(), fetchUndoneCount(2)]);
  if (!tasks.ok || !cards.ok) return;
  const count = getUnHomeWork(books) + Number(tasks.result) + Number(cards.result);
  setSessionItem('restTasks', count);
  useStore().SET_UNFINISHED_TASK(count);
}
