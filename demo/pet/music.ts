/*
 * Makes the tracks and effects by adding up sine waves and noise, with no recordings. petSound
 * finds a name among the pieces or the effects, renders it to samples, and passes these through
 * evenedOut and wav. A piece goes through play and most effects through run; both place each note
 * with add, which mixes it into a buffer that starts as silence. Notes that reach past the end of
 * the buffer go on at its start.
 */
import { evenedOut, RATE, wav } from '../wav.ts';

/** What a note sounds like, by its pitch and the seconds since it began. */
type Voice = (pitch: number, t: number) => number;

const wave = (pitch: number, t: number) => Math.sin(2 * Math.PI * pitch * t);
/**
 * Overtones fade faster than the ground tone, so a note begins bright and ends soft. `satisfies`
 * checks each voice but keeps the names as literals, from which Line takes its allowed voices.
 */
const voices = {
  musicBox: (pitch, t) =>
    (wave(pitch, t) +
      0.35 * wave(pitch * 3, t) * Math.exp(-9 * t) +
      0.15 * wave(pitch * 5.4, t) * Math.exp(-22 * t)) *
    Math.exp(-3.2 * t),
  marimba: (pitch, t) => (wave(pitch, t) + 0.5 * wave(pitch * 4, t) * Math.exp(-24 * t)) * Math.exp(-6 * t),
  // Five harmonics, the higher ones weaker and shorter: the first fades at a rate of 5 a second,
  // the fifth at 14.6.
  ukulele: (pitch, t) =>
    [1, 2, 3, 4, 5].reduce(
      (sum, n) => sum + (wave(pitch * n, t) / n ** 1.3) * Math.exp(-(2.6 + 2.4 * n) * t),
      0,
    ),
  // The small shift of t sways the pitch about five times a second; the factor t * 18 lets the
  // note swell for a eighteenth of a second instead of starting with a click.
  flute: (pitch, t) =>
    (wave(pitch, t + 0.0006 * Math.sin(31 * t)) + 0.18 * wave(pitch * 2, t)) *
    Math.min(1, t * 18) *
    Math.exp(-1.7 * t),
  bass: (pitch, t) => (wave(pitch, t) + 0.3 * wave(pitch * 2, t)) * Math.min(1, t * 90) * Math.exp(-3.4 * t),
  // Two tones 0.4 % apart drift against each other: at 220 Hz they beat 0.88 times a second.
  pad: (pitch, t) =>
    (wave(pitch, t) + 0.5 * wave(pitch * 1.004, t)) * Math.min(1, t * 2.4) * Math.exp(-0.9 * t),
  bell: (pitch, t) => (wave(pitch, t) + 0.4 * wave(pitch * 2.76, t) * Math.exp(-5 * t)) * Math.exp(-2.4 * t),
  // Ignores the pitch. The remainder of a huge sine jumps about between -1 and 1 like noise, yet
  // is the same on each run.
  shaker: (_, t) => ((Math.sin(t * 91_733) * 43_758.5) % 1) * Math.exp(-70 * t),
} satisfies Record<string, Voice>;

interface Line {
  voice: keyof typeof voices;
  volume: number;
  /** Notes of equal length, as names ("C5", "F#4"); "-" is a rest, notes joined by "+" sound together. */
  notes: string;
  /** Beats for each note. */
  beats: number;
}
interface Piece {
  /** Beats a minute. */
  tempo: number;
  lines: Line[];
}

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
const pitchOf = (name: string) => {
  const sharp = name.includes('#') ? 1 : 0;
  // Counts semitones from A4: C5 gives 0 - 9 + 12 = 3, so 440 * 2 ** (3 / 12), about 523 Hz. The
  // octave is the last character alone, and only sharps are known, not flats.
  return 440 * 2 ** ((steps[name[0]] + sharp - 9 + 12 * (Number(name.at(-1)) - 4)) / 12);
};

const pieces: Record<string, Piece> = {
  // Spring hops over a meadow.
  chun: {
    tempo: 116,
    lines: [
      {
        voice: 'musicBox',
        volume: 0.9,
        beats: 0.5,
        notes: `G5 - E5 G5 C6 - B5 A5 G5 - E5 - D5 E5 G5 -  A5 - C6 A5 G5 - E5 G5 D5 - E5 F5 E5 - - -
          G5 - E5 G5 C6 - D6 C6 A5 - C6 - G5 A5 E5 -  F5 - A5 F5 E5 - G5 E5 D5 - G5 B4 C5 - - -`,
      },
      {
        voice: 'ukulele',
        volume: 0.34,
        beats: 1,
        notes: `- C4+E4+G4 - C4+E4+G4 - A3+C4+E4 - A3+C4+E4 - F3+A3+C4 - C4+E4+G4 - G3+B3+D4 - C4+E4+G4
          - C4+E4+G4 - C4+E4+G4 - F3+A3+C4 - C4+E4+G4 - F3+A3+C4 - C4+E4+G4 - G3+B3+D4 - C4+E4+G4`,
      },
      {
        voice: 'bass',
        volume: 0.55,
        beats: 2,
        notes: 'C3 G2 A2 E2 F2 C3 G2 C3 C3 G2 F2 C3 F2 C3 G2 C3',
      },
      { voice: 'shaker', volume: 0.1, beats: 0.5, notes: '- C4 C4 C4 '.repeat(16) },
    ],
  },
  // Winter turns in the snow: a waltz.
  dong2: {
    tempo: 132,
    lines: [
      {
        voice: 'bell',
        volume: 0.75,
        beats: 1,
        notes: `E5 - G5 B5 - A5 G5 - F#5 E5 - -  D5 - F#5 A5 - G5 F#5 - E5 D5 - -
          E5 - G5 B5 - C6 D6 - B5 G5 - -  A5 - G5 F#5 - D5 E5 - - - - -`,
      },
      {
        voice: 'musicBox',
        volume: 0.3,
        beats: 1,
        notes: `- G4+B4 G4+B4 - G4+B4 G4+B4 - G4+C5 G4+C5 - G4+C5 G4+C5 - F#4+A4 F#4+A4 - F#4+A4 F#4+A4 - G4+B4 G4+B4 - F#4+A4 F#4+A4
          - G4+B4 G4+B4 - G4+C5 G4+C5 - G4+B4 G4+B4 - G4+B4 G4+B4 - A4+C5 A4+C5 - F#4+A4 F#4+A4 - G4+B4 G4+B4 - G4+B4 G4+B4`,
      },
      {
        voice: 'pad',
        volume: 0.2,
        beats: 3,
        notes:
          'E3+B3 E3+B3 C3+G3 C3+G3 D3+A3 D3+A3 G3+D4 D3+A3 E3+B3 C3+G3 G3+D4 G3+D4 A3+E4 D3+A3 E3+B3 E3+B3',
      },
    ],
  },
  // Summer sways on the beach.
  xia3: {
    tempo: 108,
    lines: [
      {
        voice: 'marimba',
        volume: 0.9,
        beats: 0.5,
        notes: `A4 - C5 F5 - E5 D5 C5 D5 - - C5 A4 - - -  A#4 - D5 G5 - F5 E5 D5 C5 - E5 - F5 - - -
          A5 - G5 F5 - C5 D5 F5 G5 - F5 D5 C5 - - -  A#4 D5 F5 - A5 - G5 E5 F5 - C5 - F5 - - -`,
      },
      {
        voice: 'ukulele',
        volume: 0.36,
        beats: 0.5,
        notes: `${'F4+A4+C5 - - F4+A4+C5 - F4+A4+C5 F4+A4+C5 - '.repeat(2)}${'G4+A#4+D5 - - G4+A#4+D5 - G4+A#4+D5 G4+A#4+D5 - '}${'E4+G4+C5 - - E4+G4+C5 - F4+A4+C5 F4+A4+C5 - '}
          ${'F4+A4+C5 - - F4+A4+C5 - F4+A4+C5 F4+A4+C5 - '}${'F4+A#4+D5 - - F4+A#4+D5 - F4+A4+C5 F4+A4+C5 - '}${'F4+A#4+D5 - - F4+A#4+D5 - E4+G4+C5 E4+G4+C5 - '}${'F4+A4+C5 - - F4+A4+C5 - F4+A4+C5 F4+A4+C5 - '}`,
      },
      {
        voice: 'bass',
        volume: 0.6,
        beats: 1,
        notes: `F2 - C3 F2 F2 - C3 F2 G2 - D3 G2 C3 - F2 C3 F2 - C3 F2 A#2 - F2 C3 A#2 - C3 C3 F2 - C3 F2`,
      },
      { voice: 'shaker', volume: 0.12, beats: 0.5, notes: 'C4 - C4 C4 '.repeat(16) },
    ],
  },
  // Autumn strolls through the leaves.
  qiu4: {
    tempo: 88,
    lines: [
      {
        voice: 'flute',
        volume: 0.7,
        beats: 0.5,
        notes: `D5 - - E5 F#5 - A5 - B5 - A5 F#5 E5 - - -  D5 - - E5 F#5 - D5 - E5 - - - - - - -
          F#5 - - G5 A5 - D6 - B5 - A5 - F#5 - - -  G5 - F#5 E5 D5 - E5 F#5 D5 - - - - - - -`,
      },
      {
        voice: 'musicBox',
        volume: 0.36,
        beats: 0.5,
        notes: `D4 A4 F#4 A4 D4 A4 F#4 A4 G4 B4 D5 B4 A4 C#5 E5 C#5 B3 F#4 D4 F#4 G4 B4 D5 B4 A3 E4 C#4 E4 A4 E4 C#5 E4
          D4 A4 F#4 A4 F#4 A4 D5 A4 G4 B4 D5 B4 D4 F#4 A4 F#4 E4 G4 B4 G4 A3 E4 C#4 E4 D4 A4 F#4 A4 D5 A4 F#4 A4`,
      },
      {
        voice: 'bass',
        volume: 0.5,
        beats: 2,
        notes: 'D3 D3 G2 A2 B2 G2 A2 A2 D3 F#2 G2 D3 E2 A2 D3 D3',
      },
    ],
  },
};

/** A piece that can be played round and round: what still sounds at its end sounds on at its beginning. */
function play({ tempo, lines }: Piece): Float32Array {
  const beat = 60 / tempo;
  // Trimming matters: repeated patterns end in a blank, and an empty last entry would count as a
  // note whose pitch is NaN.
  const notesOf = ({ notes }: Line) => notes.trim().split(/\s+/);
  // The longest line sets the length, and shorter ones end in silence. The 64 half beats of "chun"
  // are 32 beats, at 116 a minute about 16.55 s.
  const length = Math.round(
    Math.max(...lines.map((line) => notesOf(line).length * line.beats)) * beat * RATE,
  );
  const samples = new Float32Array(length);
  for (const line of lines) {
    notesOf(line).forEach((chord, i) => {
      // A rest adds nothing, but its index still moves the later notes on.
      if (chord === '-') return;
      for (const name of chord.split('+')) add(samples, line, pitchOf(name), i * line.beats * beat);
    });
  }
  return samples;
}

function add(
  samples: Float32Array,
  { voice, volume }: Pick<Line, 'voice' | 'volume'>,
  pitch: number,
  from: number,
) {
  const start = Math.round(from * RATE);
  const sound: Voice = voices[voice];
  // Notes ring this long whatever their beats, so they overlap the ones that follow.
  const seconds = voice === 'shaker' ? 0.06 : 1.8;
  for (let i = 0; i < seconds * RATE; i++) {
    // Falls to 0 over the last twelfth of a second, so that the cut makes no click. The short
    // shaker is within that stretch from its start, at 0.72.
    const fading = Math.min(1, (seconds - i / RATE) * 12);
    // Adds instead of setting, since chords and lines share the buffer. The remainder carries a
    // tail round to the beginning, which makes a track loop without a gap.
    samples[(start + i) % samples.length] += sound(pitch, i / RATE) * volume * fading;
  }
}

/** A run of single notes: name, beginning in seconds. */
const run = (seconds: number, voice: Line['voice'], notes: [string, number][]) => {
  // Must outlast the last note by its 1.8 s, or the tail would be heard at the start: "buy" needs
  // 0.3 + 1.8 = 2.1 of its 2.4 s.
  const samples = new Float32Array(seconds * RATE);
  for (const [name, from] of notes) add(samples, { voice, volume: 1 }, pitchOf(name), from);
  return samples;
};
/**
 * Bites begin every 0.36 s, at 0, 0.36, 0.72 and 1.08; silence from 1.4 s on keeps a fifth from
 * starting. Each is a burst of noise over a thump whose pitch sinks from 150 Hz.
 */
const munch = (t: number) => {
  const bite = t % 0.36;
  const crunch = ((Math.sin(Math.floor(t * 5200) * 12.9898) * 43_758.5453) % 1) * Math.exp(-26 * bite);
  return t > 1.4
    ? 0
    : crunch + 0.5 * Math.sin(2 * Math.PI * (150 - 160 * bite) * bite) * Math.exp(-16 * bite);
};

const effects: Record<string, () => Float32Array> = {
  // Coins fall into a purse.
  buy: () =>
    run(2.4, 'bell', [
      ['B5', 0],
      ['E6', 0.09],
      ['G#6', 0.2],
      ['B6', 0.3],
    ]),
  eat: () => Float32Array.from({ length: 1.5 * RATE }, (_, i) => munch(i / RATE)),
  // No, thank you.
  error: () =>
    run(2.1, 'marimba', [
      ['E4', 0],
      ['C4', 0.2],
    ]),
  levelUp: () =>
    run(3.4, 'musicBox', [
      ...(['C5', 'E5', 'G5', 'C6', 'E6'].map((name, i) => [name, i * 0.11]) as [string, number][]),
      ...(['G5', 'C6', 'E6', 'G6'].map((name) => [name, 0.85]) as [string, number][]),
    ]),
};

/** A track or a sound of the pet as a WAV file. */
export function petSound(name: string): Uint8Array | undefined {
  // Own keys only: a name like "constructor" would otherwise find something inherited.
  if (Object.hasOwn(pieces, name)) return wav(evenedOut(play(pieces[name]), 0.5));
  return Object.hasOwn(effects, name) ? wav(evenedOut(effects[name](), 0.6)) : undefined;
}
