/**
 * Turns samples into the bytes of a 16-bit WAV file and back, and scales them to a common height.
 */
export const RATE = 16_000;
const HEADER = 44;

/** Mono samples between -1 and 1 as a WAV file. */
export function wav(samples: Float32Array): Uint8Array {
  const file = new DataView(new ArrayBuffer(HEADER + samples.length * 2));
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, i) => file.setUint8(at + i, letter.charCodeAt(0)));
  text(0, 'RIFF');
  // This size leaves out the first 8 bytes: one second of sound makes 32,044 bytes and gives
  // 32,036 here. `true` stands for little-endian, which the format asks for.
  file.setUint32(4, file.byteLength - 8, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true);
  file.setUint16(22, 1, true);
  file.setUint32(24, RATE, true);
  file.setUint32(28, RATE * 2, true);
  file.setUint16(32, 2, true);
  file.setUint16(34, 16, true);
  text(36, 'data');
  file.setUint32(40, samples.length * 2, true);
  // Without the limits a sample above 1 would wrap around to a negative number.
  samples.forEach((sample, i) =>
    file.setInt16(HEADER + i * 2, Math.max(-1, Math.min(1, sample)) * 32_767, true),
  );
  return new Uint8Array(file.buffer);
}

/** The samples of such a file. */
export function samplesOf(file: Uint8Array): Float32Array {
  // The bytes may be a section of a larger buffer, hence the offset.
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  return Float32Array.from(
    { length: (file.byteLength - HEADER) >> 1 },
    (_, i) => view.getInt16(HEADER + i * 2, true) / 32_768,
  );
}

/** Brings the loudest sample to a set height. */
export function evenedOut(samples: Float32Array, peak = 0.6): Float32Array {
  // The tiny start value keeps silence from being divided by zero.
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
  return samples.map((sample) => (sample * peak) / loudest);
}
