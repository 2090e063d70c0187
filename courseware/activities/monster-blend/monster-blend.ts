/*
 * Runs a lesson page by page: press the monster, hear its sounds, drag the right food to the
 * plate, then cross the river. `play` owns the loop and hands each page's `Scene` to the methods
 * that change it. A right answer goes to `nowHelpMonster`, where the child presses the stones; two
 * wrong ones go to `autoDirectMonster`. One `Monster` lives through the whole lesson and carries
 * its level along, while scenes are built, slid in and destroyed.
 */
import type { Group, Sprite } from '#stage';
import {
  Activity,
  ask,
  type Drop,
  dropped,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Monster } from './parts/Monster';
import table from './static-resource';

interface Page {
  /** The first one is the right food. */
  words: { image: string; sound: string }[];
  /**
   * Their number decides how many stones are laid, so it must be a key of `table.position`: 2, 3
   * or 4.
   */
  sounds: string[];
  /**
   * Matched to `sounds` by index; a missing entry is shown as empty text.
   */
  letters: string[];
  sound: string;
}

interface Lesson {
  video?: string;
  info: Page[];
}

interface Scene {
  page: Page;
  /**
   * Holds the page's pictures, so moving or destroying this group handles them together.
   */
  layer: Group;
  /** The monster's place in it. */
  ground: Group;
  cloud: Sprite;
  plate: Sprite;
  /** Where food can be put: the plate and the air above it. */
  targets: Sprite[];
  /**
   * Kept in the order of `page.words`, so `foods[0]` is the right one and `data.id` leads back to
   * its word.
   */
  foods: SpriteNew[];
  stones: Sprite[];
  /**
   * Empty at first; it gains one letter per stone the monster reaches, and `moveLetters` reads it
   * afterwards.
   */
  letters: Sprite[];
}

const HUNGRY = 'clickMonsterToHereWhatHeWantsToEat';
const HELP = 'nowHelpTheMonsterCrossTheRiverSoHeCanEatThe';

/** A hungry monster says a word sound by sound. The child finds the food and helps the monster to it. */
export default class MonsterBlend extends Activity<Lesson> {
  static media = ({ video, info }: Lesson): Media => ({
    tables: [{ info }],
    sounds: [table.sounds],
    images: [table.images],
    videos: video ? [video] : [],
    cutOuts: Object.values(table.sil).flatMap((levels) => levels.map(({ name }) => name)),
  });

  #monster!: Monster;
  #points!: Points;

  /**
   * The limit of five fits two tables: there are backgrounds `bg0` to `bg4`, and a monster that
   * starts at level 0 and eats on every page ends at level 5, its last entry.
   */
  protected override canPlay() {
    const { info } = this.data;
    const canShow = ({ words, sounds }: Page) => words.length > 0 && sounds.length in table.position;
    return info.length > 0 && info.length <= 5 && info.every(canShow);
  }

  protected async play(step: Step) {
    const { video, info } = this.data;
    if (video) await film(step, video);
    let scene = this.createPage(0);
    this.#points = new Points(this, info.length, 'red', { height: 562 });
    this.#monster = new Monster(this);
    this.#monster.enter(scene.ground);
    pauseOnly(step);
    await step.say('littleMonsterIsHungry');

    for (const index of info.keys()) {
      await step.run((turn) => this.playPage(turn, scene, index));
      if (index + 1 < info.length) scene = await this.goToNextPage(step, scene, index + 1);
    }
    this.createSprite(400, 140, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'letsGo' });
  }

  private async playPage(step: Step, scene: Scene, index: number) {
    const { page, foods } = scene;
    const isFirst = index === 0;
    const hungry = { say: HUNGRY, lit: [this.#monster.light()], remind: { times: 3 } };
    await ask(step, { ...hungry, told: isFirst ? 'first' : 'meanwhile' }, (asking) =>
      asking.pressed([this.#monster]),
    );
    await step.say(page.sounds);

    const [right] = foods;
    const { right: isFed } = await question(step, {
      ask: (misses) => ({
        say: ['dragThe', page.sound, 'toMonstersPlate'],
        told: misses ? 'onRequest' : 'meanwhile',
        lit: [
          otherLook(scene.cloud, 'cloud2'),
          { with: 'toMonstersPlate' },
          otherLook(scene.plate, 'plate2'),
        ],
        remind: { times: 3, say: HUNGRY, idle: true },
      }),
      answer: (asking) => {
        asking.whenPressed([this.#monster], (_, press) => press.say(page.sounds));
        // Read anew when this function runs: before a miss, taking a food is silent; after one, it
        // says the food's name. Foods already marked wrong are left out of `items`.
        const isMissed = foods.some(({ data }) => data.isWrong);
        return dropped(asking, {
          items: foods.filter(({ data }) => !data.isWrong),
          targets: scene.targets,
          taken: (food) => isMissed && void asking.say(page.words[Number(food.data.id)].sound),
        });
      },
      isRight: ({ item }) => item === right,
      wrong: [
        async (drop, judged) => {
          // The reaction comes first, then the hint with the right word. The second handler gives
          // no hint, because `autoDirectMonster` names the word itself.
          await this.answerWrong(judged, scene, drop);
          await judged.say(['monsterWantsThe', page.words[0].sound]);
        },
        (drop, judged) => this.answerWrong(judged, scene, drop),
      ],
      tries: 2,
      mark: (misses, isRight) => this.#points.mark(index, misses, isRight),
    });

    if (isFed) await this.nowHelpMonster(step, scene, right);
    else await this.autoDirectMonster(step, scene, right);
  }

  /**
   * Shows the rejected food on the plate while the monster reacts and the voice names it, then
   * sends it back. The reaction isn't awaited, so it overlaps the speech.
   */
  private async answerWrong(step: Step, { page }: Scene, { item: food, back }: Drop<SpriteNew, Sprite>) {
    // The next try filters on this mark, which keeps the grey food from being dragged again.
    food.data.isWrong = true;
    food.miravoFilters = [this.FiltersObject.grayFilter];
    // The anchor is the centre, so half the height is taken off to rest the bottom edge at 453: a
    // food 110 high gets y 398.
    food.position.set(735, 453 - food.height / 2);
    void this.#monster.perform(step, 'wrong');
    await step.say(['monsterWrong', 'noThatsThe', page.words[Number(food.data.id)].sound]);
    await back(step);
  }

  /** The child presses stone after stone, then the plate. */
  private async nowHelpMonster(step: Step, scene: Scene, food: Sprite) {
    const { page, stones, plate } = scene;
    const [{ sound: word }] = page.words;
    for (const other of scene.foods) if (other !== food) other.destroy();
    food.position.set(735, 445 - food.height / 2);
    await step.say('goodJob');
    // Not awaited, so the first stone can be pressed while the request is still being spoken.
    void prompt(step, { say: [HELP, word], remind: { times: 3, say: HELP, idle: true } });

    // Each round waits for the press and the landing before it adds a letter, so stones can't be
    // skipped and letters are collected in word order.
    for (const [i, stone] of stones.entries()) {
      await this.pressLit(step, stone, [`stone${i}`, `stoneLight${i}`]);
      await this.#monster.jumpTo(step, stone.x);
      const letter = this.createLetter(scene, i);
      // Stones already crossed and their letters stay pressable and repeat their own sound.
      step.whenPressed([stone, letter], (_, press) => press.say(page.sounds[i]));
      void step.say(page.sounds[i]);
    }
    await this.pressLit(step, plate, ['plate1', 'plate2']);
    pauseOnly(step);
    await this.moveLetters(step, scene);
    await step.say(word);

    const monster = this.#monster;
    void step.say('eatSound');
    void step.wait(1000).then(() => food.destroy());
    await monster.perform(step, 'eat', { x: 580, y: 192 }, 10);
    // Raised between the two actions: `Monster` looks up its picture by level when an action
    // starts, so eating shows the old size and `promote` the new one.
    monster.level += 1;
    void step.say('eatOver');
    await monster.perform(step, 'promote', { x: 575, y: 200 });
    await step.wait(500);
  }

  /** After two wrong foods the monster crosses by itself and stays hungry. */
  private async autoDirectMonster(step: Step, scene: Scene, food: Sprite) {
    const { page, stones } = scene;
    const [{ sound: word }] = page.words;
    const star = this.createSprite(food.x, food.y, 'star', { anchor: 0.5 });
    // The star takes the food's own index in the layer, which puts it behind the food instead of
    // over it.
    scene.layer.addChild(star, scene.layer.children.indexOf(food)).scale.set(0.7);
    await step.say(['monsterWantsThe', ...page.sounds, word]);
    for (const [i, stone] of stones.entries()) {
      // Not awaited, so the sound is heard during the jump to its stone.
      void step.say(page.sounds[i]);
      await this.#monster.jumpTo(step, stone.x);
      this.createLetter(scene, i);
      await step.wait(500);
    }
    void step.say(word);
    await this.moveLetters(step, scene);
  }

  /** The letters become the whole word while the monster jumps to its plate. */
  private async moveLetters(step: Step, { letters }: Scene) {
    // Centres the row on x 400. Widths 40 and 60 make 100, so the row starts at 350 and the letter
    // centres go to 370 and 420.
    let x = 400 - letters.reduce((sum, { width }) => sum + width, 0) / 2;
    const gather = letters.map((letter) => {
      const place = { x: x + letter.width / 2, y: 320 };
      x += letter.width;
      return step.move(letter, place, 500);
    });
    await Promise.all([...gather, this.#monster.jumpTo(step, 735, 190)]);
  }

  /**
   * Builds the next scene one screen width to the right and slides both layers left together. The
   * monster changes over on the way and is handed on to the new scene.
   */
  private async goToNextPage(step: Step, before: Scene, index: number) {
    const scene = this.createPage(index);
    scene.layer.x = this.width;
    // The new layer was added last and would otherwise cover the row of points.
    this.#points.row.bntGroup.bringToTop();
    const monster = this.#monster;
    // Starts halfway through the 2000 ms slide and takes 1000 + 700 ms, so the monster has landed
    // before the layers stop.
    const arrive = async () => {
      await step.wait(1000);
      monster.enter(scene.ground);
      monster.idle(-180, 200);
      await monster.jumpTo(step, 100, 200, { top: 120, ms: 700 });
    };
    await Promise.all([
      step.move(before.layer, { x: -this.width }, 2000),
      step.move(scene.layer, { x: 0 }, 2000),
      arrive(),
    ]);
    // Only now, after the monster has moved to the new ground; it would otherwise still belong to
    // the layer being destroyed.
    before.layer.destroy();
    // Without coordinates it takes the resting place listed for its current level.
    monster.idle();
    return scene;
  }

  /**
   * The order of creation is the order of drawing: the ground comes after the stones and before
   * plate and foods, so the monster passes in front of the stones but behind the food.
   */
  private createPage(index: number): Scene {
    const page = this.data.info[index];
    const layer = this.add.group();
    const put = (x: number, y: number, image: string, scale = 1) => {
      const sprite = layer.add(this.createSprite(x, y, image, { anchor: 0.5 }));
      sprite.scale.set(scale);
      return sprite;
    };
    layer.add(this.createSprite(0, 0, `bg${index}`));
    const cloud = put(400, 140, 'cloud1', 0.85);
    const stones = table.position[page.sounds.length].map((x, i) => put(x, 500, `stone${i}`));
    const ground = layer.add(this.add.group());
    const plate = put(735, 435, 'plate1', 0.7);
    const above = put(735, 390, 'plate1', 0.7);
    // Invisible, but still a drop target 45 above the plate, so food let go a little high counts.
    above.alpha = 0;
    const foods = page.words.map(({ image }, id) => Object.assign(put(0, 140, image), { data: { id } }));
    // Only the x positions are mixed; three foods share 265, 400 and 535. `foods` itself must keep
    // its order, since `playPage` takes the first as right.
    shuffled(foods).forEach((food, i) => (food.x = 265 + 135 * i));
    return { page, layer, ground, cloud, plate, targets: [plate, above], foods, stones, letters: [] };
  }

  private createLetter({ page, layer, stones, letters }: Scene, i: number) {
    const style = { font: '34px Century Gothic', fontWeight: 'bolder' };
    const letter = this.add.text(stones[i].x, 448, page.letters[i] ?? '', style, layer);
    letter.anchor.set(0.5);
    letters.push(letter);
    return letter;
  }

  /**
   * The blinking is lit inside a step of its own that lasts until this one sprite is pressed.
   */
  private pressLit(step: Step, sprite: Sprite, looks: string[]) {
    return step.run((turn) => {
      turn.light(new TextureFlasher(this, sprite, looks, { duration: 300 }));
      return turn.pressed([sprite]);
    });
  }
}
