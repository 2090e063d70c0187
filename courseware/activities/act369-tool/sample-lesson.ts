/*
 * A page to try the tool with: its first sentence has a place, a box and a tip, while the second
 * has none of them, so the tool stands it below the first.
 */
import { picture, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';
import type { Page } from './act369-tool';

const white = { color: '#ffffff', alpha: 1 };

const page: Page = {
  bg: { image: picture('beachBg', 800, 600) },
  sentences: [
    {
      text: escapeText('<p x="120" y="150">Look at the big wave!</p>'),
      x: 120,
      y: 150,
      sound: say('Look at the big wave!'),
      shapeConfig: [
        { ...white, type: 0, x: 260, y: 167, width: 320, height: 56 },
        { ...white, type: 3, x: 340, y: 205, width: 32, height: 28, rotation: -180, rotateValue: 180 },
      ],
    },
    { text: escapeText('<p>Let us swim.</p>'), sound: say('Let us swim.') },
  ],
};
export default page;
