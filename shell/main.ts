import { watch } from 'vue';
import { isSafeLink, pages } from '#shell/page';
import { start } from './start.ts';

// A browser shows the open page in its address, so that it can be reloaded and sent on.
const named = location.hash.slice(1);
watch(
  () => pages.stack.at(-1)?.fullPath,
  (path) => path && history.replaceState(history.state, '', `#${path}`),
);

await start(isSafeLink(named) ? named : undefined);
document.querySelector('#splash')?.remove();
