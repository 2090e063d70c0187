import { device } from '#device';
import { removeSessionItem, setSessionItem } from './storage.ts';

/** A recording of a second that is no larger holds no sound. */
const silence = 4096;

/** An iPhone records silence when the microphone is not allowed: the recordings to come depend on it. */
export async function probeRecorder(): Promise<void> {
  if (!device.native || device.app.info.platform !== 'ios') return;
  const file = await device.recorder.start({ longest: 999 }).file;
  if (!file) return;
  const size = await device.files.size(file);
  await device.files.remove(file);
  if (size > silence) return;
  if ((await device.permissions.ask('microphone')) === 'granted') removeSessionItem('permission');
  else setSessionItem('permission', 'notOpen');
}
