import type { Id } from '#shell/lib/api/calls';
import type { IslandItem } from '#shell/lib/api/book';

/** A lesson that the teacher has given and the child has not finished, with its unit. */
export interface IslandJob {
  unit: IslandItem;
  lesson: IslandItem;
}

/** Where the child is in a book. */
export interface Position {
  unitId: Id;
  lessonId: Id;
}

/** The server sends ids as numbers or as texts; in an address they are always texts. */
export const isSame = (a: Id | undefined, b: Id | undefined): boolean => String(a) === String(b);

/** For requests that take a number: the id as one, when it is one. */
export const asNumber = (id: Id): Id => (/^\d{1,15}$/.test(String(id)) ? Number(id) : id);

export const nameOf = ({ title, subTitle }: IslandItem): string => `${title} ${subTitle}`.trim();

/** A lesson that waits to be done; also an activity. */
export const isOpen = ({ isComplete, isUnitLocked }: IslandItem): boolean => !isComplete && !isUnitLocked;

const firstCode = ({ modularName }: IslandItem) => modularName.charCodeAt(0) || 0;
const sortIdAsc = (items: IslandItem[]) =>
  items.toSorted((a, b) => (a.modularName === b.modularName ? a.rank - b.rank : firstCode(a) - firstCode(b)));

const withoutRepeats = (items: IslandItem[]) =>
  items.filter((item, i) => items.findIndex(({ _id }) => isSame(_id, item._id)) === i);

/** In seconds. What was never given comes last. */
const givenAt = ({ lesson: { beginTime } }: IslandJob) =>
  Math.floor(Date.parse(beginTime ?? '') / 1000) || -Infinity;

/** A book of the island, made of the flat list in which the server sends its units, lessons and activities. */
export class BookPlan {
  /** In their order. */
  readonly units: IslandItem[];
  /** All that waits to be done, what was given last first. */
  readonly jobs: IslandJob[];
  private readonly shown: IslandItem[];

  constructor(private readonly items: IslandItem[] = []) {
    this.shown = withoutRepeats(items.filter(({ isHide }) => !isHide));
    this.units = sortIdAsc(this.shown.filter(({ unitLevel }) => unitLevel === 'A'));
    this.jobs = this.units
      .flatMap((unit) =>
        this.shown
          .filter((item) => item.unitLevel === 'B' && isSame(item.pid, unit._id) && isOpen(item))
          .map((lesson) => ({ unit, lesson })),
      )
      .toSorted((a, b) => givenAt(b) - givenAt(a) || 0);
  }

  unit(id: Id): IslandItem | undefined {
    return this.units.find(({ _id }) => isSame(_id, id));
  }

  lessonsOf(unitId: Id): IslandItem[] {
    return sortIdAsc(this.shown.filter((item) => item.unitLevel === 'B' && isSame(item.pid, unitId)));
  }

  /** The activities of a lesson. `isUnitLocked` tells whether the child still has to wait with one. */
  activitiesOf(lesson: IslandItem): IslandItem[] {
    const activities = sortIdAsc(this.shown.filter(({ pid }) => isSame(pid, lesson._id)));
    return activities.map((activity, i) => {
      const isReached = activity.isComplete || (i > 0 && activities[i - 1].isComplete);
      const { isUnitLocked } = i ? activity : lesson;
      return { ...activity, isUnitLocked: !isReached && isUnitLocked };
    });
  }

  /** How many lessons of a unit are done, and how many the teacher has opened. Hidden ones count. */
  progressOf(unitId: Id): { done: number; unlocked: number } {
    const lessons = this.items.filter(({ pid }) => isSame(pid, unitId));
    return {
      done: lessons.filter(({ isComplete }) => isComplete).length,
      unlocked: lessons.filter(({ isUnitLocked }) => !isUnitLocked).length,
    };
  }

  /** Where the book opens. `goOn` leads from a unit that has been begun to its next open lesson. */
  start({ unitId, lessonId }: Position, goOn: boolean): Partial<Record<'unit' | 'lesson', IslandItem>> {
    const wanted = this.unit(unitId);
    const unit = wanted ?? this.units[0];
    if (!unit) return {};
    const lessons = this.lessonsOf(unit._id);
    const isBegun = lessons.some(({ isComplete }) => isComplete);
    // Without a wish the first lesson is the one in view, so the next one is looked for behind it.
    const next = goOn && isBegun ? lessons.slice(wanted ? 0 : 1).find(isOpen) : undefined;
    return { unit, lesson: next ?? lessons.find(({ _id }) => isSame(_id, lessonId)) ?? lessons[0] };
  }
}

/** The activity that the child should see: the next one to do, else one that lacks a star. -1: all shine. */
export function nextActivity(activities: IslandItem[]): number {
  const undone = activities.findIndex(({ isComplete }) => !isComplete);
  return undone < 0 ? activities.findIndex(({ star }) => star !== 3) : undone;
}
