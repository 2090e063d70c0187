/*
 * Sample data where the child asks: respondRoles is left out, so Comic takes askerRoles and puts
 * the child on the left. The single prop needs no list, as Comic accepts both.
 */
import { picture, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const person = (look: string) => image(`comic ${look}`, 212, 290);
const line = (text: string) => ({ text, sound: say(text) });

export default {
  bg: image('classroomBg', 768, 568),
  props: { x: 384, y: 480, ...image('umbrella', 120, 120) },
  asker: person('boy-light orange'),
  responder: person('girl-medium purple'),
  askerRoles: [person('boy-light orange'), person('girl-light green'), person('boy-medium blue')],
  question: line('Is this your umbrella?'),
  answer: line("Yes, it is. Thank you very much! It's raining."),
};
