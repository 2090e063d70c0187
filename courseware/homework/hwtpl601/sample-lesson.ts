import { picture, say } from '#framework/media';
import { firstAudio } from '../looks';

const option = (name: string) => ({ image: picture(name, 140, 140), sound: say(name) });

export default {
  firstAudio,
  isRandom: true,
  page: [
    { title: 'Which animal can fly?', options: ['bird', 'pig', 'fish'].map(option) },
    {
      contentSound: { sound: say('Which fruit is yellow?') },
      options: ['banana', 'strawberry', 'grapes', 'cherries'].map(option),
    },
    { title: 'What do we wear on our feet?', options: ['shoe', 'hat'].map(option) },
  ],
};
