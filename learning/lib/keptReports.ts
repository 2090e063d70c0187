import { device } from '#device';
import { log } from '#shell/lib/helpers';

/** A result that a child has achieved, as it is sent. */
export interface KeptReport {
  studentId: string;
  url: string;
  params: object;
}

/** No child plays so many lessons without a connection. */
const most = 100;

/**
 * Results that the server may not have yet. They stay on the device when the page or the app ends, and go out
 * again when the same child is logged in.
 */
export class KeptReports<Outcome> {
  #sending?: Promise<number>;

  constructor(
    private readonly key: 'unsentResults' | 'unsentActivities',
    /** Whether the server has the result, or has refused it: sent again, it would be refused again. */
    private readonly isAnswered: (outcome: Outcome) => boolean,
  ) {}

  /** Keeps a result until it is answered. */
  async send(report: KeptReport, post: (report: KeptReport) => Promise<Outcome>): Promise<Outcome> {
    this.#store([...this.#without(report), report].slice(-most));
    const outcome = await post(report);
    if (this.isAnswered(outcome)) this.#store(this.#without(report));
    return outcome;
  }

  /** Sends the results that are left, one after the other. Tells how many were answered. */
  sendAgain(
    isWanted: (report: KeptReport) => boolean,
    post: (report: KeptReport) => Promise<Outcome>,
  ): Promise<number> {
    const sendAll = async () => {
      let answered = 0;
      for (const report of this.#read().filter(isWanted)) {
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
    return this.#read().filter((one) => JSON.stringify(one) !== text);
  }

  #read(): KeptReport[] {
    try {
      const reports: unknown = JSON.parse(device.storage.get(this.key) ?? '[]');
      return Array.isArray(reports) ? reports : [];
    } catch {
      return [];
    }
  }

  #store(reports: KeptReport[]): void {
    try {
      if (reports.length) device.storage.set(this.key, JSON.stringify(reports));
      else device.storage.remove(this.key);
    } catch (error) {
      log(error); // there is no room; the result goes out all the same
    }
  }
}
