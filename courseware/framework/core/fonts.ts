import { page } from '#stage';
import bold from '../fonts/gothic-bold.woff2?url';
import regular from '../fonts/gothic-regular.woff2?url';

const LONGEST_WAIT = 1000;

/** The fonts' own line is too low for texts of the page. */
const line = { ascentOverride: '100%', descentOverride: '22%', lineGapOverride: '0%' };

const faces = [
  new FontFace('Century Gothic', `url(${regular})`, line),
  new FontFace('Century Gothic-Bold', `url(${bold})`, { ...line, weight: 'bold' }),
];

/** Resolves when the texts of an activity can be measured: the fonts are there, or they take too long. */
export const fontsReady: Promise<void> = new Promise((resolve) => {
  page.clock.timeout(resolve, LONGEST_WAIT);
  const loading = faces.map((face) => {
    document.fonts.add(face);
    return face.load();
  });
  void Promise.allSettled(loading).then(() => resolve());
});
