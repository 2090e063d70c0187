/** Lists of the rows that share a value, by that value. */
export function groupBy<Row, Field extends keyof Row>(
  rows: readonly Row[],
  field: Field,
): Record<string, Row[]> {
  const groups: Record<string, Row[]> = {};
  for (const row of rows) (groups[String(row[field])] ??= []).push(row);
  return groups;
}
