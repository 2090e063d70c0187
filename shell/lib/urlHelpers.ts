/** Whether a line of the text looks like the address of a web page; the scheme may be missing. */
export const IsURL = (text: string): boolean =>
  /^(?:https?:\/\/)?[\w.-]+?\.[\w.-][\w\-.~:/?#[\]@!$&'()*+,;=]+$/m.test(text);

/** The address at the start of a text, then its scheme, host, port, path, query and hash. */
export const AnalysisURL = (text: string): string[] | undefined =>
  /^(https?:\/\/)([a-z\d.]+)(:\d+)?([/a-z\d.]+)?(\?[a-z\d&=]*)?(#[a-z\d-]*)?/i
    .exec(text)
    ?.map((part) => part ?? '');

/** Whether the text is a full address with http or https: only those may be opened. */
export const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text) && URL.canParse(text);

/** A text as the full address of a web page: a missing scheme becomes https. Nothing for what is none. */
export function webAddressOf(text: string): string | undefined {
  if (!Number.isNaN(Number(text))) return undefined; // a browser reads 12.50 as the address 12.0.0.50
  const address = isWebAddress(text) ? text : `https://${text}`;
  return address === text || (IsURL(text) && isWebAddress(address)) ? address : undefined;
}
