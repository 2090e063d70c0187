/** The words of a name: 'nextBtnLight2' is next, btn, light, 2. What has blanks is a text; its words stay as they are. */
export const wordsOf = (name: string): string[] =>
  name.includes(' ')
    ? name.split(/\s+/).filter(Boolean)
    : name
        .replace(/([a-z])(?=[A-Z0-9])|([A-Z])(?=[A-Z][a-z])|(\d)(?=[A-Za-z])/g, '$& ')
        .split(/[\s_-]+/)
        .filter(Boolean)
        .map((word) => (word.length > 1 ? word.toLowerCase() : word));

/** A whole number below `count` that is always the same for a text. */
export function pick(text: string, count: number): number {
  let sum = 7;
  for (const letter of text) sum = (sum * 31 + letter.charCodeAt(0)) % 65521;
  return sum % count;
}
