import type { BookGroup, BookProgress, SpecialHomework, TeacherTask } from '#learning/lib/api';
import { type BookTree, buildBookTree, type Unit } from '#learning/lib/bookTree';
import { getLocalItem, getSessionItem, setSessionItem } from '#learning/lib/storage';
import { calcApps } from '#learning/lib/unitMaps';
import { sortCards } from './sortCards.ts';

/** What all cards tell. Times are in ms; one that can't be read is no number. */
interface Card {
  beginTime?: number;
  completeTime?: number | false;
  appCount: number;
}

/** A chapter that the teacher has opened. */
export interface UnitCard extends Omit<Unit, 'beginTime' | 'completeTime'>, Card {
  kind: 'unit';
  finishedCount: number;
  /** Folder of the book's lesson files. */
  jsonId?: string;
  bookName: string;
  className?: string;
}

/** A question to the class, answered with texts, photos, voices and films. */
export interface SpecialCard
  extends Omit<SpecialHomework, 'beginTime' | 'expirationDate' | 'completeTime'>, Card {
  kind: 'special';
  expirationDate: number;
}

/** Activities that a teacher has put together. */
export interface TaskCard extends Omit<TeacherTask, 'endTime'>, Card {
  kind: 'task';
  endTime: number;
}

export type WorkCard = UnitCard | SpecialCard;

const timeOf = (text: string | undefined) => (text ? new Date(text).getTime() : undefined);

/** Reads the digits of a text as a local time, up to the minute or the second. */
function localTime(text: string | undefined, parts: 5 | 6 = 6): number | undefined {
  if (!text) return undefined;
  const [year, month, ...rest] = (text.match(/\d+/g) ?? []).slice(0, parts).map(Number);
  return month ? new Date(year, month - 1, ...rest).getTime() : Number.NaN;
}

/** The child's books as trees. Only the one that it learns has items, unless there is no answer about it. */
export function prepareBooks(progress: BookProgress | []): BookTree[] {
  const groups: BookGroup[] = getLocalItem('learningBook') ?? [];
  const books = groups.flatMap(({ books, textBookId }) =>
    books.map((book) => {
      if (Array.isArray(progress)) return book;
      const isCurrent = textBookId === progress.teachingMaterialId && book.bookId === progress.bookId;
      return { ...book, studyExerciseAssessList: isCurrent ? progress.studyExerciseAssessList : [] };
    }),
  );
  const trees = buildBookTree(books);
  setSessionItem('books', Object.fromEntries(trees.map((tree) => [tree.booksAndUnits[0].bookId, tree])));
  return trees;
}

interface Answers {
  books: BookTree[];
  classes: { classId: string; className: string }[];
  tasks: TeacherTask[];
  special: SpecialHomework[];
}

/** Makes the cards of what the server has answered, each list in the order in which it is shown. */
export class HomeworkCardData {
  /** Open work first, the newest on top; then what is done, the latest on top. */
  readonly newHomeWordData: WorkCard[];
  readonly taskListData: TaskCard[];

  constructor({ books, classes, tasks, special }: Answers) {
    const units = books.flatMap((tree) => unitCards(tree, classes));
    const byTime = sortCards(
      [...units, ...special.map(specialCard)],
      { by: ({ beginTime }) => beginTime, falling: true },
      { by: (card) => (card.kind === 'unit' ? unitLevelARank(card) : undefined) },
      { by: (card) => (card.kind === 'unit' ? card.rank : undefined) },
    );
    this.newHomeWordData = sortCards(byTime, { by: ({ completeTime }) => completeTime, falling: true });
    this.taskListData = sortCards(
      tasks.map(taskCard),
      { by: ({ completeTime }) => completeTime, falling: true },
      { by: ({ beginTime }) => beginTime, falling: true },
    );
  }
}

/** The number in "Unit 3 My Family". */
const unitLevelARank = ({ pTitle = '' }: UnitCard) => Number.parseInt(pTitle.charAt(5), 10);

function unitCards({ booksAndUnits: [book], modulesAndSegments }: BookTree, classes: Answers['classes']) {
  const className = classes.findLast(({ classId }) => Number(classId) === Number(book.classId))?.className;
  return (book.units ?? [])
    .flatMap(({ children }) => children)
    .filter(({ isUnitLocked }) => !isUnitLocked)
    .map((unit): UnitCard => {
      const { total, finished } = calcApps(unit._id, modulesAndSegments);
      return {
        ...unit,
        ...{ kind: 'unit', appCount: total, finishedCount: finished, className, bookName: book.title },
        jsonId: getSessionItem('jsonIdInfo')?.[book.teachingMaterialId],
        beginTime: localTime(unit.beginTime, 5),
        completeTime: timeOf(unit.completeTime),
      };
    });
}

const specialCard = (card: SpecialHomework): SpecialCard => ({
  ...card,
  kind: 'special',
  appCount: 2, // it has no activities, and isn't empty
  beginTime: timeOf(card.beginTime),
  expirationDate: new Date(card.expirationDate).getTime(),
  completeTime: timeOf(card.completeTime),
});

const taskCard = (task: TeacherTask): TaskCard => ({
  ...task,
  kind: 'task',
  beginTime: localTime(task.publishTime),
  completeTime: task.finished && (localTime(task.finishTime) ?? Number.NaN),
  endTime: localTime(task.endTime) ?? Number.NaN,
});
