import { computed, type Ref, ref } from 'vue';
import { device } from '#device';
import type { CourseCard } from '#shell/lib/api/goods';
import { toast } from '#shell/lib/messages';
import { onHide, usePage } from '#shell/page';
import { useStore } from '#shell/store';
import { useLatest, useTimers } from '#shell/use';
import type { ShownCourse } from './courseAccess.ts';
import { recommendVideo } from './recommendVideo.ts';

interface Options {
  /** Nothing until it has come. */
  course: Ref<ShownCourse | undefined>;
  isBought: Ref<boolean>;
  player: Ref<HTMLVideoElement | null>;
  /** Tells the user of a task that is done. False: there is none; nothing: nobody knows. */
  tellOfTask: () => Promise<boolean | undefined>;
}

const wifi = 3;
/** Seconds until the next episode. */
const pauseBetween = 5;

/** The episodes of a course: which one is chosen, whether it plays, and what comes after it. */
export function useEpisodes({ course, isBought, player, tellOfTask }: Options) {
  const store = useStore();
  const page = usePage();
  const { after, every } = useTimers({ onHide: true });

  const choose = ref(0);
  const episode = computed(() => course.value?.videos?.[choose.value]);
  const isOpen = (index: number) => isBought.value || index < (course.value?.freeCourseCount ?? 0);

  /** The player is shown; else the cover with a play button. */
  const isPlaying = ref(false);
  /** What stands over the cover: the next episode is near, there is none, or it has to be bought. */
  const panel = ref<'next' | 'end' | 'purchase'>();
  const time = ref(pauseBetween);

  /** Follows an episode that has ended, once the user has heard of a task that is done. */
  let following: (() => void) | undefined;
  let stopTimer = () => {};
  function halt() {
    stopTimer();
    following = undefined;
    if (panel.value === 'next') panel.value = undefined;
  }

  function cover() {
    halt();
    isPlaying.value = false;
    player.value?.pause();
  }
  onHide(cover);

  function playAfter(ms: number) {
    halt();
    panel.value = undefined;
    isPlaying.value = true;
    stopTimer = after(ms, () => {
      void store.completeTask(1);
      if (player.value?.error) player.value.load();
      player.value?.play().catch(() => {}); // Refused, it waits for a tap on its own button.
    });
  }
  function play() {
    if (isOpen(choose.value)) playAfter(50);
    else panel.value = 'purchase';
  }
  /** Without a tap, where that costs the user nothing. */
  function playByItself() {
    if (page.isShown && device.network.kind === wifi && isOpen(choose.value)) playAfter(100);
  }

  function select(index: number) {
    if (!isOpen(index)) return toast('您尚未解锁此课程');
    cover();
    panel.value = undefined;
    choose.value = index;
  }
  /** For another course. */
  function restart() {
    cover();
    panel.value = undefined;
    choose.value = 0;
  }

  async function ended() {
    if (document.fullscreenElement) void document.exitFullscreen();
    const told = tellOfTask();
    if (store.categoryId.hideH5PaymentEntrance) return;
    cover();
    following = leadOn;
    if ((await told) === false) goOn();
  }
  function goOn() {
    const run = following;
    following = undefined;
    run?.();
  }
  function leadOn() {
    const next = choose.value + 1;
    const isLast = next >= (course.value?.videos?.length ?? 0);
    if (!isLast) choose.value = next;
    if (!isOpen(next)) {
      panel.value = 'purchase';
      return;
    }
    void recommend();
    panel.value = isLast ? 'end' : 'next';
    if (isLast) after(1800, () => toast('课程全部完成'));
    else countDown();
  }
  function countDown() {
    time.value = pauseBetween;
    stopTimer = every(1000, () => {
      time.value--;
      if (!time.value) playAfter(500);
    });
  }

  /** Another course, for those who have to wait or are through. */
  const recommendData = ref<CourseCard>();
  const latest = useLatest();
  async function recommend() {
    const current = latest();
    recommendData.value = undefined;
    const found = course.value && (await recommendVideo(course.value.specificationId));
    if (current()) recommendData.value = found;
  }

  return {
    choose,
    episode,
    isPlaying,
    panel,
    time,
    recommendData,
    play,
    playByItself,
    cover,
    select,
    restart,
    ended,
    goOn,
  };
}
