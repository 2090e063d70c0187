/*
 * One comic with a question and three replies, of which the first fits; the sounds are made from
 * the same strings as the texts, so voice and writing agree and the lists match by index.
 */
import { picture, say } from '#framework/media';

const looks = (...names: string[]) => names.map((name) => picture(`comic ${name}`, 190, 260));
const replies = ["Yes, please! I'm so hungry!", 'It is a beautiful butterfly.', 'No, I have two brothers.'];
const line = 'Would you like a sandwich?';

export default {
  background: picture('schoolBg', 800, 600),
  personImage: {
    left: looks('girl-medium-light red', 'girl-medium purple', 'girl-light green'),
    right: looks('boy-medium blue', 'boy-medium-light orange', 'boy-light teal'),
  },
  leftText: line,
  leftTextSound: say(line),
  rightTextList: replies,
  rightTextSoundList: replies.map((text) => say(text)),
  fontSize: 24,
};
