import { hideLoading, loading } from '#shell/lib/messages';
import type { useStore } from '../../store/index.ts';

/** Covers the screen while requests are under way. Each one tells of its begin and its end. */
export function showLoading(store: ReturnType<typeof useStore>, begins: boolean): void {
  if (begins) loading('请稍等...');
  store.SET_LOADING(begins);
  if (store.requestCount <= 0) hideLoading();
}
