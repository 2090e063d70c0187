/*
 * Holds what is said after the video has been shown.
 */
import { say } from '#framework/media';

export default {
  clickLetsGo: {
    sound: say("Watch it again, or click the arrow. Let's go!", 'c55f8a31c5ad467ea6a60526714df878'),
  },
};
