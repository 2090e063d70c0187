import { say } from '#framework/media';

const words = [
  ['exhausted', 'Exhausted means very, very tired.'],
  ['furious', 'Furious means very, very angry.'],
  ['delighted', 'Delighted means very, very happy.'],
];
const matches: [phrase: string, answer: number][] = [
  ['how you feel after a long, long walk', 0],
  ['how you feel when you get a puppy for your birthday', 2],
  ['how a bee feels when a bear takes its honey', 1],
  ['how you feel when all your friends come to your party', 2],
  ['how the firefighters feel when the fire is out', 0],
];

export default {
  words: words.map(([word, meaning]) => ({
    word,
    sound: say(word),
    explain: { word: meaning, sound: say(meaning) },
  })),
  matches: matches.map(([word, answer]) => ({ word, sound: say(word), answer })),
};
