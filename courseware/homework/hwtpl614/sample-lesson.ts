/*
 * A sample lesson with an opening sound and four sentences, where each sentence is spoken from the
 * same text that it carries.
 */
import { say } from '#framework/media';

const sentence = (text: string, duration: number) => ({ text, sound: say(text), duration });

export default {
  firstAudio: { sound: say('Listen to the sentence. Then read it aloud.') },
  questions: [
    sentence('I get up at seven.', 6),
    sentence('I brush my teeth and wash my face.', 7),
    sentence('My sister eats strawberries for breakfast, but I like bananas and a big glass of milk.', 12),
    sentence('Then we walk to school.', 6),
  ],
};
