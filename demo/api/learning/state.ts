import type { Reward } from '#learning/lib/api/contract/books';
import type { ReadingScore } from '#learning/lib/api/contract/clock';
import type { HomeworkAnswer } from '#learning/lib/api/contract/homework';
import type { Exchange } from '#learning/lib/api/contract/points';
import type { Certificate, Message } from '#learning/lib/api/contract/messages';
import type { Child } from '../world/child.ts';
import { onDay, today } from '../world/time.ts';
import { applications, isExercise } from './books.ts';
import { createCertificates, createMessages } from './mail.ts';

const exercises = applications.filter(isExercise);
const games = applications.filter((application) => !isExercise(application));

/** What the web learning app knows of a child. */
export class Learning {
  /** Stars of each application that is done; games have none. */
  readonly stars = new Map(
    [...games.slice(0, 2), exercises[0]].map((one) => [one._id, isExercise(one) ? 4 : 0]),
  );
  /** Object ids of new content that the child has opened. */
  readonly seen = new Set<string>();
  lastUnit: string | undefined;
  /** Coins that were spent. With the balance they make the level. */
  spent = 680;
  /** What each report of a lesson has brought, by its text: one that comes again counts once. */
  readonly reports = new Map<string, Reward>();
  /** How often each application was rewarded today and with how many coins at most, and all coins of today. */
  readonly rewards = new Map<number, { count: number; best: number }>();
  todayTotalScore = 0;
  signedOn = onDay(-1).slice(0, 10);
  signedDays = 3;
  readonly shared = new Set<string>();
  /** Applications of teacher tasks that are done, as "task/application". */
  readonly taskParts = new Set<string>();
  readonly answers = new Map<string, HomeworkAnswer>();
  /** Coins for each day on which the child has read. */
  readonly readDays = new Map<string, number>(
    [-1, -2, -4, -5, -9].map((day) => [onDay(day).slice(0, 10), 5]),
  );
  /** The last take of each day, as it was scored. */
  readonly readings = new Map<string, ReadingScore>();
  readonly certificates: Certificate[];
  messages: Message[] = createMessages();
  readonly exchanges: Exchange[] = [{ coins: 120, createTime: onDay(-9, '12:30:00') }];
  readonly pet = {
    status: 2,
    stage: 0,
    viscosity: 260,
    satiety: 6,
    scene: 0,
    cloth: 0,
    name: 'Bella',
    scenes: [0, 1], // these two are the same place
    clothes: [0],
    food: [3, 1, 0, 0],
  };

  constructor(child: Child) {
    this.certificates = createCertificates(child.info.fullName);
  }

  get isSigned(): boolean {
    return this.signedOn === today();
  }
}

const all = new WeakMap<Child, Learning>();

export function learningOf(child: Child): Learning {
  const known = all.get(child) ?? new Learning(child);
  all.set(child, known);
  return known;
}
