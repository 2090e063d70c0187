/*
 * Holds the texts for reading aloud and turns them into the records that the dubbing pages use.
 * Each row is a compact note of words, and readingMatter expands it at load: the art of a picture
 * book becomes drawings, that of a short video names a film for each sentence. The sentences
 * themselves are spoken through voice.
 */
import type { DubResource, Sentence } from '#shell/lib/api/dubbing';
import { film, imageOf, voice } from './media.ts';

/** A text that children read aloud: page by page from a book, or over the scenes of a film. */
export interface ReadingMatter extends DubResource {
  /** 0 picture book, 1 short video. */
  type: 0 | 1;
  /**
   * In reading order, which is the order of the keys in the row.
   */
  sentences: Sentence[];
}

/** A place, then things. */
type Art = string;
/** Each sentence with its picture, or with the name of its film. */
type Row = [id: number, name: string, type: 0 | 1, cover: Art, pages: Record<string, Art>];

/**
 * The pages are an object with the sentence as key, so the same sentence can't stand twice in one
 * text. Keys keep the order in which they are written, except for whole numbers, which would move
 * to the front.
 */
const rows: Row[] = [
  [
    601,
    '小猫钓鱼',
    0,
    'sea cat fish fishing-pole',
    {
      'The little cat goes fishing.': 'meadow cat fishing-pole',
      'Look! A big fish!': 'sea fish cat',
      'Now the cat is happy.': 'sunset cat fish red-heart',
    },
  ],
  [
    602,
    '红色小汽车',
    0,
    'meadow automobile deciduous-tree house',
    {
      'Here is a red car.': 'meadow automobile house',
      'It goes up the hill.': 'sunset automobile deciduous-tree',
      'Beep, beep! Good morning!': 'garden automobile sun house',
    },
  ],
  [
    603,
    '下雨天',
    0,
    'rain umbrella frog',
    {
      'It is a rainy day.': 'rain house deciduous-tree',
      'I have a purple umbrella.': 'rain umbrella girl-light',
      'Let us jump in the puddles!': 'rain frog boy-light',
    },
  ],
  [
    611,
    '飞向月球',
    1,
    'night rocket full-moon alien',
    {
      'Three, two, one, go!': 'moon-1',
      'The rocket flies to the moon.': 'moon-2',
      'Hello, moon! We are here!': 'moon-3',
    },
  ],
  [
    612,
    '动物园的早晨',
    1,
    'meadow elephant lion monkey',
    {
      'Good morning, elephant.': 'zoo-1',
      'Would you like some apples?': 'zoo-2',
      'See you tomorrow!': 'zoo-3',
    },
  ],
];

/** The films that come of it with a child's voice. */
export const dubbedFilms: Record<string, string> = {
  小猫钓鱼: 'fishing',
  红色小汽车: 'driving',
  飞向月球: 'to-the-moon',
  下雨天: 'rainy-day',
  动物园的早晨: 'zoo-morning',
};

/**
 * The first word is the place and the rest are things: "rain umbrella frog" is the place rain with
 * an umbrella and a frog. Not meant for the pages of a video, whose art is the name of a film.
 */
function drawn(art: Art): string {
  const [place, ...things] = art.split(' ');
  return imageOf({ title: '', line: '', place, things }, 640, 360);
}

/**
 * A sentence id is the text's id with one more digit: 601 has 6010, 6011 and 6012. An eleventh
 * sentence would get 6020, the first id of text 602. The cover in a sentence is that of the whole
 * text, also for a picture book, where the page's own drawing is the resourceUrl.
 */
export const readingMatter: ReadingMatter[] = rows.map(([resourceId, resourceName, type, cover, pages]) => ({
  resourceId,
  resourceName,
  type,
  cover: drawn(cover),
  sentences: Object.entries(pages).map(([text, art], i) => ({
    sentenceId: resourceId * 10 + i,
    sentenceContent: text,
    audioUrl: voice(text),
    audioDuration: 10,
    ...(type === 0
      ? {
          resourceType: '0',
          resourceUrl: drawn(art),
          cover: drawn(cover),
        }
      : { resourceType: '1', resourceUrl: film(art), cover: drawn(cover) }),
  })),
}));
