import { computed, ref, shallowRef } from 'vue';
import { getInstitutionDetail, type School } from '#shell/lib/api/institution';
import { getUnread } from '#shell/lib/api/message';
import { getMyMiravoBook, getViewLog, type OwnBook, type ViewedBook } from '#shell/lib/api/miravoBook';
import { getCoins } from '#shell/lib/api/user';
import { PRODUCT_TYPE } from '#shell/lib/config';
import { setStored, useStore } from '#shell/store';
import { useLatest } from '#shell/use';

/** What the child owns. All of it changes together, so it is there or not as a whole. */
interface Belongings {
  /** The newest entries of the log alone. */
  viewedRecord: ViewedBook[];
  myCourse: OwnBook[];
  myMiravoBook: OwnBook[];
  /** `tags`: its labels, each once, at most three. */
  myInstitution?: School & { tags: string[] };
}

/** The server also lists what was never handed over; that has no date. */
const owned = (rows: OwnBook[]) => rows.filter(({ sortDate }) => sortDate);
const tagsOf = ({ labels }: School) => [...new Set((labels ?? []).map(({ tag }) => tag))].slice(0, 3);
const productTypes: readonly number[] = Object.values(PRODUCT_TYPE);

/** What the server knows about the child for the personal tab. What can't be fetched stays as it was. */
export function usePersonalData() {
  const store = useStore();
  const latest = useLatest();
  const belongings = shallowRef<Belongings>();
  const coin = ref(0);
  const unReadMailCount = ref(0);
  /** There is nothing to show, because it could not be fetched. */
  const failed = ref(false);

  async function loadUnread() {
    const answer = await getUnread(0);
    if (answer.ok) unReadMailCount.value = answer.result.msgCount + answer.result.newsCount;
  }
  async function loadCoin() {
    const answer = await getCoins();
    if (answer.ok) coin.value = answer.result.Coins;
    return answer.ok;
  }

  async function load() {
    const current = latest();
    const { institutionId } = store.userInfo;
    failed.value = false;
    void loadUnread();
    const [books, courses, viewed, school, hasCoin, hasTasks] = await Promise.all([
      getMyMiravoBook(1),
      getMyMiravoBook(2),
      getViewLog(1, 10),
      institutionId ? getInstitutionDetail(institutionId) : undefined,
      loadCoin(),
      store.fetchNewTasks().catch(() => false), // the client has told why
      store.fetchUserInfo(),
    ]);
    if (!current()) return;
    const isWhole = books.ok && courses.ok && viewed.ok && school?.ok !== false && hasCoin && hasTasks;
    failed.value = !isWhole && !belongings.value;
    if (!isWhole) return;
    belongings.value = {
      viewedRecord: viewed.result,
      myCourse: owned(courses.result),
      myMiravoBook: owned(books.result),
      myInstitution: school && { ...school.result, tags: tagsOf(school.result) },
    };
    setStored('myInstitutionName', school?.result.institutionName);
  }

  /** Product types of the courses. */
  const ownCourseIds = computed(
    () => belongings.value?.myCourse.flatMap(({ erpProductId }) => erpProductId ?? []) ?? [],
  );
  const hasReport = computed(() => {
    const { mlId, pelloraId } = store.userInfo;
    return Boolean(mlId || pelloraId) || ownCourseIds.value.some((id) => productTypes.includes(id));
  });

  return { load, loadUnread, belongings, coin, unReadMailCount, failed, ownCourseIds, hasReport };
}
