/*
 * Checks readAloud and bandOf on a doubled clock, phone and server, so that an eight-second take
 * needs no real time. Each take test calls start(), which fills the window's globals and hands
 * back a `read` function. The test starts a take without awaiting it, moves the clock on and only
 * then awaits the outcome. Globals and spies are undone after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Step } from '#flow';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { startQuietly } from '#framework/testing';
import { bandOf, readAloud, TimeRing } from './readAloud';

afterEach(() => {
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

/** A child that reads for eight seconds at most. */
async function start() {
  const { game, clock } = await startQuietly();
  const phone = usePhoneDouble({ clock });
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json({ score: 87.6 }));
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"evalId":"e"}' });
  const ring = new TimeRing(game, { x: 100, y: 100 }, { ground: '', face: '', stop: '' });
  const waiting = game.createSprite(0, 0, '');
  waiting.visible = false;
  const read = () =>
    readAloud(new Step(game), ring, waiting, { text: 'I can', page: 2, batch: 3, seconds: 8 });
  return { game, clock, phone, read, waiting };
}

test('a take lasts as long as the ring runs, and is scored', async () => {
  const { game, clock, read } = await start();
  const taken = read();
  // The ring waits three seconds and then counts five numbers of a second each. At 7.9 seconds
  // nothing may have been sent yet; 200 ms later the take is over.
  await clock.advance(7900);
  expect(device.transfer.upload).not.toHaveBeenCalled();
  expect(game.world.children.at(-1)?.visible).toBe(true); // the ring
  await clock.advance(200);
  expect(await taken).toMatchObject({ answer: { score: 87.6 } });
  const [, { fields }] = vi.mocked(device.transfer.upload).mock.calls[0];
  expect(fields).toMatchObject({ Key: 's-a-2', Text: 'I can', BatchNumber: '3' });
  expect(game.world.children.map(({ visible }) => visible)).toEqual([false, false]);
});

test('without a microphone there is no take; without a server it has no score', async () => {
  const { clock, phone, read } = await start();
  // Must follow start(), which sets the answer to 200.
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 500, text: '' });
  const taken = read();
  await clock.advance(9000);
  expect(await taken).toMatchObject({ file: expect.stringMatching(/^blob:/), answer: undefined });

  phone.answerMicrophone('denied');
  const none = read();
  await clock.advance(10);
  expect(await none).toBeUndefined();
});

// A limit counts once it is reached: 89 passes 10, 60 and 80, while 90 passes all four.
test.each([[9.9, 0], [10, 1], [60, 2], [89, 3], [90, 4]])('%d points earn praise %i', (score, band) => {
  expect(bandOf(score)).toBe(band);
}); // prettier-ignore
