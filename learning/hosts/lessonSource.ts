import { settings } from '#settings';
import type { LessonFile } from '#shell/lib/api/contract/hosts';

/**
 * The full address of a file that is loaded beside the child's token. Nothing, unless it comes over https from
 * a known server; the one that delivered the app will do as it is.
 */
export function lessonSource(url: string): string | undefined {
  if (!URL.canParse(url, location.href)) return undefined;
  const { href, origin, protocol } = new URL(url, location.href);
  const isSafe = protocol === 'https:' || origin === location.origin;
  return isSafe && settings.lessonOrigins.includes(origin) ? href : undefined;
}

/** The first lesson of a file, as the courseware takes it. Throws when that is no lesson file at all. */
export function firstLesson({ lessons }: { lessons?: LessonFile[] }) {
  if (!Array.isArray(lessons)) throw new Error('The answer is no lesson file');
  const [lesson]: (LessonFile | undefined)[] = lessons;
  return { key: lesson?.js_name, json: lesson?.json_code ?? {} };
}
