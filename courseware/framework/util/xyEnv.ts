import { settings } from '#settings';
import type { ApplicationInfo } from '../data/hostPage';

const { studentId, applicationId } = storedInfo();

/** Where the engine runs and for whom, unless the page that starts an activity says otherwise. */
export const xyEnv = {
  __DEV__: {
    host: settings.developmentHost,
    port: 8012,
    studentId: '00000000-0000-0000-0000-000000000000',
    applicationId: '10800',
    token: settings.developmentToken,
  },
  __PRO__: {
    host: settings.coursewareHost,
    port: 80,
    studentId,
    applicationId,
    token: localStorage.getItem('token') ?? sessionStorage.getItem('token'),
  },
};

/** What that page has left in the session; an unreadable record counts as none. */
function storedInfo(): Partial<ApplicationInfo> {
  try {
    return JSON.parse(sessionStorage.getItem('applicationInfo') ?? '') ?? {};
  } catch {
    return {};
  }
}
