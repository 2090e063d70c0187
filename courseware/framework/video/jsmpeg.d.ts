/** The parts of the package that `mpegStream.ts` uses; it ships no types. */
declare module '@cycjimmy/jsmpeg-player' {
  interface BitBuffer {
    findNextStartCode(): number;
    findStartCode(code: number): number;
  }
  interface Decoder {
    readonly bits: BitBuffer;
    /** Decodes one picture or one piece of sound; false when the next one has not arrived. */
    decode(): boolean;
    seek(seconds: number): void;
  }
  interface Screen {
    resize(width: number, height: number): void;
    render(luminance: Uint8ClampedArray, red: Uint8ClampedArray, blue: Uint8ClampedArray): void;
  }
  interface Speaker {
    play(rate: number, left: Float32Array, right: Float32Array): void;
  }
  const JSMpeg: {
    Demuxer: {
      TS: new (options: object) => {
        connect(stream: number, to: Decoder): void;
        write(bytes: Uint8Array): void;
      };
    };
    Decoder: {
      MPEG1Video: new (options: { decodeFirstFrame: boolean }) => Decoder & {
        readonly frameRate?: number;
        connect(to: Screen): void;
      };
      MP2Audio: new (options: object) => Decoder & { connect(to: Speaker): void };
    };
  };
  export default JSMpeg;
}
