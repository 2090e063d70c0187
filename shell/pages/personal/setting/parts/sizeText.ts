const units = ['B', 'KB', 'MB', 'GB'];

/** A number of bytes for people. A unit takes over at a tenth of its size. */
export function sizeText(bytes: number): string {
  let size = bytes;
  let unit = 0;
  while (size >= 102.4 && unit < units.length - 1) {
    size /= 1024;
    unit++;
  }
  return size.toFixed(2).replace('.00', '') + units[unit];
}
