/*
 * Supplies the background, two panels of equal width but different height, and a spoken call to go
 * on.
 */
import { picture, say } from '#framework/media';

export default {
  bg: { image: picture('meadowBg', 800, 600) },
  img_picture_and_text: { image: picture('yellow panel', 498, 490) },
  img_picture_or_text: { image: picture('yellow panel', 498, 382) },
  clickLetsGo: { sound: say("Click the arrow. Let's go!") },
};
