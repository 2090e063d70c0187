/*
 * Plays the record studio through its buttons and checks which of them are open, what is heard and
 * how often the recorder starts. `press` adds the ending `Btn`, so 'play' taps `playBtn`.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import RecordStudio from './Record-studio';
import sample from './sample-lesson';

const LEAVE = 'toolbarIconExit';

/** Each button once it is open and the video before it is over. */
const press = async (child: Child, ...buttons: string[]) => {
  for (const button of buttons) await child.tap(`${button}Btn`);
};

// The exit opens with the prompt after the first take. Two listenings use up that take, a new
// recording allows listening again, and the third take ends the activity once it has been heard.
test('three takes; each can be heard twice, and from the first one on the child may leave', async () => {
  const child = await play(RecordStudio, sample);
  await press(child, 'play');
  await child.pass(60_000);
  expect(child.heard).toContain('OK, you are ready!');
  expect(child.open).not.toContain(LEAVE);
  await press(child, 'record', 'listen', 'listen');
  await child.pass(60_000);
  expect(child.open).not.toContain('listenBtn');
  expect(child.open).toContain(LEAVE);
  await press(child, 'record', 'listen', 'play', 'record', 'listen');
  await child.tap(LEAVE);
  expect(device.recorder.start).toHaveBeenCalledTimes(3);
  expect(child.heard.at(-1)).toBe("Click the arrow. Let's go!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the knob sets the speed of what is heard', async () => {
  const child = await play(RecordStudio, sample);
  await press(child, 'play');
  const [x, fast, slow] = [232, 482, 532];
  // The knob goes to slow only when the finger is more than 25 below where the knob stood: 507
  // from 482 stays fast, 508 turns slow. From 532 a move to 557 is not enough, so it goes back to
  // fast.
  for (const [from, to, at] of [
    [fast, fast + 25, fast],
    [fast, fast + 26, slow],
    [slow, slow + 25, fast],
    [fast, slow, slow],
  ]) {
    await child.drag('blueBtn', { x, y: to });
    expect(child.placeOf('blueBtn').y, `from ${from} to ${to}`).toBeCloseTo(at);
  }
  const { length } = child.heard;
  await press(child, 'record');
  // The slow rhyme has full stops where the fast one has commas, which tells the two films apart.
  expect(child.heard.slice(length).join(' ')).toContain('One. two.');
});

// A refused recording does not count as a take, yet it leads to the choice with the exit, and so
// does playing the film after it.
test('without a microphone the child can try again, or leave', async () => {
  const child = await play(RecordStudio, sample);
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await press(child, 'play', 'record', 'record', 'play');
  await child.tap(LEAVE);
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});
