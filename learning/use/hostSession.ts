import type { Ref } from 'vue';
import type { ApplicationInfo } from '#framework/data/hostPage';
import type { Answer } from '#shell/lib/api/calls';

/** What an activity tells at its end. */
export interface LessonResult {
  /** Milliseconds. */
  CurrentTimeSpans: number;
  SumPoints: number;
  /** Questions never answered wrongly, and those answered wrongly once. */
  CorrectPoints: number;
  SubCorrectPoints: number;
  /** One a question; null without a recording. */
  AudioRecords?: ({ score?: number } | null)[];
}

/** A page that lets the child play one activity. */
export interface Host<Reply = unknown> {
  /** Guards against a second start of the same application within 8 s. */
  applicationId?: number;
  /** For whom the activity runs, asked anew after a renewal of the tokens; without it the web app's child. */
  player?(): ApplicationInfo;
  /** Without a key that the courseware knows there is no such lesson, and `leave` follows. */
  lesson(signal: AbortSignal): Promise<{ key?: string; json: object }>;
  /** Runs once the lesson is there. The activity starts when it is over. */
  prepare?(): Promise<unknown>;
  /** Starts another build than the local engine; over when the child can play. */
  start?(json: object, key?: string): Promise<unknown>;
  /** Without it a result leaves. */
  report?(result: LessonResult): Promise<Answer<Reply>>;
  /** The server has the result. */
  reported?(reply: Reply, result: LessonResult): unknown;
  /** Where the child goes; called once. */
  leave(): unknown;
}

export type HostState = 'loading' | 'running' | 'reporting' | 'reported' | 'left';

export interface HostSession {
  readonly state: Readonly<Ref<HostState>>;
  leave(): void;
}
