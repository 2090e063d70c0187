/*
 * Four pages for trying out the activity, each made from a word and its sentence.
 */
import { say } from '#framework/media';

/**
 * Times are estimated from the length of each word: "hive" gets 180 + 45 * 4 = 360.
 */
const page = (word: string, sentence: string) => ({
  word,
  wordSound: { sound: say(word) },
  sentence,
  sentenceSound: { sound: say(sentence.replaceAll('\n', ' ')) },
  times: (sentence.match(/[\w']+/g) ?? []).map((part) => 180 + 45 * part.length),
});

export default {
  pages: [
    page('wing', 'A beetle hides each soft wing\nunder a hard one.'),
    page('hive', 'Bees live in a hive.'),
    page('caterpillar', 'A caterpillar turns\ninto a butterfly.'),
    page('six', 'Every insect has six legs.'),
  ],
};
