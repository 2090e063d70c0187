/*
 * Plays the pet's scene with a clock that the tests advance themselves, and watches where the pet
 * stands and what it says. openScene builds a scene from test figures and returns helpers that
 * look the objects up afresh on each call, since figures and words come and go.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, Text } from '#stage';
import { chance, objectsOf, quietPage, tap, testFiles } from '#stage/testing';
import { figure } from '../../../../demo/pet/figures.ts';
import { PetBody } from './PetBody.ts';
import { PetScene, type PetSceneParameters } from './petScene.ts';

/**
 * Answers addresses such as stage1-name.json with a made figure; for others the result is
 * undefined.
 */
const files = testFiles((address) => {
  const [, stage, role] = /stage(\d)-(\w+)\.json/.exec(address) ?? [];
  return stage && JSON.stringify(figure(Number(stage), role));
});
/**
 * Months count from 0, so this is a morning in May, when the pet is awake.
 */
const morning = new Date(2026, 4, 4, 9);

beforeEach(() => {
  // Only Date is faked. The scene's movement is driven by clock.advance, and the returned function
  // restores the real time after each test.
  vi.useFakeTimers({ toFake: ['Date'], now: morning });
  return () => vi.useRealTimers();
});

async function openScene(parameters: Partial<PetSceneParameters> = {}) {
  const { clock } = quietPage();
  Object.assign(page, { files, random: chance(3) });
  const all = { level: 0, isHunger: 0, cloth: 0, bg: 0, init: 0, ...parameters } as const;
  const element = document.createElement('div');
  const scene = new PetScene(all, { element });
  await scene.game.ready;
  const objects = () => [...objectsOf(scene.game)];
  const body = () => objects().find((one): one is PetBody => one instanceof PetBody && one.visible);
  return {
    scene,
    clock,
    // Starts from the parameters of the opening, so a second call does not keep what the first one
    // changed.
    change: (changed: Partial<PetSceneParameters>) => scene.change({ ...all, ...changed }),
    // A missing pet gives NaN, which fails the comparisons instead of passing as place 0.
    x: () => Math.round(body()?.x ?? NaN),
    says: () => objects().find((one): one is Text => one instanceof Text),
    tapPet: () => tap(scene.game, body()?.x ?? NaN, 600),
  };
}

test.each([
  [0, 650, 5000],
  [1, 650, 25_000],
] as const)(
  'hungry %i: it walks to where the child taps, and stops a little before',
  async (isHunger, x, ms) => {
    const pet = await openScene({ isHunger });
    expect(pet.x()).toBe(512);
    tap(pet.scene.game, x + 250, 200);
    await pet.clock.advance(500);
    // The full pace is 240 a second, the hungry one 48. From 512 to the stop at 800 that takes 1.2
    // s or 6 s, well within the time given.
    const pace = isHunger ? 24 : 120; // half a second at a fifth of the speed
    expect(Math.abs(pet.x() - 512 - pace)).toBeLessThan(6);
    await pet.clock.advance(ms - 500);
    // A tap at 900 has to end at 800, which is 100 short of it.
    expect(Math.abs(pet.x() - (x + 150))).toBeLessThan(5);
    pet.scene.destroy();
  },
);

test('a tap stops it on its way, and it says something', async () => {
  const pet = await openScene();
  tap(pet.scene.game, 100, 200);
  await pet.clock.advance(400);
  const stopped = pet.x();
  pet.tapPet();
  await pet.clock.advance(700);
  expect(Math.abs(pet.x() - stopped)).toBeLessThan(5);
  const first = pet.says();
  expect(first?.text).toBeTruthy();
  pet.tapPet();
  await pet.clock.advance(100);
  // The same object, so a tap while it speaks does not start new words.
  expect(pet.says()).toBe(first);
  // By now 4.1 s have passed since the first tap, and the words have gone by themselves.
  await pet.clock.advance(3300);
  expect(pet.says()).toBeUndefined();
  pet.tapPet();
  expect(pet.says()).toBeDefined();
  pet.scene.destroy();
});

test('its words stand inside the scene, and leave when it walks away', async () => {
  const pet = await openScene();
  // One place near each edge, where words centred on the pet could stick out of the 1024 wide
  // scene.
  for (const x of [1000, 20]) {
    tap(pet.scene.game, x, 200);
    await pet.clock.advance(5000);
    pet.tapPet();
    await pet.clock.advance(400);
    const { x: left = NaN, width = NaN } = pet.says()?.getBounds() ?? {};
    expect(left).toBeGreaterThan(0);
    expect(left + width).toBeLessThan(1024);
    tap(pet.scene.game, 512, 200);
    await pet.clock.advance(400);
    expect(pet.says()).toBeUndefined();
  }
  pet.scene.destroy();
});

test('hungry, it speaks of nothing else and stays where it is; fed, it looks around', async () => {
  const pet = await openScene({ isHunger: 1 });
  await pet.clock.advance(12_000);
  expect(pet.x()).toBe(512);
  for (let i = 0; i < 5; i++) {
    pet.tapPet();
    expect(pet.says()?.text).toMatch(/hungry|eat|meat|starving|growling/);
    // Long enough for the words to leave, so that the next tap brings new ones.
    await pet.clock.advance(3500);
  }
  pet.change({ isHunger: 0, cloth: 3 });
  // Nobody taps here: once fed, it walks off by itself.
  await pet.clock.advance(8000);
  expect(pet.x()).not.toBe(512);
  pet.scene.destroy();
});

test('at night it sleeps and says nothing', async () => {
  vi.setSystemTime(new Date(2026, 4, 4, 23));
  const pet = await openScene();
  pet.tapPet();
  expect(pet.says()).toBeUndefined();
  // The same scene wakes up, so the hour has to be read anew at the tap.
  vi.setSystemTime(morning);
  pet.tapPet();
  expect(pet.says()).toBeDefined();
  pet.scene.destroy();
});

test('files that are missing leave a scene that can be left', async () => {
  const { clock } = quietPage();
  const onProgress = vi.fn<(percent: number) => void>();
  const scene = new PetScene(
    { level: 2, isHunger: 0, cloth: 0, bg: 4, init: 0 },
    { element: document.createElement('div'), onProgress },
  );
  await scene.game.ready;
  // Loading has to finish even though no figures are provided; the tap and the six seconds after
  // it then must not throw.
  expect(onProgress).toHaveBeenLastCalledWith(100);
  tap(scene.game, 900, 200);
  await clock.advance(6000);
  scene.destroy();
});
