import { computed, onScopeDispose, ref } from 'vue';
import { device } from '#device';
import { onReady } from '#shell/page';

/** Portrait pages have a tablet's layout when the window is wider than this. */
const widestPhone = 551;

/** Size of the window in px: 0 until the page is ready, then always the present one. */
export function usePageWindow() {
  const page_windowWidth = ref(0);
  const page_windowHeight = ref(0);
  const isPad = computed(() => page_windowWidth.value > widestPhone);

  function measure() {
    const { width, height } = device.screen.size;
    page_windowWidth.value = width;
    page_windowHeight.value = height;
  }
  onReady(() => {
    measure();
    addEventListener('resize', measure);
  });
  onScopeDispose(() => removeEventListener('resize', measure));
  return { page_windowWidth, page_windowHeight, isPad };
}
