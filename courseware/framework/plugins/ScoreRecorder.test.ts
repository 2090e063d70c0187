/*
 * Presses the record button of a `ScoreRecorder` and follows the take through recording, upload,
 * scoring and playback. The phone, the score server and the clock are doubles, so each step falls
 * at a known time after the press. The later tests let one step fail, make the sound shorter than
 * the showing of the score, or end the recorder halfway. `told` holds what the activity hears of
 * it all.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { quietPage, tap, type TestClock } from '#stage/testing';
import { Courseware } from '../core/Courseware';
import { ScoreRecorder } from './ScoreRecorder';

let clock: TestClock;
let phone: ReturnType<typeof usePhoneDouble>;
let activity: Courseware;

beforeEach(async () => {
  ({ clock } = quietPage());
  // The length of the played sound; how long a take lasts comes from the option `times`.
  phone = usePhoneDouble({ clock, length: 3000 });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json({ score: 87.6 }));
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"evalId":"e"}' });
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  activity = new Courseware();
  await activity.ready;
});
afterEach(() => {
  activity.destroy();
  activity.mainBox.remove();
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

/** A button that has been opened and pressed, and what came of it, in ms from now. */
function press() {
  const told: [string, number][] = [];
  const tell = (what: string) => () => told.push([what, Math.round(clock.now())]);
  const recorder = new ScoreRecorder(activity, { x: 300, times: 2000 }, {}, tell('start'), tell('stop'));
  recorder.recordText = 'I%20can%u0021';
  // The recorder leaves this to its user, and shuts the button again at the press.
  recorder.startBnt.inputEnabled = true;
  tap(activity, 310, 530);
  return { recorder, told };
}

test('a press records, sends the take, plays it back and shows the score', async () => {
  const { recorder, told } = press();
  expect(recorder.startBnt.inputEnabled).toBe(false);
  // The take ends at 2000 ms, when the bar has shrunk; the rest is time for the upload and the
  // score.
  await clock.advance(2100);
  const [, request] = vi.mocked(device.transfer.upload).mock.calls[0];
  expect(request.fields).toMatchObject({ Key: 's-a-0', Text: 'I can!', BatchNumber: '0' });
  // The batch number is raised after the upload, so the request carries 0 while the recorder
  // already stands at 1.
  expect(recorder).toMatchObject({ score: 87.6, batchIndex: 1, audioPath: request.file.path });
  await clock.advance(2800);
  // At 4900 ms: the pulse and the waves take 2800 ms from the end of the take, so the digits came
  // at about 4800. The score is rounded down, 87.6 to 87.
  expect(recorder.scoreGroup?.children).toMatchObject([{ text: '8' }, { text: '7' }]);
  expect(told.map(([what]) => what)).toEqual(['start']);
  await clock.advance(1000);
  expect(recorder.scoreGroup).toBeUndefined();
  expect(told.map(([what]) => what)).toEqual(['start', 'stop']);
  // 2000 ms of recording and 3000 of playback. The digits stay until about 5700, but the stop
  // callback doesn't wait for them.
  expect(told[1][1] / 1000).toBeCloseTo(5, 0);
});

test.each([
  { failure: 'a refused microphone', played: 0, fail: () => phone.answerMicrophone('denied') },
  {
    failure: 'a failed upload',
    played: 1,
    fail: () => vi.mocked(device.transfer.upload).mockResolvedValue({ status: 500, text: '' }),
  },
  {
    failure: 'a score that never comes',
    played: 1,
    fail: () => vi.mocked(fetch).mockRejectedValue(new Error('no net')),
  },
])('after $failure the take is played, if there is one, and the child goes on', async ({ played, fail }) => {
  // Has to come before the press, which asks for the microphone at once.
  fail();
  const { recorder, told } = press();
  await clock.advance(9000);
  expect(told.map(([what]) => what)).toEqual(['start', 'stop']);
  expect(device.sound.open).toHaveBeenCalledTimes(played);
  expect(recorder.scoreGroup).toBeUndefined();
  expect(recorder.progressBar.visible).toBe(false);
  expect(document.querySelector('[role=status]')).not.toBeNull();
});

test('a take that is heard before its score is seen leaves the button open', async () => {
  phone = usePhoneDouble({ clock, length: 500 });
  // Given again because the phone double has just been made anew.
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"evalId":"e"}' });
  const open = () => (recorder.startBnt.inputEnabled = true);
  // The stop callback opens the button, as an activity does for the next take. It comes at about
  // 2500 ms, while the score is shown until about 5700; the button must not be shut again in
  // between.
  const recorder = new ScoreRecorder(activity, { times: 2000 }, {}, undefined, open);
  open();
  tap(activity, 400, 550);
  await clock.advance(9000);
  expect(recorder.score).toBe(87.6);
  expect(recorder.startBnt.inputEnabled).toBe(true);
});

test('the next page hears and sees nothing of a recorder that is gone', async () => {
  const { recorder, told } = press();
  // In the midst of the playback, which runs from about 2000 to 5000 ms.
  await clock.advance(4500);
  const voice = vi.mocked(device.sound.open).mock.results[0].value;
  expect(voice.paused).toBe(false);
  recorder.destroy();
  expect(voice.paused).toBe(true);
  await clock.advance(9000);
  expect(told.map(([what]) => what)).toEqual(['start']);
  expect(activity.world.children).toEqual([]);
});

test('leaving ends the take, and nothing more is heard of it', async () => {
  const { told } = press();
  // Half of the take of 2000 ms. Once the recorder is over, the rest of the take's steps are left
  // out: no upload, no playback and no stop callback.
  await clock.advance(1000);
  activity.destroy();
  await clock.advance(9000);
  expect(told).toEqual([['start', 0]]);
  expect(device.sound.open).not.toHaveBeenCalled();
  expect(device.transfer.upload).not.toHaveBeenCalled();
});
