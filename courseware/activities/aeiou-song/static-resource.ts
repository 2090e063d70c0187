/*
 * Supplies the spoken call that follows the song.
 */
import { say } from '#framework/media';

export default { clickLetsGo: say("Click the arrow. Let's go!", 'c55f8a31c5ad467ea6a60526714df878') };
