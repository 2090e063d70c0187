import { createApp } from 'vue';
import { CoursewareEntry } from '#courseware';
import { samples } from './activities';
import './style.css';

const query = new URLSearchParams(location.search);
const key = query.get('key');

// The stand-in for the phone's app runtime has to be there before anything asks for the phone.
const runtimes = new Map<string | null, 'iOS' | 'Android'>([
  ['ios', 'iOS'],
  ['android', 'Android'],
]);
const runtime = runtimes.get(query.get('runtime'));
if (runtime) {
  const { startRuntime } = await import('#device/standin');
  await startRuntime(runtime);
}

if (key) {
  CoursewareEntry.load(key).catch(() => {}); // comes together with the page, which tells of a failure
  const { default: Play } = await import('./Play.vue');
  createApp(Play, { name: key, lessonFile: query.get('lesson') ?? undefined }).mount('#app');
} else {
  const isTrial = query.has('trial') || !samples.length;
  const { default: page } = await (isTrial ? import('./Trial.vue') : import('./Gallery.vue'));
  createApp(page).mount('#app');
}
