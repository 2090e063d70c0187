import { picture, say } from '#framework/media';

const question = (word: string, thing: string, before: string, after: string) => {
  const sentence = `${before}${word}${after}`;
  return {
    word,
    sound: say(word),
    question2: {
      image: picture(`${thing} card`, 360, 250),
      sentence: { text: `${before}____${after}`, sound: say(sentence) },
      time: sentence.split(' ').map(() => 380),
    },
  };
};

export default {
  questions: [
    question('wind', 'kite', 'The ', ' blows hard today.'),
    question('cloud', 'cloud', 'I see a white ', ' in the sky.'),
    question('storm', 'tornado', 'We stay inside when there is a ', '.'),
  ],
};
