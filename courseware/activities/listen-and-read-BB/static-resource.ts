/*
 * Passes on four prompts of the read-on-my-own activity under their own names.
 */
import prompts from '../read-on-my-own/static-resource';

const { clickHereToOpenTheBook, clickhereToGoToNextPage, letsgo, openBookPic } = prompts;
export default { clickHereToOpenTheBook, clickhereToGoToNextPage, letsgo, openBookPic };
