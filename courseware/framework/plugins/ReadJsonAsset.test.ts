/*
 * Checks with small records which ids `ReadJsonAsset` collects, from where and in which order. The
 * first table covers the sorting by kind, the last test the plain search by key.
 */
import { expect, test } from 'vitest';
import { ReadJsonAsset } from './ReadJsonAsset';

/**
 * The five lists are there even when nothing is found; the two maps appear only when the record
 * has them, so they are missing here.
 */
const none = { images: [], sounds: [], jsons: [], videos: [], xmls: [] };

test.each([
  [
    'any letter case, any depth, in order',
    { Sounds: ['a'], page: { SOUND: 'b', images: ['c', 'd'] } },
    { sounds: ['a', 'b'], images: ['c', 'd'] },
  ],
  [
    'a list of entries',
    [{ sound: 'h' }, { sound: 'i', json: 'j' }, { xmls: 'k', video: 'l' }],
    { sounds: ['h', 'i'], jsons: ['j'], xmls: ['k'], videos: ['l'] },
  ],
  ['a map at the top', { soundObj: { go: 'e', no: 7 } }, { soundObj: { go: 'e' } }],
  ['no map below it', { page: { soundObj: { go: 'e' } } }, {}],
  ['no other keys, no empty values', { box: 'f', sound: '', image: null, videos: [undefined, 3, ['x']] }, {}],
  [
    'entries under a kind name their own ids',
    { images: [{ image: 'a', sound: 'b' }, 'c'], sounds: { go: 'd' } },
    { images: ['a', 'c'], sounds: ['b'] },
  ],
])('finds %s', (_, record, found) => {
  expect(ReadJsonAsset.readJsonResource(record)).toEqual({ ...none, ...found });
});

test('gathers what stands under exact names', () => {
  const data = {
    sound: 'a',
    Sound: 'b',
    pages: [{ sound: ['c', 'd'] }, { cover: { x: 'e', y: ['f', 'g'] } }, 'sound'],
  };
  // "b" is left out because its key has a capital, and the last "sound" because it is a value in a
  // list, not a key.
  expect(ReadJsonAsset.readKeyAssetPushArray(data, 'sound')).toEqual(['a', 'c', 'd']);
  expect(ReadJsonAsset.readKeyAssetPushArray(data, ['sound', 'cover'])).toEqual([
    'a',
    'c',
    'd',
    'e',
    'f',
    'g',
  ]);
});
