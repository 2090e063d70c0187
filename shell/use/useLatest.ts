import { onUnload } from '#shell/page';

/**
 * Tells whether an answer still counts. It doesn't after a newer start, nor once the page has gone.
 *
 *     const current = latest();
 *     const answer = await getBooks();
 *     if (!current()) return;
 */
export function useLatest() {
  let starts = 0;
  let gone = false;
  onUnload(() => (gone = true));
  return () => {
    const mine = ++starts;
    return () => mine === starts && !gone;
  };
}
