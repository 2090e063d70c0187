import { computed, ref } from 'vue';
import { useStore } from '#shell/store';

/** Lets an action run for a logged-in user only; anybody else gets the login prompt (`ModalLogin`). */
export function useLoginGate() {
  const store = useStore();
  const hasLogin = computed(() => Boolean(store.tokenInfo.accessToken));
  const modalLoginVisible = ref(false);
  function loginCheck(action: () => unknown) {
    if (hasLogin.value) action();
    else modalLoginVisible.value = true;
  }
  return { hasLogin, loginCheck, modalLoginVisible };
}
