import type { Courseware } from '../core/Courseware';

/** What the page that starts an activity sets before, and what the engine sets for it. */
declare global {
  interface Window {
    /** Takes the result of an activity. */
    nowSocket?: { send(text: string): void };
    /** Takes the child back when an activity is left without a result. */
    exitCourse?: { exit(): void };
    applicationInfo?: ApplicationInfo;
    /** The child's access token, without "Bearer". */
    xyToken?: string;
    /** The running activity. */
    nowCourseware?: Courseware;
    /** Players of the phone that lie over the page. */
    plusVPlayers?: { close(): void }[];
  }
}

export interface ApplicationInfo {
  applicationId: string;
  studentId: string;
  token: string;
  /** Root of the server API, without "/api". */
  baseUrl: string;
}

/** Ends the running activity and takes what it has drawn off the page. */
export function removeCourseware(): void {
  window.nowCourseware?.destroy();
  window.nowCourseware = undefined;
  for (const id of ['CoursewareDiv', 'progressText']) document.getElementById(id)?.remove();
}
