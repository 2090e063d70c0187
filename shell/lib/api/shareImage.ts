import { quietFunctionsOf } from './client.ts';
import { posters } from './contract/outside.ts';

export type { CertificateRequest, PosterRequest } from './contract/outside.ts';

/** `generateImage` makes the certificate of a finished book. */
export const { getImage, generateImage } = quietFunctionsOf(posters);
