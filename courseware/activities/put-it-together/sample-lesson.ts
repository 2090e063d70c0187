/**
 * Scatters five puzzle pieces and five letters, and sets six words in two columns: word 3,
 * "playground", lies at (430, 160).
 */
const words = ['girl', 'teacher', 'beach', 'playground', 'chair', 'umbrella'];

export default {
  puzzleXy: [
    { x: 385, y: -90 },
    { x: -200, y: 60 },
    { x: 300, y: -60 },
    { x: -285, y: 80 },
    { x: -250, y: -40 },
  ],
  wordXy: [
    { x: 120, y: -330 },
    { x: 330, y: -150 },
    { x: -220, y: -210 },
    { x: 110, y: -60 },
    { x: -380, y: -390 },
  ],
  word: words.map((word) => ({ word })),
  boxWord: words.map((_, i) => ({ x: 130 + 300 * (i % 2), y: 85 + 75 * Math.floor(i / 2) })),
};
