/*
 * A lesson about favourite animals, with two practice entries and both optional films.
 */
import { clip, poster, say } from '#framework/media';

const card = (title: string, ...things: string[]) =>
  poster({ title, line: '', things, place: 'meadow', width: 800, height: 500 });

/**
 * One practice entry: the question and the answer are two separate sounds, while the film says
 * them in one go. The picture carries the answer as its title and shows the animal.
 */
const talk = (animal: string, answer: string) => ({
  video: clip(`What animal do you like? ${answer}`),
  img: card(answer, animal),
  sounds: [say('What animal do you like?'), say(answer)],
});

export default {
  startVideo: clip('Rock and talk! Rock and talk! Sing and talk with us!'),
  mainVideo: clip(
    'What animal do you like? I like monkeys! What animal do you like? I like elephants! They are big!',
  ),
  mainVideoImg: card('What animal do you like?', 'lion', 'monkey', 'elephant'),
  videoArray: [
    talk('monkey', 'I like monkeys!'),
    talk('elephant', 'I like elephants, because they are so big and strong!'),
  ],
  endVideo: clip('lion'),
};
