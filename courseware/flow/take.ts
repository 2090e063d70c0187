import { H5PlusRecorder } from '../framework/plugins/H5PlusRecorder';
import { Recorder } from '../framework/plugins/Recorder';
import { toast } from '../framework/util/toast';
import type { Step } from './step';

/** The child's voice, recorded as often as `begin` is called. It ends with its step and frees the microphone. */
export interface Take<Answer = unknown> {
  /** Rejects when nothing can be recorded. */
  begin(): Promise<void>;
  end(): Promise<void>;
  /** The child hears itself. */
  replay(): Promise<void>;
  /** What the server makes of the last take; nothing after a failure, which the child has been told. */
  readonly answer?: Promise<Answer | undefined>;
}

/** A take that stays on the device. */
export function browserTake(step: Step): Take<never> {
  const recorder = step.own(new Recorder());
  return {
    async begin() {
      await recorder.init();
      if (!step.over) recorder.record();
    },
    async end() {
      recorder.stop();
    },
    replay: () => new Promise((resolve) => void recorder.play(resolve)),
  };
}

/** A take that is scored, 0 to 100, against what the child was to say. */
export const scoredTake = (
  step: Step,
  said: () => { text: string; page: number; batch?: number },
): Take<number> =>
  sentTake(step, '获取评分失败', async (recorder, file) => {
    const { text, page, batch = 1 } = said();
    const { evalId } = await recorder.upload(file, text, page, batch);
    return (await H5PlusRecorder.getEvalData(evalId)).score;
  });

/** A take that is laid over a video; the answer is the address of the new one. `take` counts them. */
export const mergedTake = (step: Step, said: () => { video: string; take: number }): Take<string> =>
  sentTake(step, '获取视频路径失败！', async (recorder, file) => {
    const { video, take } = said();
    const { id } = await recorder.uploadWithVideo(file, video, 0, take);
    return (await H5PlusRecorder.getVideoSrc(id)).videoSrc;
  });

function sentTake<Answer>(
  step: Step,
  failure: string,
  send: (recorder: H5PlusRecorder, file: string) => Promise<Answer>,
): Take<Answer> {
  const recorder = step.own(new H5PlusRecorder());
  let file: Promise<string | undefined> = Promise.resolve(undefined);
  let answer: Promise<Answer | undefined> | undefined;
  return {
    get answer() {
      return answer;
    },
    async begin() {
      const recorded = recorder.record();
      file = recorded.catch(() => undefined);
      if (!(await recorder.begun)) await recorded; // which says why
      answer = step.until(
        recorded
          .then((path) => send(recorder, path))
          .catch(() => {
            if (!step.over) toast(failure);
            return undefined;
          }),
      );
    },
    async end() {
      recorder.stop();
      await file;
    },
    replay: async () => H5PlusRecorder.play(await file).catch(() => {}), // nothing to be heard then
  };
}
