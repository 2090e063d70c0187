/*
 * Pins down the small rules of the shell with tables of inputs and results: display texts,
 * addresses, prices, speech and timing helpers. Time stands still at noon on a fixed day, which
 * makes ages and "how long ago" predictable. Timers move only when a test advances them, so the
 * tests of pauses and repeated looks take no real time.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { pages } from '#shell/page';
import { ageFormat, distanceLabel, formatDate, formatNumber, maskPhone } from './filters';
import {
  openOrderConfirm,
  orderTotals,
  type OrderLine,
  priceText,
  unitPrice,
  validityText,
} from './goodsRules';
import { debounce, getDeepCopy, getQueryString, guid, makeQuery } from './helpers';
import { pollUntil } from './pollUntil';
import { recorderSettings, remark, wordTokens } from './speech';
import { AnalysisURL, IsURL, isWebAddress } from './urlHelpers';
import { cancatResourcePath } from './utils';

// The time has no zone and is read as local, like the times in the rows below, so the differences
// are the same in whichever zone the tests run.
beforeEach(() => vi.useFakeTimers({ now: new Date('2026-08-20T12:00:00') }));
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('display texts', () => {
  // Months appear only beside full years: eleven months give "0岁". From June 2023 it is 38 months,
  // less 36 for three years, which leaves 2.
  test.for([
    ['2025-09-20', '0岁'],
    ['2023-08-20', '3岁'],
    ['2023-06-20', '3岁2个月'],
    ['', '未设置'],
  ])('born %s: %s', ([birthday, text]) => expect(ageFormat(birthday, '未设置')).toBe(text));

  // The rows sit at the limits: 299 seconds are still "刚刚", and so is a future time, whose
  // difference is negative. One second short of three days counts as 2 days; exactly three days
  // give the date.
  test.for([
    ['2026-08-20T11:55:01', '刚刚'],
    ['2026-08-21T11:55:01', '刚刚'],
    ['2026-08-20T11:00:01', '59分钟前'],
    ['2026-08-19T12:00:01', '23小时前'],
    ['2026-08-17T12:00:01', '2天前'],
    ['2026-08-17T12:00:00', '8月17日'],
    ['2025-12-31T12:00:00', '2025年12月31日'],
    ['soon', ''],
    [undefined, ''],
  ])('%s was %s', ([time, text]) => expect(formatDate(time)).toBe(text));

  // 99,999 is still divided by ten thousand and rounded, hence "10.0w".
  test.for([
    [9999, 9999],
    [12_345, '1.2w'],
    [99_999, '10.0w'],
    [undefined, undefined],
  ] as const)('%s is counted as %s', ([count, text]) => expect(formatNumber(count)).toBe(text));

  // Metres are cut, kilometres are rounded to a tenth: 1260 becomes 13 tenths, and 9960 becomes
  // 100 tenths, written without a decimal.
  test.for([
    [99, '<100m'],
    ['523.9', '523m'],
    [1260, '1.3km'],
    [9960, '10km'],
    [10_001, '>10km'],
  ] as const)('%s m is %s', ([distance, text]) => expect(distanceLabel(distance)).toBe(text));

  test('the middle of a phone number is hidden', () => expect(maskPhone('13812345678')).toBe('138****5678'));
});

describe('addresses', () => {
  test.for([
    ['https://www.example.com/a?b=1', true],
    ['example.com/a', true],
    ['not an address\nexample.com/a', true],
    ['/pages/base/base', false],
    ['example', false],
    ['https://exam ple.com/', false],
  ] as const)('%s looks like a web page: %s', ([text, answer]) => expect(IsURL(text)).toBe(answer));

  test('only http and https may be opened', () => {
    expect(
      ['http://localhost:5173/a', 'https://a.cn', 'javascript:alert(1)', '//a.cn', 'http://'].map(
        isWebAddress,
      ),
    ).toEqual([true, true, false, false, false]);
  });

  test('an address is taken apart', () => {
    // The whole match comes first, then its six parts. What follows the space is dropped.
    expect(AnalysisURL('http://a.cn:80/b?c=1#d-e and more')).toEqual([
      'http://a.cn:80/b?c=1#d-e',
      'http://',
      'a.cn',
      ':80',
      '/b',
      '?c=1',
      '#d-e',
    ]);
    // Parts that are absent come as empty strings, not as `undefined`.
    expect(AnalysisURL('https://a.cn')?.slice(3)).toEqual(['', '', '', '']);
    expect(AnalysisURL('see http://a.cn')).toBeUndefined();
  });

  test('paths get the folder of covers in front, full addresses stay', () => {
    expect(cancatResourcePath('img/a.png', 'https://b.cn/')).toBe('https://b.cn/img/a.png');
    expect(cancatResourcePath('https://c.cn/a.png')).toBe('https://c.cn/a.png');
    expect(cancatResourcePath('')).toBeUndefined();
  });

  test('queries are written raw and read decoded', () => {
    expect(makeQuery({ a: 1, b: 'x y', c: undefined })).toBe('?a=1&b=x y&c=');
    expect(makeQuery()).toBe('?');
    const before = location.href;
    // Changes the address without loading the page, which would end the test. A plus is read as a
    // space, an empty value isn't found, and "%E5" alone is no complete character, so it stays as
    // written.
    history.replaceState(history.state, '', '?name=%E5%B0%8F+%E7%A6%BE&empty=&bad=%E5#d');
    expect([getQueryString('name'), getQueryString('empty'), getQueryString('bad')]).toEqual([
      '小 禾',
      null,
      '%E5',
    ]);
    // The address is shared with the tests that follow, so it is put back.
    history.replaceState(history.state, '', before);
  });
});

describe('goods', () => {
  const line: OrderLine = {
    id: 0,
    specificationId: 1,
    goodsName: '绘本',
    specificationName: '十册',
    description: '',
    coverImgUrl: 'a.png',
    stock: 9,
    price: 59.9,
    presentPrice: 49.9,
    goodsNumber: 2,
    expressPrice: 10,
    shoppingCartType: 2,
  };

  test('the sums of an order are exact; only the first line has freight', () => {
    const other = { ...line, price: 20, presentPrice: 20, goodsNumber: 1, coins: 5, expressPrice: 8 };
    // List prices are 2 × 59.9 + 20 = 139.8, and the reduction is 2 × 10 = 20, which leaves 119.8.
    // The freight of 10 is added to the list total and to the reductions; the 8 of the second line
    // doesn't count.
    expect(orderTotals([line, other])).toEqual({
      totalMoney: 139.8,
      totalNum: 3,
      totalCoin: 5,
      goodsTotalOff: '20.00',
      roadMoney: 10,
      roadMoneyTotalOff: 10,
      totalMoneyAndRoad: 149.8,
      onlyGoodOff: 119.8,
      lastPayMoney: 119.8,
      goodsAndRoadOff: 30,
    });
    // With nothing left to pay the result is a string, not the number 0.
    expect(orderTotals([{ ...line, presentPrice: 0 }]).lastPayMoney).toBe('0.00');
  });

  test('an order for coins alone says so', () => {
    const push = vi.spyOn(pages, 'push').mockResolvedValue(true);
    void openOrderConfirm([{ ...line, presentPrice: 0, coins: 120 }], { isCart: true });
    expect(push.mock.lastCall?.[1]).toMatchObject({ isCart: 1, isMiravoCoinPay: true });
    void openOrderConfirm([line]);
    // `toEqual` ignores keys that are `undefined`, so the two flags may be present without a
    // value.
    expect(push.mock.lastCall?.[1]).toEqual({ dataList: JSON.stringify([line]) });
  });

  test('members pay less; coins and money stand together', () => {
    const prices = { memberPrice: 8, nonMemberPrice: 10 };
    expect([undefined, 1, 2, 4].map((role) => unitPrice(prices, role))).toEqual([10, 10, 8, 8]);
    expect([priceText(20, 9.9), priceText(20, 0), priceText(0, '9.90')]).toEqual([
      '20币+¥9.9',
      '20币',
      '¥9.90',
    ]);
  });

  // 16:00 UTC is midnight of the next day in China. Without the time the date is cut from the text
  // and stays 31 January; an end that has no "T" is shown as it came.
  test.for([
    [0, undefined, false, '永久'],
    [12, undefined, false, '12个月'],
    [-1, '2027-01-31T16:00:00Z', false, '至2027-01-31'],
    [-1, '2027-01-31T16:00:00Z', true, '至2027-02-01 00:00:00'],
    [-1, '2027-01-31', true, '至2027-01-31'],
    [-1, undefined, true, ''],
  ] as const)('validity %s until %s (time %s): %s', ([type, end, time, text]) =>
    expect(validityText(type, end, { time })).toBe(text),
  );
});

describe('speech', () => {
  test('a sentence is cut into words, marks and gaps', () => {
    // The empty strings stand for the gaps, and one more ends the list. The apostrophe stays
    // inside its word.
    expect(wordTokens("Don't stop, É!")).toEqual(["Don't", '', 'stop', ',', '', 'É', '!', '']);
  });

  test('remarks change above 90, 70 and 50', () => {
    // The limits themselves belong to the lower remark: 90 is no longer "Excellent".
    expect([91, 90, 70, 50].map((score) => remark(score).split(/[!~]/)[0])).toEqual([
      'Excellent',
      'Amazing',
      'Well done',
      'Try again',
    ]);
  });

  test('the recorder takes its best rate and a known format', () => {
    expect(recorderSettings({ rates: [16_000, 44_100], formats: ['amr', 'aac', 'wav'] })).toEqual({
      sampleRate: '44100',
      format: 'wav',
    });
    expect(recorderSettings({ rates: [], formats: [] })).toEqual({ sampleRate: '48000', format: undefined });
  });
});

describe('helpers', () => {
  test('random ids', () => {
    // The "u" replaces the first of 32 characters, so 31 random ones remain.
    expect(guid()).toMatch(/^u[\dA-Za-z]{31}$/);
    expect(guid(0, false)).toMatch(/^[\dA-F]{8}-[\dA-F]{4}-4[\dA-F]{3}-[89AB][\dA-F]{3}-[\dA-F]{12}$/);
    expect(guid(20, false, 2)).toMatch(/^[01]{20}$/);
  });

  test('debounced calls of one function share their pause', () => {
    const run = vi.fn<(tap: number) => void>();
    // Each call makes a new wrapper, but the pending timer is kept under `run`. The second call at
    // 100 ms therefore cancels the first, and `run` gets only 2, a full 200 ms later.
    debounce(run)(1);
    vi.advanceTimersByTime(100);
    debounce(run)(2);
    vi.advanceTimersByTime(199);
    expect(run).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(run.mock.calls).toEqual([[2]]);
  });

  test('a deep copy shares nothing', () => {
    const value = { list: [{ a: 1 }], none: null };
    const copy = getDeepCopy(value);
    copy.list[0].a = 2;
    expect(value).toEqual({ list: [{ a: 1 }], none: null });
  });

  test('looking again ends with a result, after enough looks, or when it is stopped', async () => {
    const read = vi.fn<() => Promise<number | undefined>>().mockResolvedValue(undefined);
    const never = pollUntil(read, { every: 500, times: 3 });
    // The looks fall at 0, 500 and 1000 ms. The asynchronous form lets promises settle between
    // timers; otherwise the next delay would not be set in time.
    await vi.advanceTimersByTimeAsync(5000);
    expect([await never, read.mock.calls.length]).toEqual([undefined, 3]);

    // The first look brings nothing and the second, at 500 ms, brings 7.
    const found = pollUntil(read.mockResolvedValueOnce(undefined).mockResolvedValue(7), {
      every: 500,
      times: 3,
    });
    await vi.advanceTimersByTimeAsync(500);
    expect(await found).toBe(7);

    const stop = new AbortController();
    const stopped = pollUntil(read, { first: 500, every: 500, times: 3, signal: stop.signal });
    // The signal is checked after the delay and before the look. `read` would bring 7 by now, so
    // `undefined` shows that its result was never used.
    stop.abort();
    await vi.advanceTimersByTimeAsync(500);
    expect(await stopped).toBeUndefined();
  });
});
