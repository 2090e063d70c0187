const HEADER = 44;

/** A sound file of one channel. The samples lie between −1 and 1. */
export function wavOf(samples: readonly number[], rate: number): ArrayBuffer {
  const size = samples.length * 2;
  const file = new DataView(new ArrayBuffer(HEADER + size));
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, i) => file.setUint8(at + i, letter.charCodeAt(0)));
  const long = (at: number, value: number) => file.setUint32(at, value, true);
  const short = (at: number, value: number) => file.setInt16(at, value, true);

  text(0, 'RIFF');
  long(4, HEADER - 8 + size);
  text(8, 'WAVEfmt ');
  long(16, 16); // length of the format, which follows
  short(20, 1); // plain samples
  short(22, 1); // channels
  long(24, rate);
  long(28, rate * 2); // bytes a second
  short(32, 2); // bytes a sample
  short(34, 16); // bits a sample
  text(36, 'data');
  long(40, size);
  samples.forEach((sample, i) => short(HEADER + 2 * i, Math.round(sample * 32_767)));
  return file.buffer;
}
