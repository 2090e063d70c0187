/*
 * Taps through whole rounds of the activity and checks what sounds, what stays open and what is
 * reported. One test answers the four questions of the sample at once and earns a full band; the
 * other misses in both questions of a single page, so its band stays empty, and then replays.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MakingMusic from './making-music';
import sample from './sample-lesson';

async function begin(child: Child) {
  await child.tap('guitarCard');
  await child.tap('nextBtn');
}

test('each word that is found at once brings an instrument, and the band plays the songs', async () => {
  const child = await play(MakingMusic, sample);
  await begin(child);
  // In the order of the questions, which is also the order of the instruments in the table.
  const instruments = ['synthesizer', 'guitar', 'drum', 'piano'];
  for (const [i, word] of ['mouse', 'milk', 'hat', 'elephant'].entries()) {
    await child.tap('whitePanel');
    await child.tap(`${word} card`);
    await child.tap(instruments[i]);
  }
  await child.tap('playBtn');
  await child.pass(1000);
  // Four looping tunes and the one song that is being heard.
  expect(child.sounding).toHaveLength(5);
  await child.tap('toolbarIconExit');
  expect(child.sounding).toHaveLength(0);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two misses only the right picture is open; what was missed earns nothing', async () => {
  const child = await play(MakingMusic, { pages: sample.pages.slice(0, 1) });
  await begin(child);
  await child.tap('whitePanel');
  await child.tap('dog card');
  await child.tap('sun card');
  await child.pass(10_000);
  expect(child.open.filter((name) => name.endsWith('card'))).toEqual(['mouse card']);
  expect(child.heard).toContain('begins with');
  await child.tap('mouse card');
  await child.pass(8000);
  await child.tap('whitePanel');
  await child.tap('cat card');
  await child.tap('milk card');
  await child.tap('playBtn');
  await child.pass(1000);
  // Just the song, as neither question was right at once.
  expect(child.sounding).toHaveLength(1);
  await child.tap('toolbarIconReplay');
  await begin(child);
  await child.tap('whitePanel');
  // The hint came in the first round and isn't repeated after the replay.
  expect(child.heard.filter((sound) => sound === 'Click its speaker to hear the word.')).toHaveLength(1);
});
