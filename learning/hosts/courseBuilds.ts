import { lessonSource } from './lessonSource.ts';

/** What the scripts of other courseware builds bring, and what those of templates ask of the page. */
declare global {
  interface Window {
    Package1Entry?: new (key: string, lesson: object) => { destroy(): void };
    JsTemplateCourseware?: new (lesson: object, resources: object) => unknown;
    sendMessageToCW?(message: string): void;
    /** There when the page lies inside a game engine, which also sends the event "vuplexready". */
    vuplex?: object;
    /** Takes the result of a template lesson; a blank until the child can play. */
    xyUtils?: ' ' | { send(result: TemplateResult): void };
  }
}

export interface TemplateResult {
  totalNumbers: number;
  correctNumbers: number;
  wrongOnceNumbers: number;
  /** Milliseconds. */
  learningDuration: number;
  audioRecords: unknown[];
}

/** Loads the scripts of a build, one after the other, never from a cache. */
export async function loadScripts(addresses: readonly string[]): Promise<void> {
  for (const address of addresses) {
    const source = lessonSource(address);
    if (!source) throw new Error(`Not from a known server: ${address}`);
    const script = document.createElement('script');
    script.src = `${source}?${Date.now()}`;
    await new Promise((resolve, reject) => {
      script.addEventListener('load', resolve);
      script.addEventListener('error', reject);
      document.head.append(script);
    });
  }
}
