/*
 * Supplies the background, the small and the large picture frame and the spoken call to go on.
 */
import { picture, say } from '#framework/media';

export default {
  bg: { image: picture('meadowBg', 800, 600) },
  img_picture: { image: picture('yellow panel', 314, 244) },
  img_picture_big: { image: picture('yellow panel', 492, 380) },
  clickLetsGo: { sound: say("Click the arrow. Let's go!") },
};
