/*
 * Sample data where the child answers: respondRoles is filled, so Comic gives the child the right
 * side and the answer as its line. The props come as a list here, with one entry.
 */
import { picture, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const person = (look: string) => image(`comic ${look}`, 212, 290);
const line = (text: string) => ({ text, sound: say(text) });

export default {
  bg: image('calmBg', 768, 568),
  props: [{ x: 390, y: 470, ...image('butterfly', 120, 120) }],
  asker: person('girl-medium-light red'),
  responder: person('boy-medium blue'),
  respondRoles: [person('boy-medium blue'), person('girl-light green'), person('boy-light orange')],
  question: line("Look! What's that?"),
  answer: line("It's a butterfly! It's so beautiful!"),
};
