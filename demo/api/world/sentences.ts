import type { DubResource, Sentence } from '#shell/lib/api/dubbing';
import { film, image, still, voice } from './media.ts';

/** A text that children read aloud: page by page from a book, or over the scenes of a film. */
export interface ReadingMatter extends DubResource {
  /** 0 picture book, 1 short video. */
  type: 0 | 1;
  sentences: Sentence[];
}

type Row = [id: number, name: string, type: 0 | 1, picture: string, pages: Record<string, string>];

/** Each sentence with what its picture shows. */
const rows: Row[] = [
  [
    601,
    '小猫钓鱼',
    0,
    'cat',
    { 'The little cat goes fishing.': 'cat', 'Look! A big fish!': 'fish', 'Now the cat is happy.': 'sun' },
  ],
  [
    602,
    '红色小汽车',
    0,
    'car',
    { 'Here is a red car.': 'car', 'It goes up the hill.': 'tree', 'Beep, beep! Good morning!': 'house' },
  ],
  [
    603,
    '下雨天',
    0,
    'umbrella',
    {
      'It is a rainy day.': 'rain',
      'I have a yellow umbrella.': 'umbrella',
      'Let us jump in the puddles!': 'frog',
    },
  ],
  [
    611,
    '飞向月球',
    1,
    'rocket',
    { 'Three, two, one, go!': '', 'The rocket flies to the moon.': '', 'Hello, moon! We are here!': '' },
  ],
  [
    612,
    '动物园的早晨',
    1,
    'elephant',
    { 'Good morning, elephant.': '', 'Would you like some apples?': '', 'See you tomorrow!': '' },
  ],
];

export const readingMatter: ReadingMatter[] = rows.map(
  ([resourceId, resourceName, type, picture, pages]) => ({
    resourceId,
    resourceName,
    type,
    cover: image(`${picture}Bg`, 640, 360),
    sentences: Object.entries(pages).map(([text, thing], i) => ({
      sentenceId: resourceId * 10 + i,
      sentenceContent: text,
      audioUrl: voice(text),
      audioDuration: 10,
      ...(type === 0
        ? {
            resourceType: '0',
            resourceUrl: image(`${thing}Bg`, 640, 360),
            cover: image(`${picture}Bg`, 640, 360),
          }
        : { resourceType: '1', resourceUrl: film(text), cover: still(text) }),
    })),
  }),
);
