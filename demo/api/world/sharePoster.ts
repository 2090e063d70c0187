/*
 * Draws the poster for sharing a work as one SVG. The cover and the avatar are fetched first and
 * written into it as data, then the heading, title and names are laid over fixed places on a
 * canvas of 600 by 900. A picture that can't be fetched is left out, and the poster is still
 * drawn.
 */
import type { PosterRequest } from '#shell/lib/api/shareImage';

/**
 * One pass over the text, so the & of a new reference isn't replaced again: "<" becomes "&#60;".
 * Hides the global function of the same name in this module.
 */
const escape = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A drawing is an image of its own, which can't fetch others: they go into it. */
async function inlined(address: string | undefined, origin: string): Promise<string> {
  // The origin completes relative addresses, which fetch can't resolve by itself on a server. A
  // failed connection counts as no answer.
  const answer = address ? await fetch(new URL(address, origin)).catch(() => undefined) : undefined;
  // An empty string stands for "no picture"; it also covers answers such as a 404, whose body is
  // no image.
  if (!answer?.ok) return '';
  // btoa takes a string in which each character is one byte. Going byte by byte avoids passing a
  // whole picture as arguments of a single call, which can exceed the engine's limit.
  const bytes = Array.from(new Uint8Array(await answer.arrayBuffer()), (byte) => String.fromCharCode(byte));
  return `data:${answer.headers.get('content-type')};base64,${btoa(bytes.join(''))}`;
}

const headings = { 1: '我的学员秀', 2: '我的星芽作品集', 3: '一起来参加话题', 4: '我的配音作品' };
const perLine = 13;

/** The picture that is shared of a work, of a child's works, or of a topic. */
export async function drawSharePoster(request: PosterRequest, origin: string): Promise<Blob> {
  const { type, title = '', name, institution, heats, videos } = request;
  // Neither picture needs the other, so they are fetched at the same time.
  const [cover, avatar] = await Promise.all([
    inlined(request.cover, origin),
    inlined(request.avatar, origin),
  ]);
  // There is room for two lines: a title of 20 characters is split into 13 and 7, and whatever
  // follows the 26th is dropped. An empty second line is removed.
  const lines = [title.slice(0, perLine), title.slice(perLine, 2 * perLine)].filter(Boolean);
  // For a topic the figures take the place of the names. Otherwise a missing name or institution
  // goes together with its dot.
  const about = type === 3 ? `${heats}热度 · ${videos}参与` : [name, institution].filter(Boolean).join(' · ');
  const text = (x: number, y: number, size: number, colour: string, words: string) =>
    `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}">${escape(words)}</text>`;
  // Gives the empty source back as it is, so no <image> without a picture gets into the drawing.
  // The shape is the id of a clipPath in the defs below.
  const picture = (x: number, y: number, width: number, height: number, shape: string, source: string) =>
    source &&
    `<image x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice" clip-path="url(#${shape})" href="${source}"/>`;
  // What comes later covers what came before, so the backgrounds have to precede the pictures and
  // the texts. The pale panel behind the cover and the circle behind the avatar stay visible when
  // these are missing.
  const drawn = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="900" viewBox="0 0 600 900">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#ff8a4c"/><stop offset="1" stop-color="#ffc46b"/></linearGradient>
<clipPath id="cover"><rect x="50" y="130" width="500" height="400" rx="24"/></clipPath><clipPath id="face"><circle cx="92" cy="716" r="42"/></clipPath></defs>
<rect width="600" height="900" fill="url(#sky)"/><circle cx="560" cy="40" r="120" fill="#fff" fill-opacity=".16"/><circle cx="20" cy="880" r="150" fill="#fff" fill-opacity=".16"/>
<g font-family="PingFang SC,Microsoft YaHei,Noto Sans SC,sans-serif" font-weight="bold">
${text(50, 88, 40, '#fff', headings[type])}
<rect x="26" y="106" width="548" height="690" rx="36" fill="#fff"/><rect x="50" y="130" width="500" height="400" rx="24" fill="#f3efe9"/>
${picture(50, 130, 500, 400, 'cover', cover)}
${lines.map((line, i) => text(50, 590 + i * 46, 36, '#333', line)).join('')}
<circle cx="92" cy="716" r="42" fill="#ffe3b3"/>${picture(50, 674, 84, 84, 'face', avatar)}
${text(154, 727, 28, '#5f5f5f', about)}
${text(50, 856, 30, '#fff', '星芽乐园 · 每天进步一点点')}
</g></svg>`;
  return new Blob([drawn], { type: 'image/svg+xml' });
}
