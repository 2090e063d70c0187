/** What a chapter says of itself, without the records below it: the query of the lesson list. */
export const chapterQuery = (chapter: object): Record<string, string | string[]> =>
  Object.fromEntries(
    Object.entries(chapter)
      .filter(([, value]) =>
        [value].flat().every((one) => one !== null && one !== undefined && typeof one !== 'object'),
      )
      .map(([key, value]) => [key, Array.isArray(value) ? value.map(String) : String(value)]),
  );
