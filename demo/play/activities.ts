/*
 * Turns each folder with a sample lesson into a list entry whose key, title and cover address
 * derive from the folder name alone; the lesson's module loads only when `lesson()` is called.
 */
import { settings } from '#settings';

export interface Sample {
  /** What starts the activity. */
  key: string;
  name: string;
  cover: string;
  lesson(): Promise<object>;
}

const files = import.meta.glob<object>('../../courseware/{activities,homework}/*/sample-lesson.ts', {
  import: 'default',
});

/**
 * Compares digits as numbers, so "Quiz 2" comes before "Quiz 10".
 */
const byName = new Intl.Collator('en', { numeric: true });

/** All activities that have a sample lesson, by name. */
export const samples: Sample[] = Object.entries(files)
  .map(([path, lesson]) => {
    const folder = path.split('/').at(-2) ?? '';
    // `hwtplword-match` becomes "homework word match", while its key stays `hwtplwordmatch`.
    const words = folder
      .replace(/^hwtpl/, 'homework ')
      .replaceAll('-', ' ')
      .toLowerCase();
    return {
      key: folder.toLowerCase().replaceAll('-', ''),
      name: words.charAt(0).toUpperCase() + words.slice(1),
      cover: `${settings.resources}/upload/Image/${encodeURIComponent(`${words} cover 320x240`)}.png`,
      lesson,
    };
  })
  .toSorted((a, b) => byName.compare(a.name, b.name));
