/*
 * Loads the child's shelf, turns the shown book into unit maps and remembers the choice of book
 * and unit in session storage. The first visit goes through openShelf, later visits and a chosen
 * book through openBook; both end in showBook. That one reads the book id and the unit back from
 * session storage, so they must be written before it runs. A failed load ends in cover instead,
 * and an answer that arrives after the scope is disposed is dropped.
 */
import { onScopeDispose, ref, shallowRef } from 'vue';
import { useRouter } from 'vue-router';
import { Options, resourceUrl } from '#framework/core/Options';
import {
  type Answer,
  type BookGroup,
  clearUpdateMark,
  fetchLastUnit,
  fetchLearningBooks,
  fetchStudyBooks,
  fetchUnreadMessageCount,
  type LearningBook,
  saveLastUnit,
} from '#learning/lib/api';
import { ask } from '#learning/lib/ask';
import { type BookTree, buildBookTree } from '#learning/lib/bookTree';
import { chapterQuery } from '#learning/lib/chapterQuery';
import { refreshPoints } from '#learning/lib/refreshPoints';
import { refreshTaskNum } from '#learning/lib/restTasks';
import {
  type BookCover,
  getLocalItem,
  getSessionItem,
  setLocalItem,
  setSessionItem,
} from '#learning/lib/storage';
import { arrayAssign, type MapBook, type MapChapter, sortFormatter } from '#learning/lib/unitMaps';
import { useStore } from '#learning/store';
import { toast } from '#shell/lib/messages';
import { once } from '#shell/use/once';

/** The shelf: books of the island first, each group in the order of the numbers at the end of the titles. */
export function booksInOrder(groups: BookGroup[]): LearningBook[] {
  // A group without books gives undefined here and is simply not the island.
  const island = groups.find(({ books }) => books[0]?.teachingMaterialName.toLowerCase().includes('island'));
  const numberOf = ({ title }: LearningBook) => Number.parseInt(title.slice(-1), 10);
  // A title that does not end in a digit gives NaN, which || 0 turns into "equal", so the stable
  // sort leaves that pair as it came. toSorted copies, so the groups themselves keep their order.
  return (island ? [island, ...groups.filter((group) => group !== island)] : groups).flatMap(({ books }) =>
    books.toSorted((a, b) => numberOf(a) - numberOf(b) || 0),
  );
}

/**
 * Used as a callback of map, so sequence is the index on the sorted shelf.
 */
const coverOf = (book: LearningBook, sequence: number): BookCover => {
  const { imageName, isComplete, isNewUpdate, bookId, bookOid, teachingMaterialId, _id } = book;
  const imgUrl = resourceUrl(Options.pathImage, imageName);
  return { imgUrl, isComplete, isNewUpdate, bookId, bookOid, teachingMaterialId, sequence, _id };
};

/**
 * The child's books, and the maps of the one that is shown. `slideTo` moves to a unit of it, within so many ms.
 */
export function useBooks(slideTo: (unit: number, ms: number) => unknown) {
  const store = useStore();
  const router = useRouter();
  const booksCoverList = ref<BookCover[]>([]);
  /** The place on the shelf of the book that is shown. */
  const bookSequence = ref(0);
  // Shallow, because the maps are replaced as a whole; a change inside them would not be noticed.
  const book = shallowRef<MapBook>();
  const allStars = ref(getSessionItem('allStars') ?? 0);
  // Checked after awaits, so that a late answer does not write to the storage or the store for a
  // page that is gone.
  let isLeft = false;
  onScopeDispose(() => (isLeft = true));

  /** Once it has been here, only the book that was shown last comes anew. */
  async function getBookInfo(): Promise<void> {
    const shownLast = getSessionItem('currentBook_id');
    await (shownLast ? openBook(shownLast, 0) : openShelf());
    // Reached after a refused answer too, since cover returns normally.
    store.toggleLoadShowFullScreen(false);
  }

  async function openShelf(): Promise<void> {
    // Only the books are essential. If the last unit fails to come, the shelf opens without it.
    const [answer, last] = await Promise.all([fetchLearningBooks(), fetchLastUnit()]);
    if (isLeft) return;
    if (!answer.ok) return cover(answer);
    const groups = answer.result;
    const books = booksInOrder(groups);
    // The last distributed book wins: with marks at places 1 and 3 it is 3. Without any,
    // findLastIndex gives -1 and the first book is taken.
    const distributed = Math.max(
      books.findLastIndex(({ isDistributedBook }) => isDistributedBook),
      0,
    );
    // Number keeps the sum from becoming a joined string if a count comes as text.
    allStars.value = groups.reduce((sum, group) => sum + Number(group.allStars), 0);
    setLocalItem('learningBook', groups);
    setSessionItem('allStars', allStars.value);
    // Pairs that showBook uses to look up the jsonId of the shown book by its teaching material.
    const folders = groups.flatMap(({ books, jsonId }) =>
      books.map(({ teachingMaterialId }) => [teachingMaterialId, jsonId]),
    );
    setSessionItem('jsonIdInfo', Object.fromEntries(folders));
    setSessionItem('booksCoverList', books.map(coverOf));
    setSessionItem('bookDistrbutedSequence', distributed);
    if (books.length) {
      const { bookId, _id } = books[distributed];
      setSessionItem('teacherAssignBookId', bookId);
      setSessionItem('bookId', bookId);
      setSessionItem('currentBook_id', _id);
    }
    // Has to come before showBook, which slides to the remembered unit.
    if (last.ok && last.result.unit !== undefined) remember(distributed, Number(last.result.unit));
    showBook(books, 1000);
  }

  async function openBook(id: string, ms: number): Promise<void> {
    const answer = await fetchStudyBooks(id);
    if (isLeft) return;
    if (!answer.ok) return cover(answer);
    const groups = getLocalItem('learningBook');
    // Without the stored shelf the answer has no place to go either, so both cases start anew.
    if (!groups || Array.isArray(answer.result)) return openShelf(); // the child has the book no more
    const { teachingMaterialId, bookId, studyExerciseAssessList } = answer.result;
    // The answer covers one book only. The others stay on the shelf with an empty list, so that
    // the places do not shift.
    const books = booksInOrder(groups).map((one) => {
      const isShown = one.teachingMaterialId === teachingMaterialId && one.bookId === bookId;
      return { ...one, studyExerciseAssessList: isShown ? studyExerciseAssessList : [] };
    });
    showBook(books, ms);
  }

  function showBook(books: LearningBook[], ms: number): void {
    // The covers come from session storage, where clearMarkOfBook keeps its changes, not from the
    // books passed in.
    booksCoverList.value = getSessionItem('booksCoverList') ?? [];
    // An unknown id gives -1, and the place of the distributed book is used instead.
    const shown = books.findLastIndex(({ bookId }) => bookId === getSessionItem('bookId'));
    bookSequence.value = shown < 0 ? (getSessionItem('bookDistrbutedSequence') ?? 0) : shown;
    const trees = sortFormatter(buildBookTree(books));
    // The place was found among books, so the trees must keep that order.
    book.value = arrayAssign(trees)[bookSequence.value];
    // Without a book the rest is skipped: no maps, no sliding and no counts.
    if (!book.value) return void tellClosedService();

    const { teachingMaterialId } = book.value;
    const jsonId = getSessionItem('jsonIdInfo')?.[teachingMaterialId];
    if (jsonId) setSessionItem('jsonId', jsonId);
    setSessionItem('islandOrMeadow', teachingMaterialId);
    // Keyed by bookId; if two trees share one, the later replaces the earlier.
    const byId = Object.fromEntries(trees.map((tree) => [tree.booksAndUnits[0].bookId, tree]));
    setSessionItem('books', byId);
    store.SET_ALL_BOOKS(byId);
    slideTo(unitSeen(), ms);
    // Neither this nor the counting is awaited, so the map does not wait for them.
    void clearMarkOfBook();
    void countNews(trees);
  }

  async function countNews(trees: BookTree[]): Promise<void> {
    void refreshTaskNum(trees);
    void refreshPoints();
    const messages = await fetchUnreadMessageCount();
    if (messages.ok) store.NOT_READ_MESSAGE(messages.result);
  }

  /** A book that the child has chosen is not new any more. */
  async function clearMarkOfBook(): Promise<void> {
    const chosen = getSessionItem('currentBookInfo');
    if (!chosen?.isNewUpdate) return;
    const answer = await clearUpdateMark({ bookObjectId: chosen.bookOid });
    // Looked up after the answer, because the list may have been replaced in the meantime.
    const onShelf = booksCoverList.value.find(({ _id }) => _id === chosen._id);
    if (!answer.ok || !onShelf) return;
    onShelf.isNewUpdate = false;
    setSessionItem('booksCoverList', booksCoverList.value);
    // Stores the cover without its mark, so the next showBook does not send the request again.
    setSessionItem('currentBookInfo', onShelf);
  }

  /** Without an answer there is nothing to see: the cover lets the child ask again. */
  function cover(failure: Answer<unknown> & { ok: false }): void {
    // An answer marked as shown has already told the child, so a second message is left out.
    if (!failure.shown) toast(failure.message || '请求错误');
    store.SET_WRAPPER_HIDE_PERMIT(false);
    store.TOGGLE_REFRESH_WRAPPER({ isShow: true });
  }

  async function tellClosedService(): Promise<void> {
    store.SET_SERVICE_OPEN(false);
    if (await ask('你的星芽乐园服务未开通\n请联系本班老师', { cancel: false }))
      await router.push('/userCenter');
  }

  const selectBook = once(async (chosen: BookCover) => {
    // These are stored before openBook, because showBook finds the book by bookId and
    // clearMarkOfBook reads currentBookInfo.
    setSessionItem('bookId', chosen.bookId);
    setSessionItem('currentBookInfo', chosen);
    setSessionItem('currentBook_id', chosen._id);
    await openBook(chosen._id, 1000);
  });

  // The key holds the place on the shelf, not the book's id: place 2 gives book2Unit.
  const keyOf = (sequence: number) => `book${sequence}Unit`;
  const remember = (sequence: number, unit: number) =>
    setSessionItem('unitHistory', { ...getSessionItem('unitHistory'), [keyOf(sequence)]: unit });
  /** The unit of the shown book that the child has seen last. */
  const unitSeen = () => getSessionItem('unitHistory')?.[keyOf(bookSequence.value)] ?? 0;

  /** The server remembers the unit of the book that the class learns, the web view that of each book. */
  function handleChangeSlide(unit: number): void {
    // Arriving at the unit that is already remembered, as after slideTo, saves nothing.
    if (unit === unitSeen()) return;
    remember(bookSequence.value, unit);
    const bookId = getSessionItem('bookId');
    // The first check matters when neither id is stored, since two undefined values would count as
    // equal.
    if (bookId && bookId === getSessionItem('teacherAssignBookId'))
      void saveLastUnit({ book: bookId, unit: String(unit) });
  }

  // A locked chapter only shows a hint. For one with news the mark is cleared first, and a failure
  // there keeps the child on this page.
  const gotoAppList = once(async (chapter: MapChapter) => {
    if (chapter.isUnitLocked) return tellLocked();
    if (chapter.isNewUpdate && book.value) {
      const answer = await clearUpdateMark({ bookObjectId: book.value.bookOid, id: chapter.orgId });
      if (isLeft) return;
      if (!answer.ok) return answer.shown || toast(answer.message || '请求错误');
    }
    await router.push({ path: '/applist', query: chapterQuery(chapter) });
  });

  function tellLocked(): void {
    // Taps during the hint are ignored. Otherwise one at 2 s would start a second hint that the
    // first timer hides after 1 s.
    if (store.tShow) return;
    store.TOAST_SHOW(true);
    setTimeout(() => store.TOAST_SHOW(false), 3000);
  }

  return {
    allStars,
    book,
    bookSequence,
    booksCoverList,
    getBookInfo,
    gotoAppList,
    handleChangeSlide,
    selectBook,
  };
}
