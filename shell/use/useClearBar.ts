import { computed, ref, watch } from 'vue';
import { device } from '#device';
import { onPageScroll, onShow } from '#shell/page';

/**
 * For a page that begins in colour below a transparent `XyNavbar`: how far it has scrolled. The phone's own bar
 * is written in white until the page's bar has become white.
 */
export function useClearBar() {
  const scrollTop = ref(0);
  const onWhite = computed(() => scrollTop.value > 100);
  const colourBar = () => device.screen.barText(onWhite.value ? 'black' : 'white');
  onPageScroll((px) => (scrollTop.value = px));
  onShow(colourBar);
  watch(onWhite, colourBar);
  return scrollTop;
}
