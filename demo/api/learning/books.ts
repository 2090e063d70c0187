import type { BookGroup, LearningBook, StudyItem } from '#learning/lib/api/contract/books';
import { games } from '../world/island.ts';
import { hasLesson } from '../world/lessons.ts';
import { type Art, front } from '../world/media.ts';
import { onDay } from '../world/time.ts';
import type { Learning } from './state.ts';

const study = '课后学习';
const exercise = 'Homework';

/** Homework exercises, and what stands on their picture. */
const exercises = [
  ['hwtpl601', 'pink', 'pencil'],
  ['hwtpl607', 'teal', 'microphone'],
  ['hwtpl605', 'orange', 'open-book'],
  ['hwtpl606', 'violet', 'puzzle-piece'],
].filter(([activity]) => hasLesson(activity));

interface Plan {
  bookId: number;
  title: string;
  cover: Art;
  units: [title: string, place: string, thing: string, chapters: string[]][];
  /** Chapters that the teacher has opened. */
  given: number;
  isNewUpdate?: boolean;
}

const shelves: { group: Omit<BookGroup, 'books' | 'allStars'>; material: string; plans: Plan[] }[] = [
  {
    group: { textBookId: 7, jsonId: 'island', learnBookCount: 1 },
    material: 'Happy Island',
    plans: [
      {
        bookId: 101,
        title: 'Happy Island 1',
        cover: {
          title: 'Happy Island',
          line: 'Book 1',
          place: 'sea',
          things: ['desert-island', 'parrot', 'crab'],
        },
        units: [
          ['Unit 1 Hello!', 'sea', 'parrot', ['My Name', 'My Friends', 'Good Morning']],
          ['Unit 2 My Family', 'garden', 'house', ['Mum and Dad', 'Our Home', 'A Big Cake', 'Good Night']],
          ['Unit 3 At the Zoo', 'meadow', 'elephant', ['Big and Small', 'Funny Monkeys']],
        ],
        given: 6,
      },
      {
        bookId: 102,
        title: 'Happy Island 2',
        cover: {
          title: 'Happy Island',
          line: 'Book 2',
          place: 'teal',
          things: ['turtle', 'tropical-fish', 'octopus'],
        },
        units: [
          ['Unit 1 Under the Sea', 'sea', 'tropical-fish', ['Little Fish', 'The Whale']],
          ['Unit 2 On the Beach', 'sunset', 'crab', ['Sand and Shells', 'A Hot Day']],
        ],
        given: 1,
        isNewUpdate: true,
      },
    ],
  },
  {
    group: { textBookId: 8, jsonId: 'meadow', learnBookCount: 0 },
    material: 'Green Meadow',
    plans: [
      {
        bookId: 201,
        title: 'Green Meadow 1',
        cover: { title: 'Green Meadow', line: 'Book 1', place: 'meadow', things: ['sheep', 'tulip', 'bee'] },
        units: [['Unit 1 Spring', 'garden', 'tulip', ['Rain and Sun', 'Busy Bees', 'The Nest']]],
        given: 0,
      },
    ],
  },
];

/** Folder of the activity behind each application. */
const activities = new Map<number, string>();
export const activityOf = (applicationId: number): string | undefined => activities.get(applicationId);

function itemsOf({ bookId, units, given }: Plan): StudyItem[] {
  const items: StudyItem[] = [];
  let chapters = 0;
  let turn = bookId;

  const add = (
    pid: number,
    levelName: StudyItem['levelName'],
    title: string,
    modularName: string,
    more = {},
  ) => {
    const _id = bookId * 1000 + items.length + 1;
    const rank = items.filter((item) => item.pid === pid).length + 1;
    items.push({ _id, pid, oid: `o${_id}`, levelName, title, rank, modularName, bookId, ...more });
    return _id;
  };
  const addSegment = (
    pid: number,
    title: string,
    modularName: string,
    [...from]: string[][],
    length: number,
  ) => {
    const segment = add(pid, 4, title, modularName);
    for (let i = 0; i < length && from.length; i++) {
      const [activity, place, thing] = from[turn++ % from.length];
      const name = activity.replaceAll('-', ' ').replace(/^\w/, (letter) => letter.toUpperCase());
      const imageName = front({ title: '', line: '', place, things: [thing] }, 300, 250);
      const application = add(segment, 5, name, modularName, { subTitle: name, imageName });
      activities.set(application, activity);
    }
  };

  const modules = [study, exercise].map((name) => add(bookId, 2, name, name));
  for (const [title, place, thing, lessons] of units) {
    const imageName = front({ title: '', line: '', place, things: [thing] }, 300, 250);
    const [learnt, practised] = modules.map((pid, i) =>
      add(pid, 3, title, [study, exercise][i], { imageName }),
    );
    for (const lesson of lessons) {
      const state = { isUnitLocked: chapters >= given, beginTime: onDay(chapters++ - 5, '09:00:00') };
      const chapter = add(learnt, 3, lesson, study, state);
      addSegment(chapter, 'Warm up', study, games, 2);
      addSegment(chapter, 'Practice', study, games, 3);
      addSegment(add(practised, 3, lesson, exercise, state), 'Exercises', exercise, exercises, 2);
    }
  }
  return items;
}

const stored = shelves.map((shelf) => ({
  ...shelf,
  plans: shelf.plans.map((plan) => ({ ...plan, items: itemsOf(plan) })),
}));

export const allItems = stored.flatMap(({ plans }) => plans.flatMap(({ items }) => items));
export const applications = allItems.filter(({ levelName }) => levelName === 5);

const below = (items: StudyItem[], { _id }: StudyItem): StudyItem[] =>
  items
    .filter(({ pid }) => pid === _id)
    .flatMap((item) => (item.levelName === 5 ? [item] : below(items, item)));

/** A book's items with what the child has done. */
const itemsFor = (items: StudyItem[], { stars, seen }: Learning): StudyItem[] =>
  items.map((item) => {
    const parts = item.levelName === 5 ? [item] : below(items, item);
    const isComplete = parts.length > 0 && parts.every(({ _id }) => stars.has(_id));
    const hasNew = item.levelName === 3 && item.title === 'A Big Cake' && !seen.has(item.oid);
    return { ...item, isComplete, star: stars.get(item._id) ?? 0, isNewUpdate: hasNew };
  });

export const isChapterDone = (application: StudyItem, learning: Learning): boolean => {
  const segment = allItems.find(({ _id }) => _id === application.pid);
  const chapter = allItems.find(({ _id }) => _id === segment?.pid);
  return chapter !== undefined && below(allItems, chapter).every(({ _id }) => learning.stars.has(_id));
};

export const groupsFor = (learning: Learning): BookGroup[] =>
  stored.map(({ group, material, plans }) => ({
    ...group,
    allStars: plans.flatMap(({ items }) => items).filter(({ levelName }) => levelName === 5).length * 5,
    books: plans.map(({ bookId, title, cover, items, isNewUpdate = false }): LearningBook => {
      const studyExerciseAssessList = itemsFor(items, learning);
      return {
        _id: `book${bookId}`,
        bookId,
        bookOid: `o${bookId}`,
        title,
        imageName: front(cover, 300, 202),
        teachingMaterialId: group.textBookId,
        teachingMaterialName: material,
        classId: '1',
        isDistributedBook: bookId === 101,
        isComplete: studyExerciseAssessList.every(({ isComplete }) => isComplete),
        isNewUpdate: isNewUpdate && !learning.seen.has(`o${bookId}`),
        studyExerciseAssessList,
      };
    }),
  }));
