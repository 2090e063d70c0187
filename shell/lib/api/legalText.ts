/*
 * Turns the text check declared beside the video contract into a callable function.
 */
import { functionsOf } from './client.ts';
import { legalText } from './contract/video.ts';

export const { getLegalText } = functionsOf(legalText);
