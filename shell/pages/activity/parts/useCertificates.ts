import { ref, shallowRef } from 'vue';
import { type Certificate, getCertificates } from '#shell/lib/api/activity';
import { cancatResourcePath } from '#shell/lib/utils';
import { useStore } from '#shell/store';
import { useLatest } from '#shell/use';

/** The certificates that a learner has won in a talent show, as addresses of pictures. */
export function useCertificates(activityId?: number) {
  const store = useStore();
  const certificates = shallowRef<string[]>([]);
  /** Those that the learner has not been shown yet: they open a popup. */
  const newCertificates = shallowRef<string[]>([]);
  const popupShow = ref(false);

  const addresses = (some: Certificate[]) =>
    some.flatMap(({ certificateSrc }) => cancatResourcePath(certificateSrc) ?? []);
  const latest = useLatest();
  async function loadCertificates() {
    const current = latest();
    const answer = await getCertificates({ studentId: store.userInfo.studentId, activityId });
    if (!current() || !answer.ok) return;
    certificates.value = addresses(answer.result);
    newCertificates.value = addresses(answer.result.filter(({ prompted }) => !prompted));
    popupShow.value = newCertificates.value.length > 0;
  }
  return { certificates, newCertificates, popupShow, loadCertificates };
}
