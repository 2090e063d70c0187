/*
 * Draws a certificate as an SVG blob, with a fixed frame and medal around five lines of text, the
 * last of which is the day of drawing. `escape` and `line` prepare each text before it goes into
 * the template.
 */
import { today } from './time.ts';

/**
 * Writes the three signs that would break the XML as character numbers, so an ampersand becomes
 * &#38;. Quotes can stay, because the text stands between tags and not in an attribute.
 */
const escape = (text: string) => text.replace(/[<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`);
/**
 * x is the middle of the 900 wide picture, and centres the text only because the group around the
 * lines sets `text-anchor`. SVG text does not wrap, so each text stays on one line.
 */
const line = (y: number, size: number, colour: string, text: string) =>
  `<text x="450" y="${y}" font-size="${size}" fill="${colour}">${escape(text)}</text>`;

/** The picture that a child gets for what it has done, such as "读完了课本", and the name of that. */
export const drawCertificate = (name: string, done: string, what: string): Blob =>
  new Blob(
    [
      `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="640" viewBox="0 0 900 640">
<defs><path id="star" d="M0-46l13 28 30 4-22 21 6 30-27-15-27 15 6-30-22-21 30-4Z" stroke-width="14" stroke-linejoin="round"/></defs>
<rect width="900" height="640" rx="40" fill="#ffb84a"/><rect x="22" y="22" width="856" height="596" rx="28" fill="#fffaf0"/>
<rect x="42" y="42" width="816" height="556" rx="20" fill="none" stroke="#ffd88a" stroke-width="6" stroke-dasharray="2 16" stroke-linecap="round"/>
<use href="#star" transform="translate(100 106) scale(.6)" fill="#ffd45e" stroke="#ffd45e"/>
<use href="#star" transform="translate(800 106) scale(.6)" fill="#ff9f7a" stroke="#ff9f7a"/>
<use href="#star" transform="translate(100 534) scale(.6)" fill="#8fd867" stroke="#8fd867"/>
<use href="#star" transform="translate(800 534) scale(.6)" fill="#7fd3f2" stroke="#7fd3f2"/>
<g text-anchor="middle" font-family="sans-serif" font-weight="bold">
${line(150, 64, '#ff7f3c', 'Certificate')}
${line(244, 54, '#5a3a22', name)}
${line(308, 30, '#8a6a4c', done)}
${line(376, 46, '#1c78a8', what)}
${line(578, 24, '#8a6a4c', today())}
</g>
<path d="M422 486l-14 50 22-8 16 16 8-50ZM478 486l14 50-22-8-16 16-8-50Z" fill="#f0594a"/>
<circle cx="450" cy="456" r="48" fill="#ff9130"/><circle cx="450" cy="456" r="38" fill="#ffd45e"/>
<use href="#star" transform="translate(450 459) scale(.45)" fill="#fff" stroke="#fff"/>
</svg>`,
    ],
    { type: 'image/svg+xml' },
  );
