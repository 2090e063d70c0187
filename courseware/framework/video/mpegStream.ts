import { MPEG1, TS } from '@cycjimmy/jsmpeg-player';

const VIDEO = 0xe0;

/**
 * Decodes the pictures of an MPEG-1 transport stream. The caller brings the bytes, in any number of pieces,
 * and the time, so that a video can follow any clock.
 */
export class MpegStream {
  /** True while the picture that is due has not arrived. */
  isWaiting = false;
  /** True once the last picture has been shown for its time. */
  isOver = false;

  readonly #demuxer = new TS({});
  readonly #video = new MPEG1({ decodeFirstFrame: false });
  readonly #show: (image: ImageData) => void;
  #image?: ImageData;
  #planes?: [Uint8ClampedArray, Uint8ClampedArray, Uint8ClampedArray];
  #complete = false;
  #pictures = 0;

  /** `show` gets the picture that is due. It is drawn over by the next one. */
  constructor(show: (image: ImageData) => void) {
    this.#show = show;
    // The package's own search gives up at the first other code, and with it at the second group of pictures.
    const { bits } = this.#video;
    bits.findStartCode = (code) => {
      let found: number;
      do found = bits.findNextStartCode();
      while (found !== code && found !== -1);
      return found;
    };
    this.#video.connect({
      resize: (width, height) => (this.#image = new ImageData(width, height)),
      render: (...planes) => (this.#planes = planes),
    });
    this.#demuxer.connect(VIDEO, this.#video);
  }

  /** Takes the next bytes of the file. */
  write(bytes: Uint8Array) {
    this.#demuxer.write(bytes);
  }

  /** Says that no more bytes will come. */
  end() {
    this.#complete = true;
  }

  /** Shows the picture of this time, counted from the start; pictures before it are passed over. */
  showAt(seconds: number) {
    const due = Math.floor(seconds * (this.#video.frameRate ?? 1) + 1e-6) + 1;
    while (this.#pictures < due && this.#video.decode()) this.#pictures++;
    const isMissing = this.#pictures < due;
    this.isWaiting = isMissing && !this.#complete;
    this.isOver = isMissing && this.#complete;

    if (!this.#planes || !this.#image) return;
    paint(this.#image, ...this.#planes);
    this.#planes = undefined;
    this.#show(this.#image);
  }

  /** Goes back to the first picture. */
  rewind() {
    this.#video.seek(0);
    this.#pictures = 0;
    this.isWaiting = this.isOver = false;
  }
}

/** What each value of a plane adds to a colour, in 65,536ths. */
const shares = (factor: number, middle: number) =>
  Int32Array.from({ length: 256 }, (_, value) => Math.round(65_536 * factor * (value - middle)));

const LIGHT = shares(1.164, 16);
const RED = shares(1.596, 128);
const GREEN = { red: shares(-0.813, 128), blue: shares(-0.391, 128) };
const BLUE = shares(2.018, 128);

/**
 * Turns brightness and colour planes into pixels (BT.601). The planes are padded to multiples of 16; a colour
 * counts for two pixels beside each other and two below them.
 */
function paint(
  { width, height, data }: ImageData,
  luminance: Uint8ClampedArray,
  red: Uint8ClampedArray,
  blue: Uint8ClampedArray,
) {
  const stride = (width + 15) & ~15;
  for (let y = 0; y < height; y++) {
    let at = 4 * y * width;
    let from = y * stride;
    let colour = (y >> 1) * (stride >> 1);
    for (const end = from + width; from < end; colour++) {
      const r = RED[red[colour]];
      const g = GREEN.red[red[colour]] + GREEN.blue[blue[colour]];
      const b = BLUE[blue[colour]];
      for (let i = 0; i < 2; i++, at += 4) {
        const light = LIGHT[luminance[from++]];
        data[at] = (light + r) >> 16;
        data[at + 1] = (light + g) >> 16;
        data[at + 2] = (light + b) >> 16;
        data[at + 3] = 255;
      }
    }
  }
}
