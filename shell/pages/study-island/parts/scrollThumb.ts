/** The thumb of a drawn scroll bar: its length, and how far it stands from the start of its track. */
export function scrollThumb(track: number, area: number, list: number, offset: number) {
  if (list <= area) return { length: track, start: 0 };
  const length = (area / list) * track;
  const room = track - length;
  return { length, start: Math.min((offset / (list - area)) * room, room) };
}
