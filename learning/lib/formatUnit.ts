/** A number with more than four digits is cut to ten-thousands: 12345 becomes "1.23w". */
export function formatUnit(value?: number): string {
  const text = String(value ?? '');
  return value === undefined || text.length <= 4 ? text : `${Math.floor(value / 100) / 100}w`;
}
