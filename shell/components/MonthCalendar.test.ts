/*
 * Mounts the calendar by itself, with a fixed today, a first allowed day and one marked day, then
 * goes back a month and chooses a day. What it emits is gathered in one list, so the order of
 * events is checked as well.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { createApp, h } from 'vue';
import MonthCalendar from './MonthCalendar.vue';

test('days lie below their weekdays, and those to come are shut', async () => {
  const place = document.body.appendChild(document.createElement('div'));
  const seen: unknown[] = [];
  const app = createApp(() =>
    h(MonthCalendar, {
      ...{ today: '2026-03-01', min: '2026-02-10', marks: ['2026-02-11'] },
      onChoose: (day: string) => seen.push(day),
      onMonth: (year: number, month: number) => seen.push([year, month]),
    }),
  );
  app.mount(place);
  // Runs after a failed test too, so that no calendar stays behind in the document.
  onTestFinished(() => {
    app.unmount();
    place.remove();
  });
  const day = (date: string) => page.getByRole('button', { name: date });
  // Counts from 0 and passes over the spans. The 31st at 30 means that no empty cell stands before
  // the 1st.
  const cellOf = (date: string) =>
    [...place.querySelectorAll('.days > :not(span)')].indexOf(day(date).element());
  expect(cellOf('2026-03-31')).toBe(30); // 1 March 2026 is a Sunday
  await expect.element(day('2026-03-01')).toHaveTextContent('今');
  await expect.element(day('2026-03-02')).toBeDisabled();
  await expect.element(page.getByRole('button', { name: '下个月' })).toBeDisabled();

  await page.getByRole('button', { name: '上个月' }).click();
  // One day before `min`, so the lower bound shuts days as today does at the other end.
  await expect.element(day('2026-02-09')).toBeDisabled();
  await expect.element(day('2026-02-11')).toHaveClass('marked');
  await day('2026-02-28').click();
  // Months count from 1 here, unlike in a `Date`: February is 2.
  expect(seen).toEqual([[2026, 2], '2026-02-28']);
});
