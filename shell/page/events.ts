import { onScopeDispose } from 'vue';
import { usePage } from './hooks.ts';

/** Events from page to page, with what they carry. */
export interface AppEvents {
  /** A get-code button was tapped: the typed phone number. */
  readySetCode: [phone: string];
  /** Path of the picture that the cropper has made. */
  uAvatarCropper: [path: string];
  /** Asks the tab host for another tab. */
  changePage: [{ pageNum: number; tabIndex?: number; tab?: number; showAll?: boolean }];
  'web-share': [to: 'friend' | 'friendCircle'];
  /** A comment was published: work pages load again. */
  updatePage: [];
  /** The text from the comment layer. */
  sendComment: [text: string];
}

const events = new EventTarget();

export function sendAppEvent<N extends keyof AppEvents>(name: N, ...values: AppEvents[N]): void {
  events.dispatchEvent(new CustomEvent(name, { detail: values }));
}

/** Hears an event of another page: all the time, or only while the own page is shown. */
export function onAppEvent<N extends keyof AppEvents>(
  name: N,
  run: (...values: AppEvents[N]) => unknown,
  when: 'shown' | 'loaded' = 'loaded',
): void {
  const page = usePage();
  const hear = (event: Event) => {
    if (event instanceof CustomEvent && (when === 'loaded' || page.isShown)) run(...event.detail);
  };
  events.addEventListener(name, hear);
  onScopeDispose(() => events.removeEventListener(name, hear));
}
