/*
 * Supplies the words of the kitchen story and its evidence, whose order must stay handprint,
 * mother, jacket, because the search finds them by index.
 */
import { say } from '#framework/media';

const found = (text: string) => ({ text, sound: say(text.replaceAll('\n', ' ')) });

export default {
  sister: 'It was Tim!',
  howDoyou: 'How do you know?',
  evidence: [
    found('A handprint on the\nfridge: it is as small\nas the hand of Tim.'),
    found('A quote. Mum says:\n"It was Tim!"'),
    found("Tim's jacket lies\non the table."),
  ],
};
