import { ref } from 'vue';
import { globalData, useStore } from '#shell/store';

/** Tells a new user on the page (`ModalTaskDone`) that one of the first tasks is done. */
export function useNewTaskCheck() {
  const modalTaskDoneVisible = ref(false);

  /** True: the page tells of a task. False: there is none to tell of. Nothing: the tasks could not be read. */
  async function checkIfJustFinishedTask(): Promise<boolean | undefined> {
    const read = await useStore()
      .fetchNewTasks()
      .catch(() => false);
    if (!read) return undefined;
    if (globalData.newTaskDone) modalTaskDoneVisible.value = true;
    return globalData.newTaskDone;
  }
  return { modalTaskDoneVisible, checkIfJustFinishedTask };
}
