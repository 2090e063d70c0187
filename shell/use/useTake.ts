import { reactive } from 'vue';
import { device } from '#device';
import { modal, toast } from '#shell/lib/messages';
import { recorderSettings } from '#shell/lib/speech';
import { onHide } from '#shell/page';
import { stopPlayers } from './usePlayers.ts';
import { useTimers } from './useTimers.ts';

export interface TakeRecorder {
  /**
   * Records until `stop`, or for so many seconds. Gives nothing without a recording, or rejects with what the
   * user has to know.
   */
  record(options: { longest?: number; onStart(): void }): Promise<{ path: string } | undefined>;
  /** Holds as well while the phone still asks for the microphone. */
  stop(): void;
}

interface Options<Result> {
  /** Takes of fewer seconds are of no use. */
  shortest?: number;
  tooShort?: () => unknown;
  /** What comes of a take, such as its score. */
  use(path: string, seconds: number): Promise<Result | undefined>;
  recorder?: TakeRecorder;
}

/**
 * One recording at a time, and what comes of it. Other sounds stop; one that starts ends the take. It is dropped
 * with the page.
 *
 *     const take = useTake({ use: (path) => score(path) });
 *     const score = await take.record(15);
 */
export function useTake<Result>({
  shortest = 0,
  tooShort,
  use,
  recorder = phoneRecorder(),
}: Options<Result>) {
  const { every } = useTimers();
  /** The take that counts. */
  let current: symbol | undefined;

  /** Gives nothing when the take was too short, dropped or of no use. */
  async function record(longest?: number): Promise<Result | undefined> {
    if (current) return undefined;
    const mine = (current = Symbol('take'));
    Object.assign(take, { state: 'recording', seconds: 0 });
    stopPlayers(recorder.stop);

    let begun = performance.now();
    const length = () => (performance.now() - begun) / 1000;
    let stopCounting = () => {};
    const onStart = () => {
      if (current !== mine) return;
      begun = performance.now();
      stopCounting = every(200, () => (take.seconds = Math.floor(length())));
    };
    const recorded = await recorder.record({ longest, onStart }).catch((error: unknown) => {
      if (current === mine) toast(error instanceof Error ? error.message : String(error));
    });
    const seconds = length();
    stopCounting();
    const result = current === mine && recorded && (await useTaken(recorded.path, seconds));
    if (current !== mine) return undefined;
    current = undefined;
    take.state = 'idle';
    return result || undefined;
  }

  function useTaken(path: string, seconds: number) {
    if (seconds < shortest) return void tooShort?.();
    take.state = 'using';
    return use(path, seconds);
  }

  /** Ends the take; what comes of it follows. */
  function stop() {
    if (take.state === 'recording') recorder.stop();
  }
  /** Forgets the take, also one whose result is still on its way. */
  function drop() {
    stop();
    current = undefined;
    take.state = 'idle';
  }
  onHide(drop);

  const take = reactive({
    state: 'idle' as 'idle' | 'recording' | 'using',
    /** Length of the take so far, in whole seconds. */
    seconds: 0,
    record,
    stop,
    drop,
  });
  return take;
}

function phoneRecorder(): TakeRecorder {
  let stop = () => {};
  return {
    async record({ longest, onStart }) {
      let isStopped = false;
      stop = () => (isStopped = true);
      if ((await device.permissions.ask('microphone')) === 'denied') {
        const toSettings = modal({ content: '需要麦克风权限', confirm: '设置', cancel: '取消' });
        if (await toSettings) device.permissions.openSettings();
        return undefined;
      }
      if (isStopped) return undefined;
      const { sampleRate, format } = recorderSettings(device.recorder.capabilities);
      const take = device.recorder.start({
        ...{ rate: Number(sampleRate), format },
        longest: longest && longest * 1000,
      });
      stop = () => take.stop();
      if (await take.started) onStart();
      const path = await take.file;
      return path === undefined ? undefined : { path };
    },
    stop: () => stop(),
  };
}
