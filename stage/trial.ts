/*
 * Builds a scene with a row of bars that ring when touched and shapes to drag onto pale outlines.
 * The sounds are computed in memory, handed to the game as object URLs in preload, and played by
 * index once create has built the scene. Each drop settles whether its shape is placed; when all
 * are, a celebration runs on the game's own time and then puts the shapes back for another round.
 */
import { Easing, Game, type Graphics, type Text } from './index';
import { wavOf } from './wav';

/**
 * Bells share their index with NOTES. Shapes take every second colour, so three of them use 0, 2
 * and 4; a fourth would ask for index 6, which does not exist.
 */
const COLOURS = [0xff6b6b, 0xffa94d, 0xffd43b, 0x69db7c, 0x4dabf7, 0x9775fa];
const NOTES = [523, 587, 659, 784, 880, 1047];
const RATE = 22_050;

interface Toy {
  piece: Graphics;
  home: { x: number; y: number };
  /** Where it belongs. */
  place: { x: number; y: number };
  isPlaced: boolean;
}

type Draw = (shape: Graphics) => Graphics;

const SHAPES: Draw[] = [
  (shape) => shape.drawPolygon(starOf(62, 30)),
  (shape) => shape.drawCircle(0, 0, 108),
  (shape) => shape.drawRoundedRect(-50, -50, 100, 100, 14),
];

/**
 * A little scene to see whether a device draws, hears touches and sounds: bells to tap, and shapes to drag
 * to their places. Returns what ends it.
 */
export function startTrial(parent: HTMLElement): () => void {
  const sounds = NOTES.map((note) => URL.createObjectURL(bell(note)));
  const game: Game = new Game({
    parent,
    state: {
      // The keys are the indices as text, "0" to "5", and `ring` asks for the same ones.
      preload: () => sounds.forEach((address, note) => game.load.audio(`${note}`, address)),
      create: () => createScene(game),
    },
  });
  const resizing = new ResizeObserver(() => game.fit());
  void game.ready.then(() => {
    // An object URL keeps its blob in memory until it is revoked, but the loading in preload still
    // needs it, so this waits for `ready`.
    sounds.forEach((address) => URL.revokeObjectURL(address));
    resizing.observe(parent);
  });
  return () => {
    resizing.disconnect();
    game.destroy();
  };
}

function createScene(game: Game): void {
  const ground = game.add.graphics().beginFill(0xd0ebff).drawRect(0, 0, 800, 600);
  ground
    .beginFill(0xb2f2bb)
    .drawEllipse(180, 620, 420, 170)
    .beginFill(0x8ce99a)
    .drawEllipse(640, 640, 420, 190);
  const hint = game.add.text(400, 40, 'Tap the bells. Drag the shapes.', { fontSize: 30, fill: '#364fc7' });
  hint.anchor.set(0.5);

  const ring = (note: number) => game.sound.add(`${note}`).play();
  COLOURS.forEach((colour, note) => addBell(game, colour, note, () => ring(note)));
  const toys = SHAPES.map((draw, i) => addToy(game, draw, i));
  for (const toy of toys) {
    toy.piece.events.onDragStart.add(() => toy.piece.scale.set(1.15));
    toy.piece.events.onDragStop.add(() => {
      // This has to come first: it sets `isPlaced`, on which both the note and the check for the
      // end depend.
      drop(game, toy);
      ring(toy.isPlaced ? 5 : 0);
      if (toys.every(({ isPlaced }) => isPlaced)) celebrate(game, toys, hint, ring);
    });
  }
}

function addBell(game: Game, colour: number, note: number, ring: () => void): void {
  // Higher notes get shorter bars: 190 for note 0, 110 for note 5.
  const height = 190 - 16 * note;
  const bar = game.add.graphics(90 + 124 * note, 170);
  bar
    .lineStyle(5, 0xffffff)
    .beginFill(colour)
    .drawRoundedRect(-50, -height / 2, 100, height, 18);
  bar
    .lineStyle()
    .beginFill(0xffffff)
    .drawCircle(0, 22 - height / 2, 12)
    .drawCircle(0, height / 2 - 22, 12);
  bar.inputEnabled = true;
  // Built once and started at each tap. A start reads the current scale, so the bar springs from
  // 0.85 back to 1.
  const hop = game.add.tween(bar.scale).to({ x: 1, y: 1 }, 500, Easing.Elastic.Out);
  bar.events.onInputDown.add(() => {
    ring();
    bar.scale.set(0.85);
    hop.start();
  });
}

function addToy(game: Game, draw: Draw, index: number): Toy {
  const place = { x: 200 + 200 * index, y: 365 };
  // Homes are shifted by one, so that no shape starts below its own place: index 0 belongs at x
  // 200 but starts at 400, and the last one starts at 200.
  const home = { x: 200 + 200 * ((index + 1) % SHAPES.length), y: 520 };
  draw(game.add.graphics(place.x, place.y).lineStyle(4, 0x74c0fc).beginFill(0xffffff, 0.6));
  const piece = game.add.graphics(home.x, home.y);
  draw(piece.lineStyle(5, 0xffffff).beginFill(COLOURS[2 * index]));
  piece.inputEnabled = true;
  piece.drag = { toTop: true, bounds: { x: 0, y: 0, width: game.width, height: game.height } };
  return { piece, home, place, isPlaced: false };
}

/** A shape stays where it belongs; from everywhere else it slides home. */
function drop(game: Game, toy: Toy): void {
  const { piece, place, home } = toy;
  // Dropped 30 to the right and 40 below its place, a shape is 50 away and counts as placed.
  toy.isPlaced = Math.hypot(piece.x - place.x, piece.y - place.y) < 60;
  piece.scale.set(1);
  // A placed shape can't be dragged again until `celebrate` gives its input back.
  piece.inputEnabled = !toy.isPlaced;
  game.add
    .tween(piece)
    .to(toy.isPlaced ? place : home, 300, Easing.Cubic.Out)
    .start();
}

function celebrate(game: Game, toys: Toy[], hint: Text, ring: (note: number) => void): void {
  const words = hint.text;
  hint.text = 'Well done!';
  NOTES.forEach((_, note) => game.time.after(300 + 120 * note, () => ring(note)));
  // The delay of 300 lets the last shape finish sliding into place. The turn ends at 1500 and the
  // last note comes at 900, both before the reset at 2500.
  for (const { piece } of toys)
    game.add.tween(piece).to({ angle: 360 }, 1200, Easing.Back.InOut, 300).start();
  game.time.after(2500, () => {
    hint.text = words;
    for (const toy of toys) {
      // The turn ended at 360. From 0 the next celebration has a full turn to make again.
      toy.piece.angle = 0;
      toy.piece.position.set(toy.home.x, toy.home.y);
      toy.piece.inputEnabled = true;
      toy.isPlaced = false;
    }
  });
}

/** Corners of a star around the origin, its tip upwards. */
const starOf = (outer: number, inner: number): number[] =>
  Array.from({ length: 10 }, (_, i) => {
    const radius = i % 2 ? inner : outer;
    // Steps of 36 degrees, beginning at −90, which is upwards because y grows downwards.
    const angle = (i / 5 - 0.5) * Math.PI;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  }).flat();

function bell(frequency: number): Blob {
  const samples = Array.from({ length: RATE }, (_, i) => {
    const seconds = i / RATE;
    const wave = (times: number) =>
      Math.sin(2 * Math.PI * frequency * times * seconds) * Math.exp(-5 * times * seconds);
    // The first factor fades the sound in over 5 milliseconds, which avoids a click. The sum stays
    // within 0.5 × 1.4 = 0.7, inside the range that `wavOf` expects.
    return 0.5 * Math.min(1, seconds * 200) * (wave(1) + 0.4 * wave(2.76));
  });
  return new Blob([wavOf(samples, RATE)], { type: 'audio/wav' });
}
