import { BitmapData } from '#stage';
import { wholeFrame } from '#stage/picture';
import { described, type Media } from '../media';

/** What the buttons of the interface carry, as lines on a field of 24 × 24. */
const SIGNS: [name: RegExp, lines: string][] = [
  [/exit/i, 'M14 4H6v16h8M11 12h10M17 8l4 4l-4 4'],
  [/next|right|goOn/i, 'M4 12h15M13 6l6 6l-6 6'],
  [/left/i, 'M20 12H5M11 6l-6 6l6 6'],
  [/^up/i, 'M12 20V5M6 11l6-6l6 6'],
  [/^down/i, 'M12 4v15M6 13l6 6l6-6'],
  [/replay/i, 'M5.5 13a6.5 6.5 0 1 0 2-5.5M7 3v5h5'],
  [/pause/i, 'M8.5 6v12M15.5 6v12'],
  [/voice|speaker/i, 'M4 9v6h4l5 4V5L8 9zM17 8a6 6 0 0 1 0 8'],
  [/record/i, 'M9 6a3 3 0 0 1 6 0v6a3 3 0 0 1-6 0zM6 11a6 6 0 0 0 12 0M12 17v4'],
  [/play/i, 'M8 5v14l11-7z'],
  [/check|submit|finish/i, 'M5 12.5l4.5 4.5L19 7.5'],
];
const BUTTON = '#3c7fd6';
const LIT = '#f29b1d';
const GROUND = '#cfe6f5';
const CARD = '#fffdf5';
const EDGE = '#7d94b3';

const idOf = (address: string) => decodeURIComponent(address.slice(address.lastIndexOf('/') + 1));

/**
 * Takes the place of a picture that can't be had, so that everything can still be seen and pressed. The tables of an
 * activity tell the size; a picture of a lesson becomes an empty card.
 */
export function standInFor(key: string, address: string): BitmapData | undefined {
  const file = idOf(address);
  if (/_t\.jpg$/.test(file)) return undefined; // the end of a video, which goes on without it
  const media = described.get(file) ?? described.get(file.replace(/\.\w+$/, ''));
  const frames = media && framesOf(media);
  if (frames && !frames.length) return undefined;
  const [{ shows, width, height }] = frames ?? [{ shows: '', width: 100, height: 100 }];
  const picture = new BitmapData(
    width,
    height,
    key,
    frames?.map(({ name }) => wholeFrame(width, height, name)),
  );
  paint(picture.ctx, shows, width, height);
  return picture;
}

/** All frames of a sheet look alike. Other media have no picture that could be drawn. */
function framesOf(media: Media): { name: string; shows: string; width: number; height: number }[] {
  if (media.kind === 'picture') return [{ ...media, shows: media.name }];
  const { width, height } = 'width' in media ? media : { width: 0, height: 0 };
  if (media.kind === 'atlas')
    return Object.entries(media.frames).map(([name, shows]) => ({ name, shows, width, height }));
  return [];
}

const isColour = (word: string) => CSS.supports('color', word);

/** Without its picture a thing can still be told by its name. */
function write(ctx: CanvasRenderingContext2D, words: string[], width: number, height: number): void {
  const text = words.filter((word) => !/^(btn|bnt|button|light|card|box)$/.test(word)).join(' ');
  ctx.font = `${Math.min(height / 3, 24)}px "Century Gothic", sans-serif`;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = ctx.strokeStyle === '#ffffff' ? '#fff' : '#26395a';
  ctx.fillText(text, width / 2, height / 2, width * 0.85);
}

function paint(ctx: CanvasRenderingContext2D, name: string, width: number, height: number): void {
  const isButton = /(btn|bnt|button|arrow|glyph|point)/i.test(name);
  const isGround = /(bg|background)$/i.test(name) || width * height > 200_000;
  const edge = isGround ? 0 : 2;
  const size = Math.min(width, height);
  ctx.lineWidth = edge;
  ctx.strokeStyle = isButton ? '#ffffff' : EDGE;
  ctx.fillStyle = isButton ? (/light|down$/i.test(name) ? LIT : BUTTON) : isGround ? GROUND : CARD;
  const words = name
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .toLowerCase()
    .split(' ');
  const colour = words.length > 1 ? words.find(isColour) : undefined; // alone it may be the fruit
  if (colour) ctx.fillStyle = colour;
  ctx.beginPath();
  ctx.roundRect(
    edge,
    edge,
    width - 2 * edge,
    height - 2 * edge,
    isButton ? size / 2 : isGround ? 0 : size / 8,
  );
  ctx.fill();
  if (edge) ctx.stroke();

  const sign = isButton && SIGNS.find(([words]) => words.test(name))?.[1];
  if (!sign) {
    const shown = words.filter((word) => word !== colour);
    if (!isGround && size > 30 && !words.includes('panel')) write(ctx, shown, width, height);
    return;
  }
  const scale = (0.7 * size) / 24;
  ctx.translate(width / 2 - 12 * scale, height / 2 - 12 * scale);
  ctx.scale(scale, scale);
  ctx.lineWidth = 2.6;
  ctx.lineCap = ctx.lineJoin = 'round';
  ctx.stroke(new Path2D(sign));
}
