/** Lesson files escape characters in marked-up texts: "%3C" for "<", "%u4F60" for "你". Any other "%" stays. */
export const unescapeText = (text: string): string =>
  text.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, long?: string, short?: string) =>
    String.fromCharCode(parseInt(long ?? short ?? '', 16)),
  );

export const escapeText = (text: string): string =>
  text.replace(/[^\w@*+\-./]/g, (character) => {
    const code = character.charCodeAt(0).toString(16).toUpperCase();
    return code.length > 2 ? `%u${code.padStart(4, '0')}` : `%${code.padStart(2, '0')}`;
  });

/** Text in the form of a page's address. Malformed text is shown as it is. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
