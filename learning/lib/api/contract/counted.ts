import type { AnyCall, Call } from '#shell/lib/api/calls';

type Reads = Record<string, AnyCall>;
type Seen<R extends Reads> = {
  [Name in keyof R]: R[Name] extends Call<infer _, infer __, infer Result> ? Result : never;
};

/** What tells whether the work of a call was done, when its answer got lost. */
export interface Lookup {
  /** Calls that need no arguments; their answers show what is there before and after. */
  reads: Reads;
  /** What the lost answer would have brought. Nothing: the work was not done. */
  outcome(before: never, after: never, sent: never): unknown;
}

/**
 * A call that must not be done twice, as it costs or brings coins. After a lost answer the client looks up whether
 * it counted, so that it is never sent again in vain; until it knows, the caller waits.
 */
export const counted = <Arguments extends unknown[], Fields, Result, R extends Reads>(
  call: Call<Arguments, Fields, Result>,
  reads: R,
  outcome: (before: Seen<R>, after: Seen<R>, sent: Fields) => Result | undefined,
): Call<Arguments, Fields, Result> & { counts: Lookup } => ({ ...call, counts: { reads, outcome } });

export const isCounted = (call: AnyCall): call is AnyCall & { counts: Lookup } => 'counts' in call;
