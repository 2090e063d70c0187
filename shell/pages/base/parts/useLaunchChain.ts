/*
 * Leads the user through the steps after a start, one at a time: a new app version, a new package,
 * the agreement or the island tip, and the tasks of new users. An offered update or an open
 * agreement halts the chain until the page calls `cancelUpdate`, `handleInstallDone` or
 * `handleTipAgree`. The stored flags decide which steps are skipped.
 */
import { onMounted, reactive, ref } from 'vue';
import { device } from '#device';
import { checkWgtUpdate } from '#shell/lib/api/app';
import { findUpdate } from '#shell/lib/appVersion';
import { pages, usePage } from '#shell/page';
import { getStored, setStored, useStore } from '#shell/store';
import { useTimers } from '#shell/use';
import { installSilently } from './silentPackage.ts';

interface Prompts {
  /** Offers the update that `updateInfo` tells. */
  openUpdate(): unknown;
  /**
   * Called when no consent is stored; the answer comes back through `handleTipAgree`.
   */
  openAgreement(): unknown;
}

/** What follows a start of the app: updates, agreements, a tip on the island, the tasks of new users. */
export function useLaunchChain({ openUpdate, openAgreement }: Prompts) {
  const store = useStore();
  const page = usePage();
  const { after } = useTimers();
  const updateInfo = reactive({ version: '', infos: [] as string[], path: '' });
  const islandTip = ref(false);

  // The mark is cleared at once, so a later mount of the page does not start the chain again.
  if (store.launched) {
    store.updateLaunchStatus(0);
    onMounted(checkVersion);
  }

  // A failed check counts like one that found nothing: the package is looked for either way.
  async function checkVersion() {
    const update = await findUpdate();
    if (update.ok && update.result) offer(update.result);
    else await checkPackage();
  }
  async function checkPackage() {
    const { appVersion = '', wgtVersion = '' } = store.systemInfo;
    const { id: appid, platform } = device.app.info;
    const answer = await checkWgtUpdate({ appid, appVersion, wgtVersion, platform });
    // Ends the chain when the user has already been told of the failure. Any other failure leaves
    // `found` false and goes on to `loadTip`.
    if (!answer.ok && answer.shown) return;
    const found = answer.ok && answer.result;
    if (found && !found.silentInstall) {
      const { wgtVersion: version, wgtUrl: path, logs: infos } = found;
      return offer({ version: `${appVersion}.${version}`, path, infos });
    }
    // Not awaited, so the tip and the tasks do not wait for the download.
    if (found) void installSilently(found.wgtUrl);
    loadTip();
  }
  function offer(update: typeof updateInfo) {
    Object.assign(updateInfo, update);
    openUpdate();
  }

  function loadTip() {
    if (!getStored('tipAgreement')) return after(300, openAgreement);
    showIslandTip();
    loadNewTask();
  }
  function showIslandTip() {
    islandTip.value = !getStored('studyIslandTip');
  }
  function loadNewTask() {
    if (!store.tokenInfo.accessToken || !store.userInfo.hasNewUserTask) return;
    after(800, async () => {
      await pages.settled();
      // Compares the page itself, not its path, after the delay and any running change, so the
      // invitation never covers a page opened meanwhile.
      if (pages.stack.at(-1) === page) await pages.push('/pages/popup-fullscreen/popup-new-clock');
    });
  }

  return {
    updateInfo,
    islandTip,
    closeIslandTip() {
      islandTip.value = false;
      setStored('studyIslandTip', true);
    },
    handleInstallDone: loadTip,
    // Without consent the agreement still has to come; with it, the island tip is left out.
    cancelUpdate: () => (getStored('tipAgreement') ? loadNewTask() : loadTip()),
    handleTipAgree() {
      showIslandTip();
      setStored('tipAgreement', true);
      // Together with the 800 ms in `loadNewTask`, the tasks follow about 1100 ms after the
      // consent.
      after(300, loadNewTask);
    },
  };
}
