import { watch } from 'vue';
import { type ShareConfig, useStore } from '../store/index.ts';
import { eventBus } from './eventBus.ts';

/** Lets the child share something. Resolves with the coins for it, or with nothing when the box is closed. */
export function openShare(config: ShareConfig): Promise<number | undefined> {
  const store = useStore();
  store.SAVE_SHARE_CONFIG(config);
  store.TOGGLE_SHARE_BOX_SHOW(true);
  return new Promise((resolve) => {
    const end = (score?: number) => {
      offs.forEach((off) => off());
      store.TOGGLE_SHARE_BOX_SHOW(false);
      resolve(score);
    };
    const offs = [
      eventBus.on('handleShareComplete', end),
      watch(
        () => store.bottomShareBoxShow,
        () => end(),
      ),
    ];
  });
}
