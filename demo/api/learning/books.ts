/*
 * Builds the whole catalogue once, when the module loads: itemsOf turns each plan into a flat list
 * of items linked by pid, and ties each application to a lesson in lessonById. The lists that deal
 * out lessons and the map must exist before stored is made, since itemsOf uses them. After that
 * the catalogue stays unchanged, and groupsFor lays a child's Learning over copies of the items.
 * Levels run from 2 for a module through 3 for units and chapters and 4 for segments to 5 for
 * applications.
 */
import { activityNameByCode } from '#learning/lib/activityNameByCode';
import type { BookGroup, LearningBook, StudyItem } from '#learning/lib/api/contract/books';
import { activityNames, lessonOf } from '../world/lessons.ts';
import { type Art, cover, front } from '../world/media.ts';
import { onDay } from '../world/time.ts';
import type { Learning } from './state.ts';

const study = '课后学习';
const exercise = 'Homework';

interface Lesson {
  /** Names the activity in the lesson file. */
  code: string;
  activity: string;
}

/**
 * Compares without hyphens and case, so 'silly-animals' would match a key 'sillyAnimals'. An
 * activity that matches no key has no codes and drops out of the lessons.
 */
const codesOf = (activity: string) =>
  [...activityNameByCode].flatMap(([code, key]) =>
    key.toLowerCase() === activity.replaceAll('-', '').toLowerCase() ? [code] : [],
  );

/** One for every code. An activity that has several comes again after all others. */
const lessons = activityNames
  .flatMap((activity) => codesOf(activity).map((code, turn) => ({ activity, code, turn })))
  .toSorted((a, b) => a.turn - b.turn);
/**
 * These go to the front of the games in this order, so the first chapter begins with them.
 */
const easy = ['recognize-letters', 'silly-animals', 'space-abc-song'];
/**
 * The order of true and false decides which half is which: homework first, then the rest.
 */
const [exercises, others] = [true, false].map((isHomework) =>
  lessons.filter(({ activity }) => activity.startsWith('hwtpl') === isHomework),
);
/**
 * The second line leaves out exactly what the first has placed, so no lesson is lost or doubled.
 */
const games = [
  ...easy.flatMap((name) => others.filter(({ activity }) => activity === name)),
  ...others.filter(({ activity }) => !easy.includes(activity)),
];

/** What the child does in a homework exercise. */
const tasks: Record<string, string> = {
  hwtpl601: 'Find the picture',
  hwtpl605: 'Choose the words',
  hwtpl606: 'True or false?',
  hwtpl607: 'Fill the gap',
  hwtpl608: 'Match the sounds',
  hwtpl609: 'Spell the word',
  hwtpl610: 'Is it right?',
  hwtpl611: 'Type the words',
  hwtpl612: 'Answer the question',
  hwtpl613: 'Read the story aloud',
  hwtpl614: 'Read the sentences',
  hwtpl615: 'Complete the story',
  hwtpl616: 'Read and answer',
};
/** Of lessons whose activity has no name of its own, or one with a mark. */
const titles: Record<string, string> = {
  act369: 'Hello, dog!',
  act370: 'Flowers and snow',
  act371: 'Some soup, please',
  act372: 'The honeybee',
  'listen-and-read-BB': 'Listen to the book',
  'listen-and-read-RA': 'Listen and read',
};
/**
 * Falls back to the folder name with spaces and a capital: 'silly-animals' becomes 'Silly
 * animals'.
 */
const nameOf = (activity: string) =>
  titles[activity] ??
  tasks[activity] ??
  activity.replaceAll('-', ' ').replace(/^\w/, (letter) => letter.toUpperCase());

/**
 * What is written by hand for a book; itemsOf works out the rest.
 */
interface Plan {
  bookId: number;
  title: string;
  /** Name of its picture. */
  cover: string;
  /**
   * The last string holds the chapter titles, split at a comma with a space, so no title may
   * contain that pair.
   */
  units: [title: string, place: string, thing: string, chapters: string][];
  /** Chapters that the teacher has opened. */
  given: number;
  isNewUpdate?: boolean;
}

const bookFront = (art: Art) => front(art, 300, 202);

/**
 * Order counts here. openChapters reads the first plan of the first shelf, and lessons are dealt
 * out in this order, so that book must come first to receive all of them. Teacher tasks also pick
 * applications by their position in the resulting list.
 */
const shelves: { group: Omit<BookGroup, 'books' | 'allStars'>; material: string; plans: Plan[] }[] = [
  {
    group: { textBookId: 7, jsonId: 'island', learnBookCount: 1 },
    material: 'Happy Island',
    plans: [
      {
        bookId: 101,
        title: 'Happy Island 1',
        cover: bookFront({
          title: '1',
          line: 'Island',
          place: 'sea',
          things: ['desert-island', 'parrot', 'crab'],
        }),
        units: [
          [
            'Unit 1 Hello!',
            'sea',
            'parrot',
            "My Name, My Friends, Good Morning, How Are You?, Let's Play, Goodbye",
          ],
          [
            'Unit 2 My Family',
            'garden',
            'house',
            "Mum and Dad, Our Home, A Big Cake, My Baby Sister, Grandma's Garden, Good Night",
          ],
          [
            'Unit 3 At the Zoo',
            'meadow',
            'elephant',
            'Big and Small, Funny Monkeys, Tall Giraffes, Lunch Time, Sleepy Lions, Bye Bye Zoo',
          ],
        ],
        given: 9,
      },
      {
        bookId: 102,
        title: 'Happy Island 2',
        cover: bookFront({
          title: '2',
          line: 'Island',
          place: 'teal',
          things: ['turtle', 'tropical-fish', 'octopus'],
        }),
        units: [
          [
            'Unit 1 Under the Sea',
            'sea',
            'tropical-fish',
            'Little Fish, The Whale, A Shy Octopus, Crab Dance, The Old Ship, Treasure',
          ],
          [
            'Unit 2 On the Beach',
            'sunset',
            'crab',
            'Sand and Shells, A Hot Day, Ice Cream, My Sandcastle, Big Waves, The Sun Goes Down',
          ],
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
        cover: bookFront({
          title: '1',
          line: 'Meadow',
          place: 'meadow',
          things: ['sheep', 'tulip', 'bee'],
        }),
        units: [
          [
            'Unit 1 Spring',
            'garden',
            'tulip',
            'Rain and Sun, Busy Bees, The Nest, Baby Ducks, In the Garden, A Picnic, Slow Snails, A Rainbow, My Tree',
          ],
        ],
        given: 0,
      },
    ],
  },
];

/** Chapters that the child can open in the first book: they hold all activities, the others some of them again. */
const openChapters = shelves[0].plans[0].given;
/**
 * Rounds up so that the open chapters have room for the whole list: 50 lessons over 9 chapters
 * make 6 each, which is 54 places, and 4 lessons come twice. A short list is raised to the least
 * number.
 */
const perChapter = (list: Lesson[], least: number) => Math.max(least, Math.ceil(list.length / openChapters));

/** Behind each application. */
const lessonById = new Map<number, Lesson>();

/** Gives the next ones of a list, and begins it again after the last one. */
function inTurn(list: Lesson[]) {
  // Kept between calls, so each chapter, and the next book too, goes on where the last one
  // stopped.
  let turn = 0;
  // The slice only sets the length, which keeps a lesson from coming twice in one call. From A, B,
  // C, taking 2 at a time gives A B, then C A, then B C. An empty list gives an empty result.
  return (count: number) => Array.from(list.slice(0, count), () => list[turn++ % list.length]);
}
const nextGames = inTurn(games);
const nextExercises = inTurn(exercises);

/**
 * Adds parents before their children, as a child needs the id that add returns for its parent. The
 * count of chapters runs on across units: with 9 given, book 101 opens all six of Unit 1 and three
 * of Unit 2.
 */
function itemsOf({ bookId, units, given }: Plan): StudyItem[] {
  const items: StudyItem[] = [];
  let chapters = 0;

  const add = (
    pid: number,
    levelName: StudyItem['levelName'],
    title: string,
    modularName: string,
    more: Partial<StudyItem> = {},
  ) => {
    // Follows the position in the book: the first item of book 101 is 101001. More than 1000 items
    // would run into the ids of book 102.
    const _id = bookId * 1000 + items.length + 1;
    // Counts the siblings added so far, so ranks begin at 1 under each parent.
    const rank = items.filter((item) => item.pid === pid).length + 1;
    items.push({ _id, pid, oid: `o${_id}`, levelName, title, rank, modularName, bookId, ...more });
    return _id;
  };
  const addSegment = (
    pid: number,
    title: string,
    modularName: string,
    parts: Lesson[],
    beginsNew = false,
  ) => {
    const segment = add(pid, 4, title, modularName);
    parts.forEach((lesson, i) => {
      const subTitle = nameOf(lesson.activity);
      const imageName = cover(`${subTitle} cover`, 320, 240);
      // Marks just the first application of the segment, not all of them.
      const isNewUpdate = beginsNew && i === 0;
      const more = { subTitle, imageName, isNewUpdate };
      // The inner add runs first, and the id it returns becomes the key to the lesson.
      lessonById.set(add(segment, 5, `${title} ${i + 1}`, modularName, more), lesson);
    });
  };

  // The two modules are the first items of a book and the roots of its tree: 101001 for study and
  // 101002 for exercises.
  const modules = [study, exercise].map((name) => add(bookId, 2, name, name));
  for (const [title, place, thing, chapterTitles] of units) {
    const imageName = front({ title: '', line: '', place, things: [thing] }, 300, 250);
    // A unit stands in the list twice, once under each module, so that its games and its exercises
    // have separate parents.
    const [learnt, practised] = modules.map((pid, i) =>
      add(pid, 3, title, [study, exercise][i], { imageName }),
    );
    for (const lesson of chapterTitles.split(', ')) {
      const isNewUpdate = lesson === 'A Big Cake';
      // Compares before the next line counts up, so with 9 given the chapters 0 to 8 are open and
      // number 9 is the first locked one.
      const isUnitLocked = chapters >= given;
      // Chapters begin a day apart, the first one 14 days ago; the one numbered 14 begins today,
      // and later ones lie ahead.
      const state = { isUnitLocked, isNewUpdate, beginTime: onDay(chapters++ - 14, '09:00:00') };
      const chapter = add(learnt, 3, lesson, study, state);
      // At least 5, which fills the first two segments with 2 and 3. With 7 games, the last 2 go
      // to a third segment.
      const parts = nextGames(perChapter(games, 5));
      addSegment(chapter, 'Warm up', study, parts.slice(0, 2), isNewUpdate);
      addSegment(chapter, 'Practice', study, parts.slice(2, 5));
      // An empty segment must not be added: isDone is false without applications, so the book
      // could never become complete.
      if (parts.length > 5) addSegment(chapter, 'Play time', study, parts.slice(5));
      // Has the same title as the chapter with the games, and partsOf relies on that to bring the
      // two together.
      const homework = add(practised, 3, lesson, exercise, state);
      addSegment(homework, 'Exercises', exercise, nextExercises(perChapter(exercises, 2)));
    }
  }
  return items;
}

const stored = shelves.map((shelf) => ({
  ...shelf,
  plans: shelf.plans.map((plan) => ({ ...plan, items: itemsOf(plan) })),
}));

export const allItems = stored.flatMap(({ plans }) => plans.flatMap(({ items }) => items));
/**
 * Keeps the order in which the items were added, which the teacher tasks count on.
 */
export const applications = allItems.filter(({ levelName }) => levelName === 5);
/** Exercises bring stars; games are only done. */
export const isExercise = ({ modularName }: StudyItem): boolean => modularName === exercise;

/** The lesson file of an application. */
export async function lessonFileOf(applicationId: number) {
  const { code, activity = '' } = lessonById.get(applicationId) ?? {};
  const file = await lessonOf(activity);
  if (!file) return undefined;
  // Only activities listed in tasks get a detail. It goes into a new object, so the lesson that
  // was loaded isn't changed.
  const detail = tasks[activity];
  // Some lessons are lists.
  return { js_name: code, json: detail ? { ...file.json_code, detail } : file.json_code };
}

/** All applications of an item. A chapter has some in each module. */
function partsOf(items: StudyItem[], item: StudyItem): StudyItem[] {
  // Ends the recursion: an application is its own single part.
  if (item.levelName === 5) return [item];
  // Units and chapters exist once in each module under one title, so the title finds both: 'A Big
  // Cake' leads to its games and its exercises. Titles must therefore differ between chapters,
  // even across books, as isChapterDone searches the items of all of them.
  const heads = item.levelName === 3 ? items.filter(({ title }) => title === item.title) : [item];
  return items
    .filter(({ pid }) => heads.some(({ _id }) => _id === pid))
    .flatMap((part) => partsOf(items, part));
}
const isDone = (items: StudyItem[], item: StudyItem, { stars }: Learning): boolean => {
  const parts = partsOf(items, item);
  // Having an entry is what counts, since a finished game is stored with 0 stars. The length is
  // tested because every() is true for an empty list.
  return parts.length > 0 && parts.every(({ _id }) => stars.has(_id));
};

/** A book's items with what the child has done. */
const itemsFor = (items: StudyItem[], learning: Learning): StudyItem[] =>
  items.map((item) => ({
    ...item,
    isComplete: isDone(items, item, learning),
    star: learning.stars.get(item._id) ?? 0,
    isNewUpdate: item.isNewUpdate && !learning.seen.has(item.oid),
  }));

/** Whether the chapter of an application is done. */
export const isChapterDone = (application: StudyItem, learning: Learning): boolean => {
  // Two steps up by pid, from application to segment to chapter. The chapter is done when both its
  // games and its homework are, whichever module the application is from.
  const segment = allItems.find(({ _id }) => _id === application.pid);
  const chapter = allItems.find(({ _id }) => _id === segment?.pid);
  return chapter !== undefined && isDone(allItems, chapter, learning);
};

/**
 * The total of stars is 5 for each exercise of the shelf, locked ones included and games left out:
 * 40 exercises make 200.
 */
export const groupsFor = (learning: Learning): BookGroup[] =>
  stored.map(({ group, material, plans }) => ({
    ...group,
    allStars:
      5 *
      plans.flatMap(({ items }) => items).filter((item) => item.levelName === 5 && isExercise(item)).length,
    books: plans.map(({ bookId, title, cover, items, isNewUpdate = false }): LearningBook => {
      // Worked out once, as it also decides whether the book is complete, which takes locked
      // chapters as well.
      const studyExerciseAssessList = itemsFor(items, learning);
      return {
        _id: `book${bookId}`,
        bookId,
        bookOid: `o${bookId}`,
        title,
        imageName: cover,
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
