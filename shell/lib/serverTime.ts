/** How far the server's clock is ahead of the phone's, in ms. */
let ahead = 0;

/** An answer tells the time in whole seconds, and has been under way. */
const inexact = 3000;

/** Takes the time from the `Date` of an answer. A server may hide it: then the phone's clock counts. */
export function hearServerTime(date: string | null): void {
  const difference = Date.parse(date ?? '') - Date.now();
  if (Math.abs(difference - ahead) > inexact) ahead = Math.abs(difference) > inexact ? difference : 0;
}

/** What time it is for the server, whatever the phone's clock says. */
export const serverNow = (): number => Date.now() + ahead;
