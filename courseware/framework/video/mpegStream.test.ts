/*
 * Decodes films with `MpegStream` and checks the number, size and corner colour of the pictures
 * and the time they take. `play` hands over one piece with each turn, then says that the file is
 * complete, and gathers what it saw in `seen`. `again` rewinds the same stream and goes on
 * counting in the same `seen`.
 */
import { expect, test } from 'vitest';
import conversation from '../../activities/daily-conversation/sample-lesson';
import film from '../../../demo/clips/cat.mpegts?url';
import { MpegStream } from './mpegStream';

/** The colour of the film's upper left corner. */
const SKY = [133, 198, 245];
const bytes = new Uint8Array(await (await fetch(film)).arrayBuffer());

/** Plays at 60 steps a second; the file arrives in pieces, a new one with each step. */
function play(pieces: Uint8Array[]) {
  const seen = { pictures: 0, waits: 0, seconds: 0, size: '', corner: [0, 0, 0] };
  const stream = new MpegStream(({ width, height, data }) => {
    seen.pictures++;
    seen.size = `${width} x ${height}`;
    seen.corner = [...data.slice(0, 3)];
  });
  const run = () => {
    let steps = 0;
    // Time stands still while the stream waits, so late pieces delay pictures without skipping
    // them. The limit of 1000 steps ends the loop if the film never does.
    for (; !stream.isOver && steps < 1000; steps += stream.isWaiting ? 0 : 1) {
      const piece = pieces.shift();
      if (piece) stream.write(piece);
      else stream.end();
      // Comes after `write` or `end`, so the piece of this turn already counts for the picture
      // that is due.
      stream.showAt(steps / 60);
      if (stream.isWaiting) seen.waits++;
    }
    seen.seconds = steps / 60;
  };
  run();
  return { seen, again: () => (stream.rewind(), run()) };
}

test('the films that the demo server draws can be read', async () => {
  const drawn = await fetch(`/upload/Video/${conversation.infoArr[1].video}.ts`);
  const { seen } = play([new Uint8Array(await drawn.arrayBuffer())]);
  expect(seen.size).toBe('640 x 480');
  seen.corner.forEach((value, i) => expect(Math.abs(value - SKY[i])).toBeLessThan(6));
  expect(seen.seconds).toBeGreaterThan(2.5); // as long as it takes to say
  // A precision of -1 allows a difference of less than 5 pictures.
  expect(seen.pictures).toBeCloseTo(25 * seen.seconds, -1);
});

test('a film shows each picture to its end, whole and in pieces, and once more', () => {
  const whole = play([bytes]);
  // 75 pictures in 3 seconds are 25 a second. Nothing waits, because the whole file is written
  // before the first picture is due.
  expect(whole.seen).toMatchObject({ pictures: 75, size: '800 x 600', waits: 0 });
  whole.seen.corner.forEach((value, i) => expect(Math.abs(value - SKY[i])).toBeLessThan(4));
  expect(whole.seen.seconds).toBeCloseTo(3, 1);

  whole.again();
  // No pieces are left for the second run, so its 75 pictures come from bytes the stream already
  // holds.
  expect(whole.seen.pictures).toBe(150);

  const pieces = Array.from({ length: Math.ceil(bytes.length / 5000) }, (_, i) =>
    bytes.slice(i * 5000, (i + 1) * 5000),
  );
  const streamed = play(pieces);
  expect(streamed.seen).toMatchObject({ pictures: 75, corner: whole.seen.corner });
  // Some pieces of 5000 bytes end before the picture that is due, yet none of the 75 is lost.
  expect(streamed.seen.waits).toBeGreaterThan(0);
});
