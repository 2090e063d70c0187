/*
 * Plays an introduction film and then three screens in a row: a comparison of photos, the story
 * films, and a game in which pictures are dragged into areas. Each screen runs in its own step,
 * through which it speaks, waits for the child and shows its lights. The sorting is driven by the
 * game table: a picture's `bgb` names the `type` of the area it belongs to, while `oldPos` and
 * `newPos` say where it waits and where it ends up. The loop in `sort` carries the last misplaced
 * picture from round to round, and that decides what can be dragged next.
 */
import type { DisplayObject, Sprite } from '#stage';
import {
  Activity,
  ask,
  dropped,
  film,
  leave,
  type Light,
  type Media,
  offer,
  pauseOnly,
  type Prompt,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import type { PixelFilter } from '#framework/util/filtersObject';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { UiDetection } from '#framework/plugins/UiDetection';
import table from './static-resource';

interface Feature {
  sprite: SpriteNew;
  name: string;
  isSame: boolean;
}

/**
 * The record types are derived from the game table, so a change of its shape shows up here when
 * the types are checked.
 */
type AreaRecord = (typeof game.sptBgArr)[number];
interface Area extends AreaRecord {
  sprite: Sprite;
  /** Its bright look lies over it. */
  boxCur: Sprite;
  flasher: Light;
}

type PictureRecord = (typeof game.spritArr)[number];
interface Picture extends PictureRecord {
  sprite: SpriteNew;
}

const { pageSound: sounds, pageImage: images, demo, game } = table;
/**
 * The scale of a picture while it waits to be sorted; `sort` sets it to 1 once the picture is in
 * its place.
 */
const SMALL = 0.8;
/** Where the review panel is, out of the way. */
const AWAY = -682;

/** What is the same, and what is different? First in two photos, then in two stories. */
export default class SortItOut extends Activity<object> {
  static media = (lesson: object): Media => ({
    tables: [lesson, table],
    images: game.sptBgArr.map(({ hoverImg }) => hoverImg),
    videos: [table.introduction.video, ...game.videos],
  });

  protected async play(step: Step) {
    await film(step, table.introduction.video);
    await step.screen((page) => this.renderFirstPage(page));
    await step.screen((page) => this.nextPage(page));
    await step.screen((page) => this.gameLive(page));
  }

  /** Glows three times. */
  private sptFlasher(sprites: SpriteNew[]): Light {
    const { goldFilter } = this.FiltersObject;
    // Six changes between no filter and the gold one make the three glows.
    const how = { duration: 350, times: 6 };
    return new ObjectPropertyFlasher(this, sprites, 'miravoFilters', [[], [goldFilter]], how, true);
  }

  private renderDemo(): Feature[] {
    // Each part is added under the sprite of its photo, so its position counts from the photo and
    // not from the canvas. A name that occurs in two photos yields two features, and these glow
    // together when they are looked up by name.
    return demo.flatMap(({ photo, property }) => {
      const sprite = this.createSprite(photo.position.x, photo.position.y, photo);
      return Object.entries(property).map(([name, { image, position, isSame }]) => ({
        sprite: this.add.sprite(position.x, position.y, image, undefined, sprite),
        name,
        isSame: Boolean(isSame),
      }));
    });
  }

  /** Something that is the same in both photos, then something that differs. */
  private async renderFirstPage(step: Step) {
    this.createSprite(0, 0, images.gradientBg);
    const features = this.renderDemo();
    const compareSpt = this.createSprite(400, 550, images.compare, { anchor: 0.5 });
    compareSpt.visible = false;
    // Without a name every feature glows. A name that no feature has gives an empty list, so
    // nothing would glow.
    const glow = (name?: string) =>
      this.sptFlasher(
        features.filter((feature) => !name || feature.name === name).map(({ sprite }) => sprite),
      );
    // Right and wrong features can both be pressed. This only returns the pressed one, and the
    // caller judges it by `isSame`, because the two questions count opposite answers as right.
    const choose = (say: Prompt['say']) =>
      ask(step, { say, told: 'meanwhile', lit: [glow()], remind: { times: 2, lit: true } }, (asking) =>
        asking.pressed(features),
      );

    pauseOnly(step);
    await step.say(sounds.lookThisPicture);
    compareSpt.visible = true;
    await step.say([sounds.compare, sounds.thatsWereWedotheSame]);
    const same = await choose(sounds.clickSomethingThatSame);
    // A wrong choice gets no second try. The pressed feature glows during the verdict, then a
    // fitting example glows with its explanation, and the page goes on. The names 'person' and
    // 'shoe' have to exist in the demo table for that.
    await step.say(same.isSame ? sounds.weWillGo : sounds.sorryNotSame, { lit: [glow(same.name)] });
    if (!same.isSame) await step.say(sounds.rememberYouarelooking, { lit: [glow('person')] });

    compareSpt.visible = false;
    await step.say(sounds.nowLookAtThisPictrue);
    // The same sprite serves for both words. It was hidden before the voice asked for another
    // look, so the first card is gone by the time the second one appears.
    compareSpt.loadTexture(images.constrast.image).visible = true;
    await step.say([sounds.constrast, sounds.letswereWeDoHowtoDiff]);
    const other = await choose(sounds.lookSomethingThatisNotThe);
    await step.say(other.isSame ? sounds.sorryThisIsTheSame : sounds.weWillGo, { lit: [glow(other.name)] });
    if (other.isSame) await step.say(sounds.remenberYouWereLooking, { lit: [glow('shoe')] });
  }

  private async nextPage(step: Step) {
    this.createSprite(0, 0, images.gradientBg);
    this.createSprite(20, 12, images.storyPhoto1);
    this.createSprite(294, 152, images.storyPhoto);
    // Matched with `game.videos` by index, so each further video needs its own line here.
    const announced = [sounds.nowYouGetCompareListenToStory, sounds.nowListenToTheSecondStory];
    for (const [i, video] of game.videos.entries()) {
      pauseOnly(step);
      await step.say(announced[i]);
      await film(step, video);
      await offer(
        step,
        { say: sounds.clickMoveOnWhenYou, told: 'meanwhile', lit: ['next'], remind: { lit: true } },
        ['next'],
      );
    }
  }

  private renderGameBg(): Area[] {
    this.createSprite(0, 0, images.storyBg);
    return game.sptBgArr.map((area) => {
      const sprite = this.createSprite(area.position.x, area.position.y, area);
      // The bright look is a child of the area's sprite, set three pixels up and to the left of
      // it. Both the flasher and the highlight during a drag work on its `visible`, so the two
      // must not run at the same time.
      const boxCur = this.add.sprite(-3, -3, area.hoverImg, undefined, sprite);
      boxCur.visible = false;
      const flasher = new ObjectPropertyFlasher(this, boxCur, 'visible', [false, true], { duration: 300 });
      return { ...area, sprite, boxCur, flasher };
    });
  }

  /** Six pictures go into two circles: one for each story, with a part for both. */
  private async gameLive(step: Step) {
    const areas = this.renderGameBg();
    // Sets every area on each call: those of the given type light up and the others go dark. A
    // call without a type therefore clears them all.
    const lightHight = (type?: string) => {
      for (const area of areas) area.boxCur.visible = area.type === type;
    };
    const pictures = game.spritArr.map((record): Picture => {
      // The picture's sprite goes into a copy of the record, so the shared table keeps its own
      // entries as they were.
      const sprite = this.createSprite(record.oldPos.x, record.oldPos.y, record);
      sprite.scale.set(SMALL);
      return { ...record, sprite };
    });
    const [review, reviewBtn] = this.addReview();

    pauseOnly(step);
    await step.say(sounds.nowYouSortThePictureCompare);
    await step.say(sounds.dragPictureToThecorrect, {
      lit: [this.filter(pictures, this.FiltersObject.goldFilter)],
    });
    for (const [type, sound] of [
      ['blue', sounds.putItHereBlueDoor],
      ['green', sounds.putItHereIfGreenDoor],
      ['both', sounds.putItHereIfBothDoor],
    ] as const) {
      lightHight(type);
      await step.say(sound);
    }
    lightHight();
    const blink = new ObjectPropertyFlasher(this, reviewBtn, 'alpha', [0, 1], { duration: 350 });
    review.visible = true;
    // Not awaited, so the panel slides in while the voice explains it. The slide back below runs
    // alongside the following steps in the same way.
    void step.move(review, { x: 0 }, 500);
    await step.say(sounds.ifYouDontRememberClickHere, { lit: [blink] });
    void step.move(review, { x: AWAY }, 500);

    step.whenPressed([reviewBtn], async (_, press) => {
      // `isOut` means out of the way. Any x other than 0 counts, so a panel that is still sliding
      // is brought in by a press. The button blinks while the panel is in and stops when it is
      // sent back.
      const isOut = review.x !== 0;
      if (isOut) blink.start();
      else blink.stop();
      await press.move(review, { x: isOut ? 0 : AWAY }, 500);
    });
    await this.sort(step, areas, pictures, lightHight);
    // The child may have left the panel in when the last picture landed, so both the blinking and
    // the panel are ended here in any case.
    blink.stop();
    review.visible = false;
    await this.finish(step, areas);
  }

  private filter(pictures: Picture[], filter: PixelFilter): Light {
    const set = (filters: SpriteNew['miravoFilters']) => {
      // A sprite that no longer has its `game` is left alone, so the light can be stopped after
      // the sprite has gone.
      for (const { sprite } of pictures) if (sprite.game) sprite.miravoFilters = filters;
    };
    // Stopping sets an empty list, which also removes any other filter these sprites had.
    return { start: () => set([filter]), stop: () => set([]) };
  }

  /** A panel that tells the stories again; its edge on the canvas brings it in and out. */
  private addReview(): [DisplayObject, Sprite] {
    const review = this.createSprite(AWAY, 0, images.reviewPic);
    review.visible = false;
    const button = this.add.sprite(0, 130, images.reviewBtn.image, undefined, review);
    // Puts the button at the right edge of the panel. With a panel 722 wide and a button 44 wide,
    // x is 678; at AWAY this is -4 on the canvas, so 40 pixels of the button stay in reach. A
    // panel of another width needs another AWAY.
    button.x = review.width - button.width;
    button.alpha = 0;
    return [review, button];
  }

  /**
   * Each round of the loop asks for one drop, until `left` is empty. A right drop takes the
   * picture out of `left`. A wrong one stores it in `missed`, which narrows the next rounds to
   * this one picture until it lands in its own area.
   */
  private async sort(step: Step, areas: Area[], pictures: Picture[], lightHight: (type?: string) => void) {
    const left = new Set(pictures);
    const drag = sounds.dragPictureToThecorrect;
    const remind = { say: sounds.dragPictureTotheCreat, idle: true };
    let asked: Prompt = { say: drag, told: 'meanwhile', remind };
    /** Has to come to its place before the others. */
    let missed: Picture | undefined;
    while (left.size) {
      // The lights of a round hang on this inner step, so that `hint.end()` takes off the gray
      // filter and stops the flashing together, as soon as a picture has been dropped.
      const hint = step.inner();
      if (missed) {
        const { bgb } = missed;
        const others = [...left].filter((picture) => picture !== missed);
        // The pictures that cannot be dragged now turn gray, and the area where the missed one
        // belongs flashes.
        hint.light(this.filter(others, this.FiltersObject.grayFilter));
        for (const area of areas) if (area.type === bgb) hint.light(area.flasher);
        await step.say(bgb === 'both' ? sounds.rememberThisisBothStory : sounds.rememberThisIsOnlyOneStory);
      }
      const { item, target } = await ask(step, asked, (asking) =>
        dropped(asking, {
          items: missed ? [missed] : [...left],
          targets: areas,
          // The centre of the picture decides, with x and y as its upper left corner. A picture at
          // 100, 200 that is 80 wide and 60 high is tested at 140, 230. Width and height are those
          // of the sprite as it is scaled at that time.
          hits: ({ sprite }, { imageData }) => {
            const { x, y, width, height } = sprite;
            return UiDetection.isCoordinateInPoly(x + width / 2, y + height / 2, imageData);
          },
          hold: 'grasped',
          // While a missed picture is being placed, the highlight under the drag stays off, since
          // the flasher is switching the same `boxCur` sprites.
          over: (area) => missed || lightHight(area?.type),
        }),
      );
      hint.end();
      // Clears the highlight that the last move of the drag may have left on an area.
      lightHight();
      if (target.type === item.bgb) {
        missed = undefined;
        left.delete(item);
        item.sprite.scale.set(1);
        item.sprite.position.set(item.newPos.x, item.newPos.y);
        // The last picture gets no ding, because the praise in `finish` follows at once.
        if (left.size) await step.say(sounds.voiceEffectDing);
        // After a right drop the child knows the task, so the request is spoken only when it is
        // asked for, and the reminders wait for that too.
        asked = { say: drag, told: 'onRequest', remind: { ...remind, heard: true } };
      } else {
        missed = item;
        // Only the position is put back; the scale is still SMALL, so the picture waits just as it
        // did before.
        item.sprite.position.set(item.oldPos.x, item.oldPos.y);
        await step.say(sounds.voiceEffect);
        asked = { say: sounds.putInInTheRightPlace, remind: { times: 2 } };
      }
    }
  }

  /** What the two words mean. */
  private async finish(step: Step, areas: Area[]) {
    pauseOnly(step);
    await step.say(sounds.goodJob);
    const text = this.add.text(400, 520, '', {
      font: Constant.DEFAULT_FONT,
      fontSize: 50,
      fontWeight: 'bold',
    });
    text.anchor.set(0.5);
    const tell = (word: string, isBoth: boolean, sound: { sound: string }) => {
      text.setText(word);
      // The comparison picks one side or the other: with areas green, blue and both, `true` leaves
      // the shared part, and `false` leaves green and blue.
      const lit = areas.filter(({ type }) => (type === 'both') === isBoth).map(({ flasher }) => flasher);
      return step.say(sound, { lit });
    };
    await tell('Compare', true, sounds.whenYouFindTheSameCompare);
    await tell('Contrast', false, sounds.whenYouFindThatDiffent);
    // The word is centred at 400, 520, and the praise covers 305 to 495 across and 440 to 560
    // down, so the word has to go first.
    text.destroy();
    this.createSprite(305, 440, images.praise);
    await leave(step, { say: sounds.clickThatsGo, told: 'meanwhile', flash: 'heard', remind: { times: 2 } });
  }
}
