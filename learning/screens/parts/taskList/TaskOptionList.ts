import type { TaskApplication } from '#learning/lib/api';
import { setSessionItem } from '#learning/lib/storage';

/** An application as the task's list shows it. */
export interface TaskOption extends TaskApplication {
  /** It comes next. */
  isActive: boolean;
}

/** The applications of a chapter. */
export interface OptionGroup {
  unitAName: string;
  unitBName: string;
  children: TaskOption[];
  /** The child has been here, or comes here next. */
  isAllFinish: boolean;
}

/** The applications of a task by their chapters. The lesson screen plays them in the same order. */
export class TaskOptionList {
  readonly dataObj: OptionGroup[];
  /** The first one that is not finished: only here the child can go on. */
  readonly activeData?: number;

  constructor(applications: TaskApplication[]) {
    const chapters = new Set(applications.map(({ unitBObjectId }) => unitBObjectId));
    const groups = [...chapters].map((id) => applications.filter((one) => one.unitBObjectId === id));
    const inOrder = groups.flat();
    this.activeData = inOrder.find(({ finished }) => !finished)?.applicationId;
    this.dataObj = groups.map((group) => {
      const [{ unitAName, unitBName }] = group;
      const children = group.map((one) => ({
        ...one,
        isActive: Number(one.applicationId) === Number(this.activeData),
      }));
      const isAllFinish = children.some(({ finished, isActive }) => finished || isActive);
      return { unitAName, unitBName, children, isAllFinish };
    });
    setSessionItem(
      'appIds',
      inOrder.map(({ applicationId, applicationName, modularName }) => ({
        ...{ applicationId, applicationName, modularName },
      })),
    );
  }
}
