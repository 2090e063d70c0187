/*
 * Lets pieces of one activity talk through their shared dispatcher and counts what one listener
 * hears. Sounds, a video and a toolbar are set going in turn, and each adds to the same count, so
 * the order of the steps matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { usePhoneDouble } from '#device/testing';
import { pointOn, quietPage, tap, type TestClock } from '#stage/testing';
import { BaseSprite } from './BaseSprite';
import { Courseware } from './Courseware';
import { EventDispatcher } from './events/event-dispatcher';
import { ModuleEnum } from './events/module-enum';
import { StatusEnum } from './events/status-enum';

const { SOUND_PLAYER, TOOLBAR, VIDEO_PLAYER } = ModuleEnum;
const { CLICK_NEXT, SOUND_COMPLETE, VIDEO_COMPLETE } = StatusEnum;

let clock: TestClock;
let activity: Courseware;

beforeEach(async () => {
  usePhoneDouble();
  ({ clock } = quietPage());
  activity = new Courseware({}, () => activity.loadAudio('hello', 'hello'));
  // Must come before any BaseSprite is made: each one takes the current game when it is
  // constructed.
  BaseSprite.game = activity;
  BaseSprite.addEventDispatcher(new EventDispatcher());
  await activity.ready;
  return () => {
    activity.destroy();
    activity.mainBox.remove();
  };
});

test('pieces hear of sounds, videos and the toolbar once those are over', async () => {
  const [teller, hearer] = [new BaseSprite(activity.world), new BaseSprite(activity.world)];
  const heard = vi.fn<() => void>();
  for (const [source, type] of [
    [SOUND_PLAYER, SOUND_COMPLETE],
    [VIDEO_PLAYER, VIDEO_COMPLETE],
    [TOOLBAR, SOUND_COMPLETE],
    [TOOLBAR, CLICK_NEXT],
  ])
    // prettier-ignore
    hearer.addListener(source, type, heard);

  // Only this call names a source and a type; the next one plays its sound and tells nobody. Two
  // sounds of about a second each put the event between 1.9 and 2.1 s.
  void teller.dispatchEventAfterAudio(['hello', 'hello'], SOUND_PLAYER, SOUND_COMPLETE);
  void teller.dispatchEventAfterAudio(['hello']);
  await clock.advance(1900);
  expect(heard).not.toHaveBeenCalled();
  await clock.advance(200);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(heard.mock.contexts).toEqual([hearer]);

  // A video that can't be had still raises its event, so waiting pieces go on.
  teller.dispatchEventAfterVideo('missing');
  await clock.advance(100);
  expect(heard).toHaveBeenCalledTimes(2);

  // dispatchEventConfigToolbar returns nothing, so the spy is the way to the toolbar and its
  // replay button.
  const create = vi.spyOn(activity, 'createToolbar');
  teller.dispatchEventConfigToolbar({ sound: 'hello', autoPlay: true }, true);
  await clock.advance(3000);
  expect(heard).toHaveBeenCalledTimes(3);
  const { replayBtn } = create.mock.results[0].value;
  const place = pointOn(replayBtn);
  tap(activity, place?.x ?? 0, place?.y ?? 0);
  expect(heard).toHaveBeenCalledTimes(4);
});

test('a piece can be coloured by a filter that is made by name', () => {
  const piece = new BaseSprite(activity.world);
  const child = piece.create(0, 0, 'hello', undefined, 0);
  child.miravoFilters = [piece.getFilter('Gray')];
  expect(child.miravoFilters[0]?.filterType).toBe('gray');
  expect(piece.children).toEqual([child]);
});
