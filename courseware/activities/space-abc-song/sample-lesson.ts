/*
 * Supplies a song film and nine letters, A to I, each with a hatch, an alien and its spoken name.
 * The hatches form three rows of three, one for each label in alienLabel.
 */
import { atlas, clip, picture, say } from '#framework/media';

const letters = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H', 'I'];

/**
 * The index runs over all nine letters, not within a row. E has index 4, so its panel is at 310,
 * 215 and its hatch, 80 and 70 further, at 390, 285.
 */
const hatch = (letter: string, i: number) => {
  // The frame names are those the hatch steps through, from open to shut.
  const frames = atlas(
    { frame0: 'transparent', frame1: 'blue line', frame2: 'blue card', frame3: 'blue card' },
    96,
    96,
  );
  return {
    bgPosition: { x: 90 + 220 * (i % 3), y: 50 + 165 * Math.floor(i / 3) },
    coverPosition: { x: 80, y: 70 },
    bg1: picture('purplePanel', 160, 140),
    bg2: picture('transparent', 160, 140),
    bg3: picture('transparent', 160, 140),
    cover: frames,
    closeJSON: frames,
    openJSON: frames,
    alien: picture('alien', 90, 90),
    pic: picture(`${letter} card`, 80, 80),
    sound: say(letter),
  };
};

export default {
  video: clip('A, B, C, D, E, F, G! Come to space with me and sing the ABC!'),
  bg: picture('galacticBg', 800, 600),
  alienLabel: ['left', 'middle', 'right'],
  baseImage: {
    left: picture('transparent', 800, 600),
    middle: picture('transparent', 800, 600),
    right: picture('transparent', 800, 600),
  },
  letters: [0, 1, 2].map((row) =>
    letters.slice(3 * row, 3 * row + 3).map((letter, i) => hatch(letter, 3 * row + i)),
  ),
  baseSound: {
    clickAnyLetter: say('Click any letter to meet an alien.'),
    say: say('This alien says'),
    quit: say("or click the arrow. Let's go!"),
    clickAnotherOr: say('Click another letter,'),
    clickAnother: say('Click another letter.'),
  },
  imageKey: ['bg', 'baseImage', 'bg1', 'bg2', 'bg3', 'alien', 'pic'],
  soundKey: ['baseSound', 'sound'],
};
