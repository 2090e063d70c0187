import { computed, reactive, ref } from 'vue';
import type { LocationQuery } from 'vue-router';
import type { BookTree, TreeItem } from '#learning/lib/bookTree';
import { groupBy } from '#learning/lib/groupBy';
import { getSessionItem, setSessionItem } from '#learning/lib/storage';

/** What one module holds for a chapter. */
interface Tab {
  modularName: string;
  /** Those with applications. */
  segements: TreeItem[];
  /** The segment that is shown. */
  activeIndex: number;
}

const byRank = (items: TreeItem[]) => items.toSorted((a, b) => a.rank - b.rank);
const applicationsOf = ({ segements }: Tab) => segements.flatMap(({ children = [] }) => children);

function tabsOf(book: BookTree | undefined, chapterIds: number[]): Tab[] {
  const segments = chapterIds
    .flatMap((id) => book?.modulesAndSegments[id] ?? [])
    .filter(({ children }) => children?.length);
  const modules = groupBy(segments, 'modularName');
  const names = Object.keys(modules).toSorted().toReversed();
  const tabs = names.map((name) => ({ modularName: name, segements: byRank(modules[name]), activeIndex: 0 }));
  return tabs.length ? tabs : [{ modularName: '', segements: [], activeIndex: 0 }];
}

/** The applications of a chapter by module and segment, with what is done and what is new. */
export function useAppTabs(query: LocationQuery) {
  const book = getSessionItem('books')?.[String(query.bookId)];
  const switchData = reactive(tabsOf(book, [query._id].flat().map(Number)));
  const applications = switchData.flatMap(applicationsOf);

  // The child may have won more stars since the books came.
  const hasDoneApp = { ...getSessionItem('hasDoneApp') };
  for (const { _id, isComplete, star = 0 } of applications)
    if (isComplete) hasDoneApp[_id] = Math.max(star, hasDoneApp[_id] ?? 0);
  setSessionItem('hasDoneApp', hasDoneApp);
  const hasNewApp = ref({ ...getSessionItem('hasNewUpdateApp') });
  for (const { _id, isNewUpdate = false } of applications) hasNewApp.value[_id] ??= isNewUpdate;
  setSessionItem('hasNewUpdateApp', hasNewApp.value);

  const historyPoint = getSessionItem('historyPoint') ?? {};
  const stored = getSessionItem('modularIndex') ?? 0;
  const practiceType = ref(stored < switchData.length ? stored : 0);
  const tab = computed(() => switchData[practiceType.value]);
  tab.value.activeIndex = historyPoint[practiceType.value] ?? 0;

  /** Keeps the place for the way back from a lesson. */
  function remember(): void {
    historyPoint[practiceType.value] = tab.value.activeIndex;
    setSessionItem('historyPoint', historyPoint);
    setSessionItem('modularIndex', practiceType.value);
  }

  return reactive({
    bookOId: book?.booksAndUnits[0].bookOid,
    switchData,
    practiceType,
    tab,
    segment: computed((): TreeItem | undefined => tab.value.segements[tab.value.activeIndex]),
    hasDoneApp,
    hasNewApp,
    count: computed(() => applicationsOf(tab.value).filter(({ _id }) => _id in hasDoneApp).length),
    totalCount: computed(() => applicationsOf(tab.value).length),
    remember,
    switchPracticeType(index: number): void {
      practiceType.value = index;
      remember();
    },
    switchList(index: number): void {
      tab.value.activeIndex = index;
      remember();
    },
    /** The child has seen what is new in an application. */
    clearNew(id: number): void {
      hasNewApp.value[id] = false;
      setSessionItem('hasNewUpdateApp', hasNewApp.value);
    },
  });
}
