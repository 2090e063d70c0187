/*
 * Creates the books of the study island together with the progress a child starts with. Each plan
 * holds a few numbers, which itemsOf expands into one flat list of units, lessons and activities,
 * tied together by pid instead of nesting. Counters run through a whole book in list order, so the
 * order of creation decides what is finished and what is open. Every call of createIslandBooks
 * builds new items, so callers can change progress without touching the plans.
 */
import type { IslandBook, IslandItem, IslandTextbook } from '#shell/lib/api/book';
import { hasLesson } from './lessons.ts';
import { type Art, front, imageOf } from './media.ts';
import { onDay } from './time.ts';

interface StoredItem extends IslandItem {
  /**
   * Built from the book id plus one digit each for unit, lesson and activity, with zeros for the
   * levels below. In book 81 the first unit is 81100, its second lesson 81120 and the third
   * activity there 81123.
   */
  _id: string;
  /**
   * The _id of the item one level up; units have none.
   */
  pid?: string;
  /** Folder of the activity that is played. */
  activity?: string;
}

/** A book of the study island with what the child has done in it. */
export interface StoredIslandBook extends IslandBook {
  id: string;
  teachingMaterialId: number;
  title: string;
  items: StoredItem[];
  /** Where the child is. */
  unitAId: string;
  /**
   * The first unfinished lesson, whether locked or not, and empty once all are finished. unitAId
   * is the unit of that lesson.
   */
  unitBId: string;
}

const art = (title: string, line: string, place: string, things: string): Art => ({
  title,
  line,
  place,
  things: things.split(' '),
});

/**
 * The parameter hides the imported function of the same name, so the picture comes from imageOf.
 * Locked and open textbooks show the same cover.
 */
const textbook = (teachingMaterialId: number, unLocked: boolean, front: Art) => {
  const cover = imageOf(front, 300, 400);
  return { teachingMaterialId, unLocked, cover, lockedCover: cover };
};

/**
 * Star and totalStar are left out of the type, so whoever needs a full IslandTextbook has to add
 * them. The ids tie these to the plans below.
 */
export const textbooks: Omit<IslandTextbook, 'star' | 'totalStar'>[] = [
  textbook(11016, true, art('Happy Island', 'Starter', 'sea', 'desert-island parrot crab')),
  textbook(11017, true, art('Magic Castle', 'Level 1', 'violet', 'castle crown unicorn')),
  textbook(11018, false, art('Big Ship', 'Level 2', 'blue', 'ship anchor whale')),
];

/** Activities for the youngest, and what stands on their picture. */
export const games = [
  ['alphabet-quiz', 'sea', 'parrot'],
  ['recognize-letters', 'meadow', 'turtle'],
  ['silly-animals', 'garden', 'monkey'],
  ['underwater-adventure', 'sea', 'tropical-fish'],
  ['syllable-count', 'garden', 'pineapple'],
  ['space-abc-song', 'night', 'rocket'],
  ['build-a-monster', 'violet', 'octopus'],
  ['sound-play', 'orange', 'drum'],
  ['vocab-island', 'sea', 'desert-island'],
  ['sing-and-chant', 'pink', 'microphone'],
  ['match-it-up', 'teal', 'crab'],
  ['letter-shapes-and-sounds', 'sunset', 'spiral-shell'],
  ['making-music', 'room', 'guitar'],
  ['word-warehouse', 'blue', 'wrapped-gift'],
  ['cool-cars', 'meadow', 'racing-car'],
  ['carnival-games', 'sunset', 'balloon'],
].filter(([activity]) => hasLesson(activity));

interface Plan {
  id: number;
  teachingMaterialId: number;
  cover: Art;
  units: [name: string, place: string, thing: string][];
  /** Activities of each lesson; each unit has two lessons. */
  length: number;
  /** Lessons that the teacher has opened. */
  given: number;
  /** Activities that the child has finished, from the first one on. */
  done: number;
  hasNew?: boolean;
}

const plans: Plan[] = [
  {
    id: 81,
    teachingMaterialId: 11016,
    cover: art('Happy Island', 'Book 1', 'sea', 'desert-island parrot crab'),
    units: [
      ['Hello, Island!', 'sea', 'parrot'],
      ['The Old Tree', 'meadow', 'deciduous-tree'],
    ],
    ...{ length: 4, given: 3, done: 5 },
  },
  {
    id: 82,
    teachingMaterialId: 11016,
    cover: art('Happy Island', 'Book 2', 'teal', 'turtle tropical-fish octopus'),
    units: [
      ['Under the Sea', 'sea', 'tropical-fish'],
      ['A Big Wave', 'blue', 'water-wave'],
    ],
    ...{ length: 4, given: 1, done: 0 },
  },
  {
    id: 83,
    teachingMaterialId: 11017,
    cover: art('Magic Castle', 'Book 1', 'violet', 'castle crown unicorn'),
    units: [['The Little King', 'violet', 'crown']],
    ...{ length: 3, given: 2, done: 5 }, // one more leads to the certificate
  },
  {
    id: 84,
    teachingMaterialId: 11017,
    cover: art('Magic Castle', 'Book 2', 'sunset', 'dragon key fire'),
    units: [
      ['A Friendly Dragon', 'sunset', 'dragon'],
      ['The Magic Key', 'violet', 'key'],
    ],
    ...{ length: 4, given: 2, done: 0, hasNew: true },
  },
  {
    id: 85,
    teachingMaterialId: 11018,
    cover: art('Big Ship', 'Book 1', 'blue', 'ship anchor whale'),
    units: [['All Aboard', 'blue', 'ship']],
    ...{ length: 6, given: 0, done: 0 },
  },
];

/** Units, lessons and activities in one list. */
function itemsOf({ id, units, length, given, done }: Plan): StoredItem[] {
  // Counts lessons across all units, because given applies to the whole book.
  let lessons = 0;
  // Counts across lessons and units too; it picks the game and is compared with done.
  let activities = 0;

  // Starts every item open and unfinished; callers spread it and override what differs.
  const item = (_id: string, unitLevel: string, rank: number, title: string, picture: Art): StoredItem => ({
    _id,
    unitLevel,
    rank,
    title,
    subTitle: '',
    imageName: front(picture, 300, 250),
    modularName: '课后学习',
    isHide: false,
    isComplete: false,
    isUnitLocked: false,
    star: 0,
  });
  const activityOf = (pid: string, rank: number): StoredItem => {
    // Must run before the count goes up in the next statement. The remainder starts the games over
    // when a book has more activities than there are games.
    const [activity, place, thing] = games[activities % games.length];
    // Compares first and counts afterwards: with done 5, the activities at 0 to 4 are finished.
    // The stars below see the raised count, so finished ones get 2, 3, 2, 3, 2.
    const isComplete = activities++ < done;
    return {
      ...item(
        `${pid.slice(0, -1)}${rank}`,
        'C',
        rank,
        activity.replaceAll('-', ' '),
        art('', '', place, thing),
      ),
      pid,
      activity,
      isComplete,
      isUnitLocked: rank > 1, // each opens once the one before it is done
      star: isComplete ? 3 - (activities % 2) : 0,
    };
  };
  const lessonOf = (pid: string, rank: number, picture: Art): StoredItem[] => {
    const _id = `${pid.slice(0, -2)}${rank}0`;
    const parts = Array.from({ length }, (_, i) => activityOf(_id, i + 1));
    // The lock is read before beginTime raises the counter, so these two fields must keep their
    // order. With given 3, lessons 0 to 2 are open and lesson 3 is locked.
    const lesson = {
      ...item(_id, 'B', rank, `Lesson ${rank}`, picture),
      pid,
      isComplete: parts.every(({ isComplete }) => isComplete),
      isUnitLocked: lessons >= given,
      beginTime: onDay(lessons++ - 4, '09:00:00'),
    };
    // The lesson is built after its activities, since it depends on them, but stands before them
    // in the list.
    return [lesson, ...parts];
  };

  return units.flatMap(([subTitle, place, thing], i) => {
    const _id = `${id}${i + 1}00`;
    const picture = art('', '', place, thing);
    const parts = [1, 2].flatMap((rank) => lessonOf(_id, rank, picture));
    const isComplete = parts.every((part) => part.isComplete);
    return [{ ...item(_id, 'A', i + 1, `Unit ${i + 1}`, picture), subTitle, isComplete }, ...parts];
  });
}

export const createIslandBooks = (): StoredIslandBook[] =>
  plans.map((plan) => {
    const items = itemsOf(plan);
    // In book 81 five activities are done: the four of lesson 81110 and one of 81120, so the child
    // stands at 81120 in unit 81100.
    const next = items.find(({ unitLevel, isComplete }) => unitLevel === 'B' && !isComplete);
    return {
      id: String(plan.id),
      teachingMaterialId: plan.teachingMaterialId,
      title: `${plan.cover.title} ${plan.cover.line}`,
      bookVersion: 1,
      image: front(plan.cover, 300, 400),
      isComplete: false,
      hasNew: plan.hasNew ?? false,
      items,
      unitAId: next?.pid ?? '',
      unitBId: next?._id ?? '',
    };
  });
