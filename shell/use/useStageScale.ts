import { computed } from 'vue';
import { usePageWindow } from './usePageWindow.ts';

/** Landscape pages have a tablet's layout when the window is higher than this. */
const highestPhone = 551;
const phone = { long: 667, short: 375 };
const tablet = { long: 1024, short: 768 };

/** By how much a landscape page grows that was laid out for these screens. */
export function computeScale(width: number, height: number): number {
  const design = height > highestPhone ? tablet : phone;
  const long = Math.max(width, height) / design.long;
  const short = Math.min(width, height) / design.short;
  const fits = (long > 1 && short > 1) || (long < 1 && short >= 1) || (long >= 1 && short < 1);
  return fits ? Math.min(long, short) : Math.max(long, short);
}

/**
 * The factor by which a landscape page of fixed size is drawn, 1 until the page is ready. With a size of its
 * own the page always fits into the window as a whole.
 */
export function useStageScale(width?: number, height?: number) {
  const { page_windowWidth, page_windowHeight } = usePageWindow();
  return computed(() => {
    const [w, h] = [page_windowWidth.value, page_windowHeight.value];
    if (!w) return 1;
    return width && height ? Math.min(w / width, h / height) : computeScale(w, h);
  });
}
