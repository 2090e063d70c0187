import { computed, ref, shallowRef } from 'vue';
import type { Id } from '#shell/lib/api/calls';
import {
  cancelCollect,
  collect,
  type FavouriteType,
  isCollect,
  type NewFavourite,
} from '#shell/lib/api/user';
import { BASE_URL_SHARE } from '#shell/lib/config';
import { toast } from '#shell/lib/messages';
import { cancatResourcePath } from '#shell/lib/utils';
import { address, usePage } from '#shell/page';
import { useStore } from '#shell/store';
import { once } from './once.ts';
import { useLatest } from './useLatest.ts';

interface Shown {
  sharingImgUrl?: string;
}

/** What is shared of the goods. `href`, when the link differs from that of most pages. */
interface ShareCard {
  title: string;
  summary: string;
  imageUrl?: string;
  href?: string;
}

interface Options<Goods extends Shown> {
  /** The specification that the page is opened with. */
  id: Id;
  /** Gives nothing when a request has failed. `before`: what the page shows of the same goods already. */
  load: (id: Id, before?: Goods) => Promise<Goods | undefined>;
  shareCard: (goods: Goods) => ShareCard;
  /** Absent: the page has no favourites. */
  favourite?: {
    type: FavouriteType;
    record: (goods: Goods) => Pick<NewFavourite, 'favoritesName' | 'favoritesDescription' | 'coverUrl'>;
  };
}

/** One piece of goods on a page of its own: its record, the card that is shared, and the user's favourite. */
export function useGoodsDetail<Goods extends Shown>({
  load,
  shareCard,
  favourite,
  ...opened
}: Options<Goods>) {
  const store = useStore();
  const { path } = usePage();

  const id = ref(opened.id);
  const goods = shallowRef<Goods>();
  /** The goods have not come, and nothing is shown. */
  const failed = ref(false);
  const latest = useLatest();

  /** Tells whether the record has come, and still counts. */
  async function reload(): Promise<boolean> {
    const current = latest();
    failed.value = false;
    void readFavourite();
    const record = id.value ? await load(id.value, goods.value) : undefined;
    if (!current()) return false;
    failed.value = !record && !goods.value;
    if (record) goods.value = record;
    return record !== undefined;
  }
  /** Shows other goods in the place of these. */
  function show(other: Id): Promise<boolean> {
    id.value = other;
    goods.value = undefined;
    favouriteId.value = undefined;
    return reload();
  }

  /** For `ModalShare`; nothing until the goods have come. */
  const share = computed(() => {
    if (!goods.value) return undefined;
    const { englishName = '', picture = '', institutionId = '' } = store.userInfo;
    const values = { specificationId: id.value, name: englishName, picture, institutionId };
    const { imageUrl, ...card } = shareCard(goods.value);
    return {
      href: address(BASE_URL_SHARE + path, values),
      imageUrl: cancatResourcePath(goods.value.sharingImgUrl || imageUrl),
      specificationId: id.value,
      pageUrl: path,
      ...card,
    };
  });

  const favouriteId = ref<number>();
  const collected = computed(() => favouriteId.value !== undefined);
  const latestFavourite = useLatest();

  async function readFavourite() {
    if (!favourite || !id.value || !store.tokenInfo.accessToken) return;
    const current = latestFavourite();
    const answer = await isCollect(favourite.type, id.value);
    if (answer.ok && current()) favouriteId.value = answer.result?.Id;
  }
  /** For a logged-in user only. */
  const toggleFavourite = once(async () => {
    if (!favourite || !goods.value) return;
    const current = latestFavourite();
    if (favouriteId.value !== undefined) {
      const answer = await cancelCollect(favouriteId.value);
      if (!answer.ok || !current()) return;
      favouriteId.value = undefined;
      toast('取消收藏成功', 1000);
    } else {
      const answer = await collect({
        userId: store.userInfo.studentId,
        favoritesType: favourite.type,
        favoritesProductId: id.value,
        ...favourite.record(goods.value),
      });
      if (!answer.ok || !current()) return;
      favouriteId.value = answer.result;
      toast('收藏成功', 1000);
    }
  });

  return { id, goods, failed, reload, show, share, collected, toggleFavourite };
}
