/** What `build/videoDecoder.ts` takes from the package; it ships no types. */
declare module '@cycjimmy/jsmpeg-player' {
  /** Takes a transport stream apart. */
  class TS {
    constructor(options: object);
    connect(stream: number, to: MPEG1): void;
    write(bytes: Uint8Array): void;
  }
  class MPEG1 {
    constructor(options: { decodeFirstFrame: boolean });
    readonly frameRate?: number;
    readonly bits: {
      findNextStartCode(): number;
      findStartCode(code: number): number;
    };
    connect(to: {
      resize(width: number, height: number): void;
      render(luminance: Uint8ClampedArray, red: Uint8ClampedArray, blue: Uint8ClampedArray): void;
    }): void;
    /** Decodes one picture; false when the next one has not arrived. */
    decode(): boolean;
    seek(seconds: number): void;
  }
}
