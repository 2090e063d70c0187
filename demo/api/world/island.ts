import type { IslandBook, IslandItem, IslandTextbook } from '#shell/lib/api/book';
import { cover, image } from './media.ts';
import { onDay } from './time.ts';

/** A book of the study island with what the child has done in it. */
export interface StoredIslandBook extends IslandBook {
  teachingMaterialId: number;
  title: string;
  items: IslandItem[];
  /** Where the child is. */
  unitAId: string;
  unitBId: string;
}

export const textbooks: Omit<IslandTextbook, 'star' | 'totalStar'>[] = [
  {
    teachingMaterialId: 11016,
    unLocked: true,
    cover: image('island', 300, 400),
    lockedCover: image('island gray', 300, 400),
  },
  {
    teachingMaterialId: 11017,
    unLocked: true,
    cover: image('castle', 300, 400),
    lockedCover: image('castle gray', 300, 400),
  },
  {
    teachingMaterialId: 11018,
    unLocked: false,
    cover: image('ship', 300, 400),
    lockedCover: image('ship gray', 300, 400),
  },
];

const activities: [title: string, picture: string][] = [
  ['Letter Quiz', 'alphabet'],
  ['Word Warehouse', 'box'],
  ['Sing and Chant', 'guitar'],
  ['Sound Play', 'drum'],
];
const units: [title: string, subTitle: string, picture: string][] = [
  ['Unit 1', 'Hello, Island!', 'parrot'],
  ['Unit 2', 'The Old Tree', 'tree'],
];

/** Units with two lessons of four activities. The first `done` activities are finished. */
function itemsOf(book: number, done: number): IslandItem[] {
  let activity = 0;
  const item = (
    _id: string,
    unitLevel: string,
    pid: string | undefined,
    [title, subTitle, picture]: readonly [string, string, string],
    rank: number,
  ): IslandItem => ({
    _id,
    pid,
    unitLevel,
    isHide: false,
    title,
    subTitle,
    imageName: cover(picture, 300, 220),
    modularName: '课后学习',
    rank,
    isComplete: false,
    isUnitLocked: false,
    star: 0,
  });
  return units.flatMap((unit, u) => {
    const unitId = `${book}${u + 1}00`;
    const lessons = [1, 2].flatMap((lesson) => {
      const lessonId = `${book}${u + 1}${lesson}0`;
      const parts = activities.map(([title, picture], i) => {
        const isComplete = activity++ < done;
        return {
          ...item(`${book}${u + 1}${lesson}${i + 1}`, 'C', lessonId, [title, '', picture], i + 1),
          isComplete,
          star: isComplete ? 2 + (i % 2) : 0,
        };
      });
      return [
        {
          ...item(lessonId, 'B', unitId, [`Lesson ${lesson}`, '', unit[2]], lesson),
          isComplete: parts.every(({ isComplete }) => isComplete),
          beginTime: onDay(u * 3 + lesson - 6, '09:00:00'),
        },
        ...parts,
      ];
    });
    const isComplete = lessons.every((part) => part.isComplete);
    return [{ ...item(unitId, 'A', undefined, unit, u + 1), isComplete }, ...lessons];
  });
}

export const createIslandBooks = (): StoredIslandBook[] =>
  (
    [
      [81, 11016, 'Island 1', 'island', 16],
      [82, 11016, 'Island 2', 'parrot', 5],
      [83, 11017, 'Castle 1', 'castle', 0],
    ] as const
  ).map(([id, teachingMaterialId, title, picture, done]) => ({
    id: String(id),
    teachingMaterialId,
    title,
    bookVersion: 1,
    image: cover(picture, 300, 400),
    isComplete: done === 16,
    completeTime: done === 16 ? onDay(-20) : undefined,
    hasNew: done === 0,
    items: itemsOf(id, done),
    unitAId: `${id}100`,
    unitBId: `${id}110`,
  }));
