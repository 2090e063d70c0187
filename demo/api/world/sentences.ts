import type { DubResource, Sentence } from '#shell/lib/api/dubbing';
import { film, imageOf, still, voice } from './media.ts';

/** A text that children read aloud: page by page from a book, or over the scenes of a film. */
export interface ReadingMatter extends DubResource {
  /** 0 picture book, 1 short video. */
  type: 0 | 1;
  sentences: Sentence[];
}

/** A place, then things. */
type Art = string;
type Row = [id: number, name: string, type: 0 | 1, cover: Art, pages: Record<string, Art>];

/** Each sentence with what its picture shows. */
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
      'I have a yellow umbrella.': 'rain umbrella girl-light',
      'Let us jump in the puddles!': 'rain frog boy-light',
    },
  ],
  [
    611,
    '飞向月球',
    1,
    'night rocket full-moon alien',
    { 'Three, two, one, go!': '', 'The rocket flies to the moon.': '', 'Hello, moon! We are here!': '' },
  ],
  [
    612,
    '动物园的早晨',
    1,
    'meadow elephant lion monkey',
    { 'Good morning, elephant.': '', 'Would you like some apples?': '', 'See you tomorrow!': '' },
  ],
];

function drawn(art: Art): string {
  const [place, ...things] = art.split(' ');
  return imageOf({ title: '', line: '', place, things }, 640, 360);
}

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
      : { resourceType: '1', resourceUrl: film(text), cover: still(text) }),
  })),
}));
