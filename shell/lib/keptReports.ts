import { device } from '#device';
import { log } from './helpers.ts';

/** A result that a child has achieved, as it is sent. */
export interface KeptReport {
  studentId: string;
  url: string;
  params: object;
}

/** Where the device keeps them: those of the web learning app, and those of its neighbours. */
export const reportLists = ['unsentResults', 'unsentActivities'] as const;
type List = (typeof reportLists)[number];

/** No child plays so many lessons without a connection. */
const most = 100;

/**
 * Results that the server may not have yet. They stay on the device when the page or the app ends, and go out
 * again when the same child is logged in.
 */
export class KeptReports<Outcome> {
  #sending?: Promise<number>;

  constructor(
    private readonly list: List,
    /** Whether the server has the result, or has refused it: sent again, it would be refused again. */
    private readonly isAnswered: (outcome: Outcome) => boolean,
  ) {}

  /** Keeps a result until it is answered. */
  async send(report: KeptReport, post: (report: KeptReport) => Promise<Outcome>): Promise<Outcome> {
    keep(this.list, [...this.#without(report), report].slice(-most));
    const outcome = await post(report);
    if (this.isAnswered(outcome)) keep(this.list, this.#without(report));
    return outcome;
  }

  /** Sends the results that are left, one after the other. Tells how many were answered. */
  sendAgain(
    isWanted: (report: KeptReport) => boolean,
    post: (report: KeptReport) => Promise<Outcome>,
  ): Promise<number> {
    const sendAll = async () => {
      let answered = 0;
      for (const report of keptIn(this.list).filter(isWanted)) {
        if (!this.isAnswered(await this.send(report, post))) break; // the others would fare no better
        answered++;
      }
      return answered;
    };
    this.#sending ??= sendAll().finally(() => (this.#sending = undefined));
    return this.#sending;
  }

  #without(report: KeptReport): KeptReport[] {
    const text = JSON.stringify(report);
    return keptIn(this.list).filter((one) => JSON.stringify(one) !== text);
  }
}

/** Drops what a child has achieved, and leaves the results of others. */
export function forgetReports(studentId?: string): void {
  for (const list of reportLists)
    keep(
      list,
      keptIn(list).filter((report) => report.studentId !== studentId),
    );
}

function keptIn(list: List): KeptReport[] {
  try {
    const reports: unknown = JSON.parse(device.storage.get(list) ?? '[]');
    return Array.isArray(reports) ? reports : [];
  } catch {
    return [];
  }
}

function keep(list: List, reports: KeptReport[]): void {
  try {
    if (reports.length) device.storage.set(list, JSON.stringify(reports));
    else device.storage.remove(list);
  } catch (error) {
    log(error); // there is no room; the result goes out all the same
  }
}
