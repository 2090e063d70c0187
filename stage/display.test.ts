/*
 * Checks the tree of display objects by its numbers and links alone, without reading a pixel:
 * sizes, bounds, order, parents and what remains after `destroy`. The steps within a test build on
 * each other, so an expected value often depends on a scale or an order set some lines before. The
 * game and the picture are new for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { Game, type Picture } from './index';
import { quietPage } from './testing';

let game: Game;
let picture: Picture; // 100 × 50

beforeEach(() => {
  quietPage();
  game = new Game();
  picture = game.add.bitmapData(100, 50);
});

test('sizes scale what is shown, and tell when it is mirrored', () => {
  const sprite = game.add.sprite(0, 0, picture);
  // The picture is 100 wide, so this sets a scale of -3. That scale outlasts the changes of
  // picture below: 20 gives -60, a crop to 10 gives -30, and the -96 for a key that isn't loaded
  // means a full width of 32.
  sprite.width = -300;
  expect([sprite.scale.x, sprite.width, sprite.height]).toEqual([-3, -300, 50]);
  sprite.loadTexture(game.add.bitmapData(20, 20));
  expect([sprite.width, sprite.height]).toEqual([-60, 20]);
  sprite.loadTexture(picture).crop({ x: 90, y: 0, width: 10, height: 10 });
  expect([sprite.width, sprite.height]).toEqual([-30, 10]);
  sprite.loadTexture('never loaded').crop(null);
  expect([sprite.key, sprite.width]).toEqual(['never loaded', -96]);
});

test('bounds hold what is not hidden, wherever it is turned to', () => {
  const group = game.add.group();
  group.position.set(10, 20);
  expect(group.getBounds()).toEqual({ x: 10, y: 20, width: 0, height: 0 });
  // Being transparent doesn't take a sprite out of the bounds; being invisible, as the next one
  // is, does.
  game.add.sprite(0, 0, picture, 0, group).alpha = 0;
  game.add.sprite(500, 500, picture, 0, group).visible = false;
  const turned = game.add.sprite(0, 0, picture, 0, group);
  turned.angle = 270;
  expect(turned.angle).toBe(-90);
  group.scale.set(2);
  const { x, y, width, height } = group.getBounds();
  // The turned sprite reaches from -100 to 0 in height, the transparent one from 0 to 50. Doubled
  // and moved by 20, that is -180 to 120, so 300.
  expect([x, y, width, height].map(Math.round)).toEqual([10, -180, 200, 300]);
  expect(Math.round(group.height)).toBe(300);
  // The radius of 50 and half of the line's 4 make 52 on either side.
  expect(game.add.graphics().lineStyle(4).drawCircle(0, 0, 100).getBounds()).toMatchObject({
    x: -52,
    width: 104,
  });
});

test('children change places and parents, and leave in ranges', () => {
  const group = game.add.group();
  const [a, b, c] = ['a', 'b', 'c'].map((name) =>
    Object.assign(game.add.sprite(0, 0, null, 0, group), { name }),
  );
  const order = () => group.children.map(({ name }) => name).join('');
  a.bringToTop();
  expect(order()).toBe('bca');
  // The child is taken out before it is put in, so the index counts in `bc`, not in `bca`.
  group.setIndex(a, 1);
  expect(order()).toBe('bac');
  game.world.add(b);
  expect([order(), b.parent]).toEqual(['ac', game.world]);
  expect(group.removeChildren(1)).toEqual([c]);
  expect([order(), c.parent, c.alive]).toEqual(['a', null, true]);
  // An empty range throws while children are left, but gives an empty list once there are none, as
  // below.
  expect(() => group.removeChildren(1, 1)).toThrow('numeric values are outside the acceptable range');
  group.clean();
  expect([group.removeChildren(), a.alive]).toEqual([[], false]);
});

test('what is destroyed stays quiet whatever is done to it', () => {
  const sprite = game.add.sprite(0, 0, picture);
  const child = game.add.text(0, 0, 'word', {}, sprite);
  const mask = game.add.graphics().beginFill().drawRect(0, 0, 9, 9);
  sprite.mask = mask;
  mask.destroy();
  expect(sprite.mask).toBeNull();
  sprite.destroy();
  sprite.destroy();
  expect([sprite.game, child.alive, game.world.children.length]).toEqual([null, false, 0]);
  sprite.x = 5;
  sprite.width = 10;
  sprite.frame = 2;
  sprite.mask = game.add.graphics();
  sprite.loadTexture('other').bringToTop().revive();
  child.text = 'more';
  sprite.add(game.add.group());
  game.world.add(sprite);
  // The two in the world are the new mask and the group, which stayed there because a destroyed
  // sprite takes no children.
  expect([sprite.alive, sprite.children.length, game.world.children.length]).toEqual([false, 0, 2]);
});
