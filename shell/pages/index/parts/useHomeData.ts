/*
 * Fetches what the home tab shows and splits it into the lists its sections need. `load` runs the
 * requests for home data, switches and, with an access token, coins and new tasks side by side.
 * The lists are computed from `home`, so they are empty until it has been fetched and follow it
 * afterwards. Some results go beyond the tab, into `globalData` and the store.
 */
import { computed, ref, shallowRef } from 'vue';
import { device } from '#device';
import type { Answer } from '#shell/lib/api/calls';
import { getPurchased } from '#shell/lib/api/goods';
import { getConfig, getIndex, type HomeData } from '#shell/lib/api/home';
import { getCoins } from '#shell/lib/api/user';
import { getTags } from '#shell/lib/api/video';
import { bannerPicture } from '#shell/lib/bannerPicture';
import { cancatResourcePath } from '#shell/lib/utils';
import { globalData, useStore } from '#shell/store';
import { useFetched } from '#shell/use';

/** `bannerType`: where a banner stands. */
const place = { swiper: 1, introduction: 2, advertisement: 3, personal: 4, quickEntry: 8 };

/** What the server puts on the home tab. `load` fetches all of it again; what can't be fetched stays. */
export function useHomeData() {
  const store = useStore();
  /** Specification ids of what the user has bought. */
  const purchased = shallowRef<string[]>([]);
  const coin = ref(0);

  // Both requests must succeed, as one failure fails the whole; if both fail, the answer for the
  // tags is the one passed on.
  const home = useFetched(async (): Promise<Answer<HomeData>> => {
    const [data, topics] = await Promise.all([getIndex(), getTags(0)]);
    if (!topics.ok || !data.ok) return topics.ok ? data : topics;
    const names = topics.result.map(({ id, tagName }) => [id, tagName]);
    // With tags `[{ id: 5, tagName: 'A' }]` the result is `{ 5: 'A' }`. Without tags the earlier
    // names stay in `globalData`, and the videos are left out of the result.
    if (names.length) globalData.studentShowTags = Object.fromEntries(names);
    return { ...data, result: { ...data.result, starVideos: names.length ? data.result.starVideos : [] } };
  });
  const bannersAt = (bannerType: number) =>
    home.value?.banners.filter((banner) => banner.bannerType === bannerType) ?? [];
  const booksOf = (courseType: number) =>
    home.value?.books.filter((book) => book.courseType === courseType) ?? [];

  async function loadHome() {
    // After a failure nothing below runs, so the marks of bought books and the personal banners
    // stay along with the old home data.
    if (!(await home.fetch())) return;
    // Emptied before the token is checked, so that a guest sees no marks from a user who was
    // logged in earlier.
    purchased.value = [];
    globalData.personalAds = bannersAt(place.personal).map((banner) => ({
      ...banner,
      cover: cancatResourcePath(banner.cover) ?? '',
      padCover: cancatResourcePath(banner.padCover),
    }));
    if (!store.tokenInfo.accessToken) return;
    const answer = await getPurchased();
    // Ids are kept as text because `gallery` compares them with `String(book.specificationId)`; a
    // number would never match there.
    if (answer.ok) purchased.value = answer.result.map(String);
  }
  async function loadSwitches() {
    const { platform, version } = device.app.info;
    // Platform and version go as one joined text: `ios` and `1.2.0` give `ios1.2.0`.
    const answer = await getConfig(platform + version);
    if (answer.ok) store.updateCategoryId(answer.result);
  }
  async function loadCoin() {
    const answer = await getCoins();
    // A failed request leaves the last known number in place.
    if (answer.ok) coin.value = answer.result.Coins;
  }
  async function load() {
    // A function, so that these requests start only when it is called, which needs an access
    // token. The `catch` keeps failing tasks from rejecting the `Promise.all` below.
    const ofUser = () => [loadCoin(), store.fetchNewTasks().catch(() => {})]; // the client has told why
    await Promise.all([loadHome(), loadSwitches(), ...(store.tokenInfo.accessToken ? ofUser() : [])]);
  }

  return {
    load,
    home,
    coin,
    list: computed(() =>
      bannersAt(place.swiper).map((banner) => ({ ...banner, image: bannerPicture(banner) })),
    ),
    quickEntry: computed(() => bannersAt(place.quickEntry)),
    introduce: computed(() => bannersAt(place.introduction)),
    advertiseData: computed(() => bannersAt(place.advertisement).at(0)),
    highQualityCourse: computed(() => home.value?.lessons.filter(({ isHighquality }) => isHighquality) ?? []),
    /** The first of the other courses has never stood here. */
    hot: computed(() => home.value?.lessons.filter(({ isHighquality }) => !isHighquality).slice(1) ?? []),
    gallery: computed(() =>
      booksOf(1).map((book) => ({
        ...book,
        alreadyBought: book.alreadyBought || purchased.value.includes(String(book.specificationId)),
      })),
    ),
    expand: computed(() => booksOf(3)),
    topicList: computed(() => home.value?.starVideos ?? []),
  };
}
