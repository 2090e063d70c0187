/** Plays the activities that run in the built app: finds what can be pressed, and touches it on the screen. */
import type { Frame, Page } from 'playwright';
import type { Courseware } from '../courseware/framework/core/Courseware.ts';
import { described } from '../courseware/framework/media.ts';
import { tablesRead } from '../demo/tables.ts';
import type { DisplayObject } from '../stage/display.ts';
import { expect } from './journey.ts';

interface Thing {
  /** Its texts, and the ids of its pictures. */
  names: string[];
  /** Where a touch reaches it, in the frame. */
  x: number;
  y: number;
}

/** The frame whose activity runs. */
const stageOf = (page: Page): Frame => page.frame('webview') ?? page.mainFrame();

/** All that takes a press now. */
async function openThings(page: Page): Promise<Thing[]> {
  await tablesRead;
  const things = await stageOf(page).evaluate(() => {
    const game = (window as { nowCourseware?: Courseware }).nowCourseware;
    if (!game?.stage) return [];
    const screen = game.mainBox.getBoundingClientRect();

    const namesOf = (object: DisplayObject): string[] => {
      const { key, text, name } = object as DisplayObject & { key?: string; text?: string };
      const parts = object.children.filter((part) => part.visible && !part.inputEnabled);
      return [key, text, name, ...parts.flatMap(namesOf)].filter((one) => typeof one === 'string');
    };
    const placeOf = (object: DisplayObject) => {
      const { x, y, width, height } = object.getBounds();
      for (const across of [0.5, 0.2, 0.8])
        for (const down of [0.5, 0.2, 0.8]) {
          const point = { x: x + width * across, y: y + height * down };
          if (game.stage.pressedAt(point.x, point.y) === object) return point;
        }
      return undefined;
    };
    const found: Thing[] = [];
    const look = (object: DisplayObject) => {
      const place = object.inputEnabled && object.visible ? placeOf(object) : undefined;
      if (place)
        found.push({
          names: namesOf(object),
          x: screen.x + (place.x * screen.width) / game.width,
          y: screen.y + (place.y * screen.height) / game.height,
        });
      object.children.forEach(look);
    };
    look(game.stage);
    return found;
  });
  return things.map((thing) => ({ ...thing, names: thing.names.map(wordOf) }));
}

/** What a picture shows, by its id. */
function wordOf(id: string): string {
  const media = described.get(id);
  return media && 'name' in media ? media.name : id;
}

/** Touches a thing of the activity as soon as it takes the touch. */
export async function touch(page: Page, name: string): Promise<void> {
  let place: Thing | undefined;
  await expect
    .poll(
      async () => {
        const things = await openThings(page);
        place = things.find(({ names }) => names.includes(name));
        return place ? [name] : things.map(({ names }) => names[0]);
      },
      { message: `what can be touched` },
    )
    .toEqual([name]);
  if (place) await page.touchscreen.tap(place.x, place.y);
}
export { openThings };
