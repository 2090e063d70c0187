/*
 * Computes sound effects from formulas instead of recordings. Each effect pairs a length with a
 * function from time to amplitude; effectOf picks one by the words in a name, and playEffect
 * samples it, evens it out and packs it as WAV. Nothing depends on chance, so the same name and
 * length give the same samples.
 */
import { evenedOut, RATE, wav } from './wav';
import { wordsOf } from './words';

type Wave = (seconds: number) => number;

/**
 * The pitch plus a softer octave above it, dying away exponentially: with fading 5 about 37% is
 * left after 0.2 seconds.
 */
const tone =
  (pitch: number, fading = 5): Wave =>
  (t) =>
    (Math.sin(2 * Math.PI * pitch * t) + 0.3 * Math.sin(4 * Math.PI * pitch * t)) * Math.exp(-fading * t);

/** Notes one after another, as half tones above the middle C. */
const melody =
  (notes: number[], length: number, fading = 5): Wave =>
  (t) => {
    // Past the last note this is undefined and the melody falls silent. The test must be for
    // undefined, since 0 is a note itself. The remainder of t restarts the fading with each note.
    const note = notes[Math.floor(t / length)];
    return note === undefined ? 0 : tone(262 * 2 ** (note / 12), fading)(t % length);
  };

/** Noise that is always the same; the pitch says how bright it is. */
const noise =
  (pitch: number): Wave =>
  (t) => {
    // Slides in a straight line between random values, as many per second as the pitch says.
    const step = Math.floor(t * pitch);
    const share = t * pitch - step;
    return random(step) * (1 - share) + random(step + 1) * share;
  };
/**
 * The remainder keeps its sign in JavaScript, so values lie between -1 and 1.
 */
const random = (index: number) => (Math.sin(index * 12.9898) * 43_758.5453) % 1;

const wave = (turns: number) => Math.sin(2 * Math.PI * turns);
/**
 * Rises from 0 to 1 at half the length and back to 0, which avoids a click at either end. An
 * effect that uses it should pass its own seconds.
 */
const swell = (t: number, length: number) => Math.sin((Math.PI * t) / length) ** 2;
const hands = noise(7000);
const wind = noise(3500);
const rumble = noise(900);

/** How the instruments of a band sound; all tunes fit together. */
const instruments: Record<string, (pitch: number) => Wave> = {
  piano: (pitch) => tone(pitch, 4),
  guitar: (pitch) => (t) =>
    (wave((pitch / 2) * t) + 0.6 * wave(pitch * t) + 0.5 * wave(1.5 * pitch * t)) * Math.exp(-7 * t),
  // The shift by 0.05 lets a note of 0.25 seconds run from 0.05 to 0.3 of the swell, so it starts
  // and ends at the same low level instead of at nothing.
  keyboard: (pitch) => (t) => Math.sign(wave(pitch * t)) * 0.5 * swell(t + 0.05, 0.35),
  // Of the notes in SCALE, 9 and 12 lie above 400, at about 441 and 524, and become a bright hit;
  // the lower ones become a thud.
  drums: (pitch) => (t) =>
    pitch > 400 ? hands(t) * Math.exp(-30 * t) : (rumble(t) + wave(80 * t)) * Math.exp(-14 * t),
};
/** Eight bars, from the highest tone to the lowest one. */
const bars = [12, 11, 9, 7, 5, 4, 2, 0].map((note, i) => ({
  words: `xylophone${'abcdefgh'[i]}`,
  seconds: 0.5,
  wave: tone(523 * 2 ** (note / 12), 8),
}));
const SCALE = [0, 2, 4, 7, 9, 12];
const NOTE = 0.25;
const tunes = Object.entries(instruments).flatMap(([name, play]) =>
  [...'abcdefghij'].map((letter, tune) => ({
    words: name + letter,
    seconds: 16 * NOTE,
    // Each letter walks through the scale in its own pattern: for 'a' the first notes are 0, 4, 0,
    // 0, 4. Every tune starts on note 0.
    wave: (t: number) => {
      const i = Math.floor(t / NOTE);
      return play(262 * 2 ** (SCALE[(i * (tune + 1) + i * i) % SCALE.length] / 12))(t % NOTE);
    },
  })),
);

/** What a name asks for, tested from above: "wrongBell" is a wrong answer. */
const effects: { words: string; seconds: number; wave: Wave }[] = [
  ...bars,
  ...tunes,
  { words: 'silence', seconds: 0.6, wave: () => 0 },
  { words: 'doorbell', seconds: 1.1, wave: melody([16, 12], 0.5, 4) },
  {
    words: 'trombone',
    seconds: 1,
    // The pitch is the slope of the phase, 150 - 60t, so it slides from 150 down to 90 within the
    // second.
    wave: (t) => wave(150 * t - 30 * t * t) + 0.6 * wave(300 * t - 60 * t * t),
  },
  {
    words: 'gong',
    seconds: 1.8,
    wave: (t) => (wave(98 * t) + 0.6 * wave(147 * t) + 0.4 * wave(233 * t)) * Math.exp(-2 * t),
  },
  { words: 'glass', seconds: 0.7, wave: (t) => hands(t) * Math.exp(-12 * t) + 0.5 * tone(3100, 9)(t) },
  { words: 'horn', seconds: 0.7, wave: (t) => wave(330 * t) + 0.7 * wave(660 * t) + 0.5 * wave(990 * t) },
  { words: 'dolphin', seconds: 0.9, wave: (t) => wave(1900 * t + 30 * wave(3 * t)) * swell(t, 0.9) },
  /** An insect's wings; can be repeated without a gap. */
  { words: 'humming', seconds: 1, wave: (t) => (0.3 + 0.1 * wave(8 * t)) * Math.sign(wave(190 * t)) * 0.5 },
  { words: 'ambulance', seconds: 1.6, wave: (t) => wave((t % 0.8 < 0.4 ? 440 : 587) * t) },
  /** Music to play to, for most of a minute. */
  {
    words: 'dance',
    seconds: 45,
    // 16 notes of 0.35 seconds last 5.6, after which the tune starts again; change one of these
    // numbers and the others must follow.
    wave: (t) => melody([0, 7, 4, 7, 5, 9, 7, 4, 0, 7, 4, 7, 5, 2, -5, 0], 0.35, 6)(t % 5.6),
  },
  {
    words: 'wrong false error buzz fail miss bad',
    seconds: 0.5,
    wave: (t) => Math.sign(Math.sin(2 * Math.PI * (t < 0.2 ? 180 : 130) * t)) * Math.exp(-3 * t),
  },
  {
    words: 'applause clap cheer cheers crowd bravo',
    seconds: 2,
    // The two sines make the clapping flutter between 40% and full strength.
    wave: (t) => hands(t) * swell(t, 2) * (0.4 + 0.6 * Math.abs(Math.sin(37 * t) * Math.sin(23 * t))),
  },
  {
    words: 'song music tune chant melody band jingle theme',
    seconds: 6,
    wave: melody([0, 4, 7, 4, 5, 9, 12, 9, 7, 11, 14, 11, 12, 7, 4, 7, 0, 4, 7, 12], 0.3, 4),
  },
  {
    words: 'win won success finish fanfare prize great complete end over',
    seconds: 1.4,
    wave: melody([0, 4, 7, 12, 7, 12, 12], 0.2, 4),
  },
  {
    words: 'right correct ding bell star coin good true points score',
    seconds: 0.7,
    wave: melody([12, 19, 24], 0.14, 6),
  },
  { words: 'click press tap button btn select tick key', seconds: 0.08, wave: tone(900, 60) },
  {
    words: 'whoosh slide scroll move roll fly turn page wind swipe open close door flip in out',
    seconds: 0.5,
    wave: (t) => wind(t) * swell(t, 0.5),
  },
  {
    words: 'boom explosion explode crash bang hit drum thunder fall drop shot shoot cannon fire blast block',
    seconds: 0.8,
    wave: (t) => (rumble(t) * 0.6 + Math.sin(2 * Math.PI * 70 * t)) * Math.exp(-6 * t),
  },
  {
    words: 'boing jump spring bounce hop',
    seconds: 0.5,
    // The slope of the phase is 220 + 1000t, so the pitch climbs to 720 by the end, not to 470.
    wave: (t) => Math.sin(2 * Math.PI * (220 + 500 * t) * t) * Math.exp(-4 * t),
  },
  {
    words: 'pop bubble balloon splash water',
    seconds: 0.2,
    wave: (t) => Math.sin(2 * Math.PI * (300 + 2500 * t) * t) * Math.exp(-14 * t),
  },
];
/**
 * For names that match no effect: two notes, then 0.2 seconds of silence.
 */
const chime = { seconds: 0.6, wave: melody([7, 12], 0.2) };

const effectOf = (name: string) => {
  const words = wordsOf(name);
  // The first match in the table wins, whatever the order in the name: with both win and song in
  // it, song is played, as its entry stands higher.
  return effects.find((effect) => effect.words.split(' ').some((word) => words.includes(word))) ?? chime;
};

export const effectSeconds = (name: string) => effectOf(name).seconds;

/** A short sound without words, chosen by its name, as a WAV file. */
export function playEffect(name: string, length?: number): Uint8Array {
  const { seconds: whole, wave } = effectOf(name);
  // A given length replaces the effect's own, even when it is 0. If it is longer, a melody adds
  // silence, while the dance goes on repeating.
  const seconds = length ?? whole;
  return wav(
    evenedOut(
      Float32Array.from({ length: seconds * RATE }, (_, i) => wave(i / RATE)),
      0.5,
    ),
  );
}
