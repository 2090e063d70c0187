/*
 * Takes one activity from its lesson to its reported result. `start` waits for the device, claims
 * the start, gets the lesson in time and hands it to the host or to a `CoursewareEntry`; the
 * activity answers through `window.nowSocket`, which leads by `takeResult` to `report`. The steps
 * share `state` and the signal `left`, which is asked after waits so that nothing goes on once the
 * page is gone. It has to be called within an effect scope, whose end ends the session.
 */
import { onScopeDispose, readonly, ref, watch } from 'vue';
import { CoursewareEntry } from '#courseware';
import { device } from '#device';
import { removeCourseware } from '#framework/data/hostPage';
import { toast } from '#shell/lib/messages';
import { HandledRequestError } from '../lib/api/HandledRequestError.ts';
import { showLoading } from '../lib/api/showLoading.ts';
import { playerInfo } from '../lib/playerInfo.ts';
import { claimStart, freeStart } from '../lib/startGuard.ts';
import { useStore } from '../store/index.ts';
import type { Host, HostSession, HostState, LessonResult } from './hostSession.ts';

/** Milliseconds until a lesson that has not come counts as lost. */
const patience = 15_000;

/**
 * Lets the child play one activity, and reports its result once. What fails can be tried again from the cover of
 * a lost connection. Ends with the page that called it.
 */
export function useHostSession<Reply>(host: Host<Reply>): HostSession {
  const store = useStore();
  const state = ref<HostState>('loading');
  const left = new AbortController();
  let entry: CoursewareEntry | undefined;
  // Whether the cover that shows was put up here; `uncover` leaves those of other requests alone.
  let isCovered = false;

  const exitCourse = { exit: leave };
  const nowSocket = { send: takeResult };
  Object.assign(window, { exitCourse, nowSocket });

  function tellPlayer(): void {
    const player = host.player?.() ?? playerInfo(host.applicationId);
    window.xyToken = player.token;
    window.applicationInfo = player;
  }
  // Acts when the refresh is over, not when it begins: only then is there a new token to pass on.
  watch(
    () => store.tokenRefreshing,
    (isRefreshing) => isRefreshing || tellPlayer(),
  );

  async function start(): Promise<void> {
    await device.ready;
    if (left.signal.aborted) return;
    if (host.applicationId !== undefined && !claimStart(host.applicationId)) return leave();
    // Not awaited, so that the engine and the lesson are fetched side by side.
    if (!host.start) CoursewareEntry.engine().catch(() => {}); // `load` tells of a failure
    const { key, json } = await lessonInTime();
    await host.prepare?.();
    if (left.signal.aborted) return;
    // Before the activity begins, since it may read the window straight away.
    tellPlayer();
    if (host.start) await host.start(json, key);
    else if (!(await play(key, json))) return;
    uncover();
    // A result may have come while the activity was still starting. Then the state is already
    // `reporting` or further and must not fall back.
    if (state.value === 'loading') state.value = 'running';
  }

  // Settles with whichever comes first: the lesson, the end of `patience` or the page being left.
  // The last two also abort the signal that the host got; the race ends even if the host ignores
  // it.
  function lessonInTime() {
    const late = new AbortController();
    const giveUp = (): void => late.abort(new Error('The lesson has not come'));
    const timer = setTimeout(giveUp, patience);
    left.signal.addEventListener('abort', giveUp);
    const givenUp = new Promise<never>((_, reject) => {
      late.signal.addEventListener('abort', () => reject(late.signal.reason));
    });
    return Promise.race([host.lesson(late.signal), givenUp]).finally(() => clearTimeout(timer));
  }

  async function play(key = '', json: object): Promise<boolean> {
    const isKnown = await CoursewareEntry.load(key);
    if (left.signal.aborted) return false;
    if (!isKnown) {
      toast('暂无课程信息');
      leave();
      return false;
    }
    removeCourseware();
    entry = new CoursewareEntry(key, json);
    return entry.ready;
  }

  /** One result counts; another one is taken only when its report has failed. */
  function takeResult(text: unknown): void {
    if (state.value !== 'loading' && state.value !== 'running') return;
    // Freed before the text is read, so a text without a record frees the start as well.
    freeStart();
    if (!host.report) return leave();
    const result = resultIn(text);
    if (result) void report(result);
    else toast('请求错误');
  }

  async function report(result: LessonResult): Promise<void> {
    // The cover calls this directly, past the check in `takeResult`; a second press ends here.
    if (!host.report || state.value === 'reporting') return;
    state.value = 'reporting';
    store.SET_LOADING(true); // the page itself shows that it waits
    const answer = await host.report(result);
    // Before the question whether the page is left, or the loading sign would outlast it.
    showLoading(store, false);
    if (left.signal.aborted) return;
    if (answer.ok) {
      uncover();
      state.value = 'reported';
      await host.reported?.(answer.result, result);
      return;
    }
    // Opens the way for a new result from the activity, besides the repeat from the cover.
    state.value = 'running';
    if (!answer.shown) toast(answer.message || '请求错误');
    cover(() => report(result));
  }

  function cover(refreshFb: () => unknown): void {
    isCovered = true;
    store.SET_WRAPPER_HIDE_PERMIT(false);
    store.TOGGLE_REFRESH_WRAPPER({ isShow: true, refreshFb });
  }
  function uncover(): void {
    if (isCovered) store.TOGGLE_REFRESH_WRAPPER(false);
    isCovered = false;
  }

  // Another request got lost. Its cover would begin the activity anew, and the child has seen a message.
  watch(
    () => ['running', 'reported'].includes(state.value) && store.refreshShow && !store.refreshFb,
    (isInTheWay) => isInTheWay && store.TOGGLE_REFRESH_WRAPPER(false),
  );

  function leave(): void {
    if (state.value === 'left') return;
    end();
    host.leave();
  }

  // Ends without telling the host, for a page that is already going; `leave` adds `host.leave`.
  // The globals are compared first, because a later session may have put its own there.
  function end(): void {
    state.value = 'left';
    left.abort();
    freeStart();
    uncover();
    entry?.cancel();
    removeCourseware();
    if (window.exitCourse === exitCourse) window.exitCourse = undefined;
    if (window.nowSocket === nowSocket) window.nowSocket = undefined;
  }
  onScopeDispose(() => state.value === 'left' || end());

  start().catch((error: unknown) => {
    if (left.signal.aborted) return;
    console.error(error);
    if (!(error instanceof HandledRequestError)) toast('网络无响应，请稍后重试');
    // Lets the reloaded page claim the start again.
    freeStart();
    cover(() => device.webview.reload());
  });
  return { state: readonly(state), leave };
}

/** The record in the text that an activity sends: "getnextcourse {…}". */
function resultIn(message: unknown): LessonResult | undefined {
  // From the first opening brace to the last closing one, so nested objects stay whole. Without
  // braces this is slice(-1, 0), an empty text, which fails to parse and gives undefined.
  const text = String(message);
  try {
    const record = JSON.parse(text.slice(text.indexOf('{'), text.lastIndexOf('}') + 1));
    return typeof record.CurrentTimeSpans === 'number' ? record : undefined;
  } catch {
    return undefined;
  }
}
