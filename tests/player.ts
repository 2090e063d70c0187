/** Plays an activity in the built app: finds what it offers, and touches that on the screen. */
import type { Frame, Page } from 'playwright';
import type { Courseware } from '../courseware/framework/core/Courseware.ts';
import { described } from '../courseware/framework/media.ts';
import { tablesRead } from '../demo/tables.ts';
import type { DisplayObject } from '../stage/display.ts';
import { expect } from './journey.ts';

interface Thing {
  /** Its texts, and what its pictures show. */
  names: string[];
  x: number;
  y: number;
}

/** The page in the web view, which fills the screen. */
export const shownPage = (page: Page): Frame => page.frame('webview') ?? page.mainFrame();

/** Touches one thing after another, each as soon as it takes the touch. */
export async function touch(page: Page, ...names: string[]): Promise<void> {
  for (const name of names) {
    const { x, y } = await offered(page, name);
    await page.touchscreen.tap(x, y);
  }
}

/** Waits until a thing takes a touch, and has come to rest; of several the one in front. */
export async function offered(page: Page, name: string): Promise<Thing> {
  await tablesRead; // they say what the pictures show
  let found: Thing | undefined;
  const look = async () => {
    const before = found;
    const things = await offeredThings(shownPage(page)).catch(() => []); // the page is loaded anew
    found = things.findLast(({ names }) => names.includes(name));
    const isStill = found !== undefined && found.x === before?.x && found.y === before.y;
    return isStill ? [name] : things.map(({ names }) => names[0]);
  };
  const patience = { message: 'what can be touched', intervals: [100], timeout: 120_000 };
  await expect.poll(look, patience).toEqual([name]);
  return found!;
}

/** All that takes a touch now. */
async function offeredThings(frame: Frame): Promise<Thing[]> {
  const things = await frame.evaluate(async () => {
    // What moves is seen to move only when frames pass between two looks.
    for (let frames = 0; frames < 3; frames++) await new Promise(requestAnimationFrame);
    const game = (window as { nowCourseware?: Courseware }).nowCourseware;
    if (!game) return [];
    const screen = game.mainBox.getBoundingClientRect();
    const found: Thing[] = [];

    function look(object: DisplayObject): void {
      const place = object.inputEnabled && object.visible && placeOf(object);
      if (place) found.push({ names: namesOf(object), ...place });
      object.children.forEach(look);
    }
    /** A point on the screen where nothing lies over it. */
    function placeOf(object: DisplayObject) {
      const { x, y, width, height } = object.getBounds();
      for (const part of [0.5, 0.2, 0.8]) {
        const [left, top] = [x + part * width, y + part * height];
        const isOnStage = game && left >= 0 && left < game.width && top >= 0 && top < game.height;
        if (isOnStage && game.stage.pressedAt(left, top) === object)
          return {
            x: screen.x + (left * screen.width) / game.width,
            y: screen.y + (top * screen.height) / game.height,
          };
      }
      return undefined;
    }
    /** A button is also called what lies on it. */
    function namesOf(object: DisplayObject): string[] {
      const { key, text } = object as { key?: string; text?: string };
      const parts = object.children.filter((part) => part.visible && !part.inputEnabled);
      return [key, text, object.name, ...parts.flatMap(namesOf)].filter((name) => name !== undefined);
    }
    look(game.stage);
    return found;
  });
  return things.map((thing) => ({ ...thing, names: thing.names.map(shownBy) }));
}

function shownBy(id: string): string {
  const media = described.get(id);
  return media && 'name' in media ? media.name : id;
}
