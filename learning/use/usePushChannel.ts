import { onScopeDispose, watch } from 'vue';
import { useRoute, useRouter } from 'vue-router';
import { device } from '#device';
import { log } from '#shell/lib/helpers';
import { ask } from '../lib/ask.ts';
import { showUnreadCertificates } from '../lib/certificates.ts';
import { isSafeSocket } from '../lib/isSafeSocket.ts';
import { getLocalItem, getSessionItem } from '../lib/storage.ts';
import { useStore } from '../store/index.ts';

interface Push {
  /** 1: the account has signed in on another device. */
  status?: number;
  /** 1: there are new certificates. */
  code?: number;
}

/** Keeps a connection open through which the server speaks to a child who is logged in. */
export function usePushChannel() {
  const store = useStore();
  const router = useRouter();
  const route = useRoute();
  let socket: WebSocket | undefined;

  function open() {
    const studentId = getSessionItem('sId') ?? getLocalItem('sId');
    const url = store.env.wsUrl + studentId;
    if (!studentId || store.haveConnected || !isSafeSocket(url)) return;
    const mine = new WebSocket(url);
    socket = mine;
    store.UPDATE_CONNECT_STATUS(true);
    mine.onmessage = ({ data }) => hear(String(data), studentId.toLowerCase());
    mine.onclose = () => {
      if (socket === mine) store.UPDATE_CONNECT_STATUS(false); // the next change of the route opens another
    };
  }
  function close() {
    socket?.close();
    socket = undefined;
    store.UPDATE_CONNECT_STATUS(false);
  }

  function hear(text: string, studentId: string) {
    if (text.toLowerCase() === studentId) return socket?.send(studentId); // the server asks whether we are there
    let push: Push | null;
    try {
      push = JSON.parse(text);
    } catch (error) {
      return log(error);
    }
    if (push?.status === 1) void logOut();
    if (push?.code === 1) void showUnreadCertificates();
  }
  async function logOut() {
    const text = '你的账号在另一地点登录，你被迫下线';
    if (!(await ask(text, { cancel: false, btnType: 'default' }))) return;
    if (!getSessionItem('sId')) device.storage.clearPage();
    await router.push('/login');
  }

  watch(
    () => route.name,
    (name) => (name === 'login' || name === 'reset' ? close() : open()),
    { immediate: true },
  );
  onScopeDispose(close);
}
