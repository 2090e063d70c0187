import bold from '../fonts/gothic-bold.woff2?url';
import regular from '../fonts/gothic-regular.woff2?url';

const LONGEST_WAIT = 1000;

/** The fonts' own line is too low for texts of the page. */
const line = { ascentOverride: '100%', descentOverride: '22%', lineGapOverride: '0%' };

const faces = [
  new FontFace('Century Gothic', `url(${regular})`, line),
  new FontFace('Century Gothic', `url(${bold})`, { ...line, weight: 'bold' }),
  new FontFace('Century Gothic-Bold', `url(${bold})`, { ...line, weight: 'bold' }),
];

let loading: Promise<void> | undefined;

/** Resolves when the texts of an activity can be measured: the fonts are there, or they take too long. */
export const loadFonts = (): Promise<void> =>
  (loading ??= new Promise((resolve) => {
    setTimeout(resolve, LONGEST_WAIT);
    for (const face of faces) document.fonts.add(face);
    void Promise.allSettled(faces.map((face) => face.load())).then(() => resolve());
  }));
