/*
 * Builds a four-page lesson in which one text serves both as a caption and as the source of its
 * picture, clip or sound. The duck page alone passes a fourth argument, which gives it a second
 * video and sets its pop flag.
 */
import { clip, picture, say } from '#framework/media';

/** `word` stands at the given place in its sentence. */
const page = (word: string, sentence: string, place: number, more?: string) => ({
  image: picture(word, 280, 200),
  video: clip(word),
  word,
  sound: say(word),
  sentence,
  sentenceSound: { sound: say(sentence) },
  lightIndexs: [place],
  popFlag: Boolean(more),
  popList: { video: more && clip(more) },
});

/**
 * Places count from 0: in `Can you hear the grasshopper sing?` the word is number 4.
 */
export default {
  isStartVideo: true,
  start: { video: clip('Can you jump like a frog? Come and see who is at the pond!') },
  longSound: { sound: say('Look, who is here?') },
  pages: [
    page('frog', 'The frog jumps into the water.', 1),
    page('duck', 'A duck swims on the pond.', 1, 'The duck says quack!'),
    page('dragonfly', 'The dragonfly has four wings.', 1),
    page('grasshopper', 'Can you hear the grasshopper sing?', 4),
  ],
};
