import { watch } from 'vue';
import { isSafeLink } from '#shell/lib/deepLink';
import { pages } from '#shell/page';
import { useStore } from '#shell/store';
import { start } from './start.ts';

// A browser shows the open page in its address, so that it can be reloaded and sent on. A page that an
// address can't open doesn't stand there, nor one whose query holds the login.
const named = location.hash.slice(1);
const holdsLogin = (path: string) => {
  const { accessToken = '' } = useStore().tokenInfo;
  return accessToken !== '' && path.includes(encodeURIComponent(accessToken));
};
watch(
  () => pages.stack.at(-1)?.fullPath,
  (path) =>
    path && isSafeLink(path) && !holdsLogin(path) && history.replaceState(history.state, '', `#${path}`),
);
// One that the user types into the bar begins a new history entry, which has no state yet.
addEventListener('hashchange', () => history.state || location.reload());

await start(isSafeLink(named) ? named : undefined);
document.querySelector('#splash')?.remove();
