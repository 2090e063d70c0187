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

/** Turns brightness and colour planes into pixels (BT.601). The planes are padded to multiples of 16. */
function paint(
  { width, height, data }: ImageData,
  luminance: Uint8ClampedArray,
  red: Uint8ClampedArray,
  blue: Uint8ClampedArray,
) {
  const stride = (width + 15) & ~15;
  for (let y = 0, at = 0; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      const colour = (y >> 1) * (stride >> 1) + (x >> 1);
      const light = 1.164 * (luminance[y * stride + x] - 16);
      const cr = red[colour] - 128;
      const cb = blue[colour] - 128;
      data[at] = light + 1.596 * cr;
      data[at + 1] = light - 0.813 * cr - 0.391 * cb;
      data[at + 2] = light + 2.018 * cb;
      data[at + 3] = 255;
    }
  }
}
