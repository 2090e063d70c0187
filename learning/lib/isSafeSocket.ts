/** Whether the address leads to an encrypted server, or to the one that delivered the app. */
export const isSafeSocket = (url: string): boolean =>
  URL.canParse(url) && (url.startsWith('wss://') || new URL(url).hostname === location.hostname);
