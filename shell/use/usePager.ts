import { reactive } from 'vue';
import type { Answer } from '#shell/lib/api/calls';
import { useLatest } from './useLatest.ts';

interface Options<Row> {
  load: (page: number, size: number) => Promise<Answer<Row[]>>;
  /** The field that tells rows apart: a row that is there already is not added again. */
  key: keyof Row;
  size?: number;
  /** Size of all pages but the first, where it differs; the first is a multiple of it. */
  nextSize?: number;
  /** What shows that the list has ended: a page that is not full, an empty one, or `total` of the answer. */
  end?: 'short' | 'empty' | 'total';
}

/** One object: taken apart, it no longer changes. */
export interface Pager<Row> {
  rows: Row[];
  /** The list has ended and holds nothing. */
  readonly empty: boolean;
  ended: boolean;
  /** The last page could not be fetched; `more` tries it again. */
  failed: boolean;
  loading: boolean;
  /** Fetches the first page. The rows stay until it is there. */
  restart(): Promise<void>;
  /** Fetches the last page again, for rows that have come since. */
  refresh(): Promise<void>;
  more(): Promise<void>;
  /** Takes out the row with this key. The list goes on from the rows that are left. */
  remove(key: unknown): void;
}

/** A list that is fetched page by page. */
export function usePager<Row>(options: Options<Row>): Pager<Row> {
  const { load, key, size = 20, nextSize = size, end = 'short' } = options;
  const latest = useLatest();
  let pages = 0; // read so far, counted in pages of `nextSize`

  const pager: Pager<Row> = reactive({
    rows: [],
    get empty() {
      return this.ended && !this.rows.length;
    },
    ended: false,
    failed: false,
    loading: false,
    restart() {
      pages = 0;
      pager.ended = false;
      return fetch();
    },
    refresh() {
      pages = Math.max(pages - 1, 0);
      pager.ended = false;
      return fetch();
    },
    async more() {
      if (!pager.loading && !pager.ended) await fetch();
    },
    remove(gone: unknown) {
      pager.rows = pager.rows.filter((row) => row[key] !== gone);
      pages = Math.floor(pager.rows.length / nextSize);
    },
  });

  async function fetch() {
    const current = latest();
    const first = pages === 0;
    const asked = first ? size : nextSize;
    pager.loading = true;
    pager.failed = false;
    const answer = await load(pages + 1, asked);
    if (!current()) return;
    pager.loading = false;
    pager.failed = !answer.ok;
    if (!answer.ok) return;

    const rows = new Map(first ? [] : pager.rows.map((row) => [row[key], row]));
    for (const row of answer.result) if (!rows.has(row[key])) rows.set(row[key], row);
    pager.rows = [...rows.values()];
    pages += asked / nextSize;
    const ends = {
      short: answer.result.length < asked,
      empty: !answer.result.length,
      total: pages * nextSize >= (answer.total ?? 0),
    };
    pager.ended = ends[end];
  }
  return pager;
}
