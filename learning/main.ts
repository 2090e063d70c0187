import { sendActivitiesAgain } from './hosts/hostCalls.ts';
import { takePhone } from './hosts/takePhone.ts';
import { start } from './start.ts';

start('#app');
void takePhone();
void sendActivitiesAgain();

/** While the child looks around, the page fetches what every lesson needs, so that the first one begins at once. */
async function fetchEngine() {
  const { CoursewareEntry } = await import('#courseware');
  await CoursewareEntry.engine();
}
setTimeout(() => void fetchEngine().catch(() => {}), 2000); // a lesson tries again
