/*
 * Checks both directions of a page's query: `address` writes the values, then `read` takes the
 * address apart with `routeOf` and hands the raw texts to `PageQuery`.
 */
import { expect, test } from 'vitest';
import { address, PageQuery, routeOf } from './query.ts';

const read = (fullPath: string) => new PageQuery(routeOf(fullPath).query);

test('a page reads what another one has written', () => {
  const values = { name: '小星&芽=#1?', price: 12.5, isStar: false, gone: undefined };
  const written = address('/pages/dub/dub?id=3', values);
  const query = read(written);
  expect(query.text('name')).toBe(values.name);
  expect(query.number('price')).toBe(12.5);
  expect(query.text('isStar')).toBe('false');
  expect([query.has('isStar'), query.has('gone'), query.number('id')]).toEqual([true, false, 3]);
});

test('texts that were never encoded, or can not be read, do no harm', () => {
  const query = read('/pages/x?url=https://a.cn/?b=c&off=100%&id=&list={"a"&n=1e999&none=null');
  expect(query.text('url')).toBe('https://a.cn/?b=c');
  expect(query.text('off')).toBe('100%');
  // The texts lie in a `Map`, so a name that plain objects inherit is not found and the fallback
  // comes back.
  expect(query.text('constructor', 'missing')).toBe('missing');
  // `1e999` becomes Infinity, which is not finite, so 7 is returned.
  expect([query.number('id', 7), query.number('n', 7)]).toEqual([7, 7]);
  expect(query.json('list', (value): value is unknown[] => Array.isArray(value))).toBeUndefined();
  expect(query.has('none')).toBe(false);
});
