/*
 * The closing sentence; the test counts sounds by its ending.
 */
import { say } from '#framework/media';

export default { letsGo: { sound: say("Now you know contractions. Click the arrow. Let's go!") } };
