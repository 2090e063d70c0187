import { getCurrentScope, onScopeDispose } from 'vue';

/** Events from one component to another, with what they carry. */
interface Events {
  showCertiModal: [];
  handleCloseCertificateModal: [];
  showCertiInfo: [];
  handleLevelUpModalShow: [];
  handleCloseLevelUpModalShow: [true];
  /** The coins won by sharing. */
  handleShareComplete: [score: number];
  cancelUploadModal: [];
  cancelUploadModalAndReload: [];
  handleCoinsShowInHistory: [score: number];
  handleRerecordCoverShow: [];
  handleClickRererecord: [];
  clickRecordCloseButton: [];
  clickPCCloseButton: [];
  handlePCShareModalShow: [];
}

const target = new EventTarget();

export const eventBus = {
  emit<Name extends keyof Events>(name: Name, ...values: Events[Name]): void {
    target.dispatchEvent(new CustomEvent(name, { detail: values }));
  },
  /** Returns what takes the handler off again. Added by a component, it ends with that. */
  on<Name extends keyof Events>(name: Name, run: (...values: Events[Name]) => unknown): () => void {
    const hear = (event: Event) => event instanceof CustomEvent && run(...event.detail);
    const off = () => target.removeEventListener(name, hear);
    target.addEventListener(name, hear);
    if (getCurrentScope()) onScopeDispose(off);
    return off;
  },
};
