import { type FirstTimeCache, useStore } from '#shell/store';

type List = keyof FirstTimeCache;

/** Whether the child has yet to meet a voice, a guide or a hint. */
export function isNew(list: List, mark = ''): boolean {
  const { userInfo, firstTimeCache } = useStore();
  return !!userInfo.studentId && !firstTimeCache[list].includes(userInfo.studentId + mark);
}

export function remember(list: List, mark = ''): void {
  const { userInfo, firstTimeCache, updateFirstTimeCache } = useStore();
  if (isNew(list, mark))
    updateFirstTimeCache({ [list]: [...firstTimeCache[list], userInfo.studentId + mark] });
}

/** The same as `isNew`, but true only once. */
export function isFirstTime(list: List, mark?: string): boolean {
  const first = isNew(list, mark);
  remember(list, mark);
  return first;
}
