/*
 * Plays the article activity to its end along four paths: without a mistake, with several, with an
 * article that has no evidence, and with a child that claims evidence there. A sentence is picked
 * by pressing one of its words and then confirmed with the tick, which the helpers do. The last
 * two tests share a changed lesson in which no sentence counts as evidence.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import EvidenceNeeded from './evidence-needed';
import sample from './sample-lesson';

/** Presses a word of a sentence, and the green tick. */
async function check(child: Child, word: string) {
  await child.tap(word);
  await child.tap('checkBtn');
}

/**
 * The first press on the tick comes before any sentence is picked and ends the reading; the second
 * one confirms the point.
 */
async function readAndFindPoint(child: Child, word: string) {
  await child.tap('checkBtn');
  await check(child, word);
}

test('a child that finds point and evidence approves the article', async () => {
  const child = await play(EvidenceNeeded, sample);
  await readAndFindPoint(child, 'must');
  await child.tap('writtenEvidenceGreenCard');
  // Each pair names a word from a sentence and the card for its kind of evidence.
  for (const [word, kind] of [
    ['Three', 'statistic card'],
    ['pollen', 'fact card'],
    ['She', 'quote card'],
  ]) {
    await check(child, word);
    await child.tap(kind);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Here comes your stamp!');
  // No stamp is tapped on this path, so the request to decide must not come up either.
  expect(child.heard).not.toContain('Now decide about the article.');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 0 }]);
});

test('after a mistake the child looks at the sentences that are left, and chooses the stamp', async () => {
  const child = await play(EvidenceNeeded, { ...sample, isNeedVideo: false });
  await readAndFindPoint(child, 'honey');
  // Compares with what sounds right now, not with all that was heard, so this hint must be the one
  // sound playing.
  expect(child.sounding).toEqual(['Look at the blue sentence. It tells the point.']);
  // The point is not asked for again after the wrong pick; the hint has shown it.
  await child.tap('writtenEvidenceGreenCard');
  await check(child, 'pollen');
  // "pollen" is a fact, so both cards are wrong. After the second one the answer is told, and the
  // test goes on without tapping the fact card.
  for (const kind of ['quote card', 'statistic card']) await child.tap(kind);
  expect(child.sounding).toEqual(['It is a fact. You can look it up in a book.']);
  await check(child, 'hear'); // no evidence

  await child.tap('writtenNoEvidenceRedCard');
  await check(child, 'Last');
  // Once the child has said that there is no more evidence, checking a sentence without any does
  // not bring that card back.
  expect(child.open).not.toContain('writtenNoEvidenceRedCard');
  await check(child, 'She');
  await child.tap('quote card');
  await check(child, 'Three');
  await child.tap('statistic card');

  // The wrong stamp comes first and must leave the other one free to be chosen.
  await child.tap('evidenceNeededInkstamp');
  await child.tap('approvedInkstamp');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

/** What is evidence stands in no group. */
const bare = { ...sample, evidenceIndex: [3], evidenceKindIndex: [], isNeedVideo: false };

test('an article without evidence gets its stamp at once', async () => {
  const child = await play(EvidenceNeeded, bare);
  await child.tap('checkBtn');
  await child.tap('bees'); // picked and taken back
  await child.tap('bees');
  // With nothing picked, the tick must not be open.
  expect(child.open).not.toContain('checkBtn');
  await check(child, 'bees');
  await child.tap('writtenNoEvidenceRedCard');
  await child.tap('toolbarIconExit');
  // The stamp is there although the child never tapped one.
  expect(child.find('evidenceNeededInkstamp')).toHaveLength(1);
});

test('who sees evidence where there is none looks at each group, and chooses the other stamp', async () => {
  const child = await play(EvidenceNeeded, bare);
  await readAndFindPoint(child, 'must');
  await child.tap('writtenEvidenceGreenCard');
  await check(child, 'pollen');
  expect(child.heard).toContain('No, that is not evidence. Try again!');
  // The red card is needed once for each group, so the loop follows the length of
  // evidenceSentenceIndex.
  for (const _ of bare.evidenceSentenceIndex) await child.tap('writtenNoEvidenceRedCard');
  // Here the approving stamp is the wrong one, the reverse of the article with evidence.
  await child.tap('approvedInkstamp');
  await child.tap('evidenceNeededInkstamp');
  await child.tap('toolbarIconExit');
  expect(child.find('evidenceNeededInkstamp')).toHaveLength(1);
});
