import { computed, ref, shallowRef } from 'vue';
import {
  getBookList,
  getUnlockedBookDetail,
  type IslandBook,
  type IslandBookDetail,
  type IslandItem,
} from '#shell/lib/api/book';
import type { Id } from '#shell/lib/api/calls';
import { globalData } from '#shell/store';
import { useLatest } from '#shell/use';
import { makeCertificate } from './certificate.ts';
import { BookPlan, isSame, type Position } from './islandBook.ts';
import { islandPicture } from './islandPicture.ts';

const byId = new Intl.Collator('en', { numeric: true });

/** The books of a textbook, and the place in one of them where the child is. */
export function useIslandBooks(teachingMaterialId: number) {
  const latest = useLatest();
  const books = shallowRef<IslandBook[]>([]);
  const book = shallowRef<IslandBook>();
  const plan = shallowRef(new BookPlan());
  const unit = shallowRef<IslandItem>();
  const lesson = shallowRef<IslandItem>();
  const activities = computed(() => (lesson.value ? plan.value.activitiesOf(lesson.value) : []));
  /** The last request for the books or for one of them brought nothing. */
  const hasFailed = ref(false);
  /** What the server tells of the book. */
  const detail = shallowRef<IslandBookDetail>();
  /** Address of the certificate, once the book is finished. */
  const cetificateImgUrl = ref('');

  async function load(): Promise<boolean> {
    hasFailed.value = false;
    const answer = await getBookList(teachingMaterialId);
    hasFailed.value = !answer.ok;
    if (answer.ok) books.value = answer.result.toSorted((a, b) => byId.compare(String(a.id), String(b.id)));
    return answer.ok;
  }

  function read(opened: IslandBookDetail, bookVersion: number, from?: Position) {
    detail.value = opened;
    const { id, title, imageName, isComplete, unitAId, unitBId } = opened;
    const cover = islandPicture(imageName, bookVersion) ?? '';
    globalData.islandBookData = { bookId: String(id), bookName: title, cover, isComplete };
    plan.value = new BookPlan(opened.studyExerciseAssessList);
    const place = from ?? { unitId: unitAId, lessonId: unitBId };
    ({ unit: unit.value, lesson: lesson.value } = plan.value.start(place, from !== undefined));
  }

  /**
   * Opens a book: at a place from which the child goes on to what is next, else exactly where it was last.
   * Gives nothing when that failed or another book was opened meanwhile.
   */
  async function open(chosen: IslandBook, from?: Position): Promise<IslandBookDetail | undefined> {
    const current = latest();
    book.value = chosen;
    plan.value = new BookPlan();
    detail.value = unit.value = lesson.value = undefined;
    hasFailed.value = false;
    cetificateImgUrl.value = '';
    const answer = await getUnlockedBookDetail(teachingMaterialId, chosen.id);
    if (!current()) return undefined;
    hasFailed.value = !answer.ok;
    if (!answer.ok) return undefined;
    read(answer.result, chosen.bookVersion, from);
    if (answer.result.isComplete)
      void makeCertificate().then((url = '') => {
        if (current()) cetificateImgUrl.value = url;
      });
    return answer.result;
  }

  function openLesson(chosen: IslandItem) {
    unit.value = plan.value.unit(chosen.pid ?? '');
    lesson.value = chosen;
  }

  const find = (id: Id) => books.value.find((one) => isSame(one.id, id)) ?? books.value[0];

  return {
    ...{ books, book, detail, plan, unit, lesson, activities, cetificateImgUrl, hasFailed },
    ...{ load, find, open, openLesson },
  };
}
