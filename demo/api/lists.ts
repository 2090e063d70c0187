import { Answered } from './serve.ts';

/** One page of a list, with the number of all rows. Page and size come as text. */
export function pageOf<Row>(
  rows: Row[],
  page: string | number | undefined,
  size: string | number | undefined,
): Answered<Row[]> {
  const length = Number(size) || 20;
  const from = (Math.max(Number(page) || 1, 1) - 1) * length;
  return new Answered(rows.slice(from, from + length), { total: rows.length });
}

/** Rows in falling order. */
export const byFalling = <Row>(rows: Row[], value: (row: Row) => number | string): Row[] =>
  rows.toSorted((a, b) => {
    const [x, y] = [value(a), value(b)];
    if (x === y) return 0;
    return x < y ? 1 : -1;
  });
