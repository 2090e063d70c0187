/*
 * A lesson of four cards about one and more than one, in the shape that `HistoryHero` reads. The
 * helpers pair each text with its spoken form.
 */
import { clip, picture, say } from '#framework/media';

const spoken = (text: string) => ({ text, sound: say(text) });
/**
 * `light` must be written as it stands in `letter`, or no word turns blue. A line break is for the
 * eye only: speech gets a space instead. Without `thing` there is no `image` key at all.
 */
const card = (letter: string, light: string, paradox: number, thing?: string) => ({
  letter,
  sound: say(letter.replaceAll('\n', ' ')),
  lightHight: spoken(light),
  paradox,
  ...(thing && { image: picture(thing, 74, 74) }),
});

/**
 * `paradox` points into `options`: "women" has 1, which is "more than one".
 */
export default {
  pages: [
    card('Two women carry water.', 'women', 1),
    card('A child plays with a ball.', 'child', 0),
    card('The man builds a temple\nof white stone.', 'man', 0, 'classical-building'),
    card('All the sheep eat grass\nbeside the temple.', 'sheep', 1, 'ewe'),
  ],
  videoData: {
    start: clip('Be a history hero, and help to build a temple!'),
    end: clip('The temple is finished. What a hero you are!'),
  },
  staticResource: {
    startStage: {
      sounds: [
        say('Each card tells about people or animals long ago.'),
        say('Look at the blue word. Is it one, or more than one?'),
      ],
    },
    repeatSound: { sound: say('Is the blue word one, or more than one?') },
    options: ['one', 'more than one'].map(spoken),
    choiceSound: {
      positive: { sound: say('That is one.') },
      reverse: { sound: say('That is more than one.') },
    },
    answerWrong: { sound: say('Not quite.') },
    finishChoiceSound: { positive: spoken('One'), reverse: spoken('More than one') },
    lastPageCommon: { sound: say('Some words get no s when there is more than one.') },
  },
};
