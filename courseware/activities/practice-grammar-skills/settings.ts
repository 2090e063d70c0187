/*
 * Runs the part in which the child dresses the page. A button opens a panel that hangs on the left
 * of the page's group, so moving the group brings the panel in and pushes the page aside in one
 * motion. Rows turns each list of settings into icons whose choice changes the page at once, and
 * the apply button ends the question. If the child takes too long, rows without a choice are
 * filled by chance. The rows are closed before the panel slides out again.
 */
import { type DisplayObject, Easing, type Group, type Sprite } from '#stage';
import { ask, draw, type Step } from '#flow';
import type { BlogPage } from './blog-page';
import table from './static-resource';

interface Image {
  image: string;
}
interface Icon {
  x: number;
  y: number;
  littleIcon: Image;
  /** Lies over it when it is chosen. */
  lightLittleIcon: Image;
}

/**
 * Lists that are left out give an empty row, because the row builders default to an empty list.
 */
export interface Settings {
  titles: (Image & { x: number; y: number })[];
  applyButton: { x: number; y: number };
  /** What the banner, the avatar or the header of the page can look like. */
  banners?: (Icon & Image)[];
  avatars?: (Icon & Image)[];
  headers?: (Icon & Image)[];
  /** Words for the wallpaper. */
  colors?: (Icon & { key: string })[];
  patterns?: (Icon & { key: string })[];
  /** Pictures that are put on the page. */
  pics: { icon: Image & { x: number; y: number }; webPicPosition: { x: number; y: number } }[];
}

interface Choice {
  sprite: Sprite;
  choose(): void;
}

const BUTTON = { x: 648, y: 93 };
const WIDTH = 232;
/**
 * How long the question stays open before the program speaks up and fills the empty rows.
 */
const TOO_LONG = 20_000;

/** The child makes the page pretty: the page slides aside, and beside it stand rows of icons. */
export async function showSettings(step: Step, page: BlogPage, settings: Settings, isFirst: boolean) {
  const { game } = step;
  const button = step.sprite(800, BUTTON.y, table.settingsButton);
  void step.move(button, { x: BUTTON.x }, 2000, Easing.Bounce.In);
  await ask(step, { say: table.NowLetsChooseHow }, (asking) => {
    // The slide above is not awaited, so the button is put at its final place here, wherever the
    // movement has got to.
    button.x = BUTTON.x;
    button.loadTexture(table.settingsButtonHi.image);
    return asking.pressed([button]);
  });
  button.visible = false;
  page.showContent(false);

  // The panel is a child of the page's group at x = -232. When the group moves to 232 the panel
  // lands at 0, and when the group returns to 0 the panel is outside again.
  const panel = step.own(page.group.addChild(game.createSprite(-WIDTH, 0, table.leftContainer)));
  for (const { x, y, ...look } of settings.titles) panel.addChild(game.createSprite(x, y, look));
  const { x, y } = settings.applyButton;
  const apply = panel.addChild(game.createSprite(x, y, table.apply));
  // Pale while the panel slides in; the question below gives it full strength once it can be
  // pressed.
  apply.alpha = 0.4;
  apply.name = 'apply';
  const rows = new Rows(step, page, panel);
  if (isFirst) {
    rows.build(settings.banners, (icon) => page.banner.loadTexture(icon.image));
    rows.build(settings.avatars, (icon) => page.avatar.loadTexture(icon.image));
  } else {
    rows.build(settings.headers, (icon) => page.header.loadTexture(icon.image));
    rows.buildWallpaper(settings);
  }
  rows.buildPictures(settings.pics);
  void step.say(table.settingsBarInSfx);
  await step.move(page.group, { x: WIDTH }, 1000, Easing.Quadratic.In);

  const colours = isFirst ? table.chooseBetterColot : table.chooseTheHighColor;
  await ask(step, { say: [colours, table.alsoToThe] }, (asking) => {
    apply.alpha = 1;
    // Not awaited, so apply can be pressed during the wait and the sentences. Filling the rows
    // does not end the question; that still takes a press on apply.
    void asking.wait(TOO_LONG).then(async () => {
      await asking.say(table.chooseTheWebsiteWillLook);
      await asking.wait(1000);
      await asking.say(table.letChooseThisForTheWebsite);
      rows.chooseRest();
      apply.loadTexture(table.applyButtonHi.image);
    });
    return asking.pressed([apply]);
  });
  rows.close();
  void step.say(table.settingsBarOutSfx);
  await step.move(page.group, { x: 0 }, 1000);
  page.showContent(true);
}

/** The rows of icons. One of each row can be chosen. */
class Rows {
  readonly #step: Step;
  /**
   * Parent of the step that each row opens for itself, so that close can end them together.
   */
  readonly #open: Step;
  readonly #page: BlogPage;
  readonly #panel: DisplayObject;
  /**
   * isChosen records presses by the child; a choice made by chance does not set it.
   */
  readonly #rows: { choices: Choice[]; open: Step; isChosen: boolean }[] = [];

  constructor(step: Step, page: BlogPage, panel: DisplayObject) {
    this.#step = step;
    this.#open = step.inner();
    this.#page = page;
    this.#panel = panel;
  }

  /**
   * The marker belongs to this one call, so each row keeps its own. Choosing again destroys the
   * old marker before the new one is laid over the icon.
   */
  build<I extends Icon>(icons: readonly I[] = [], act: (icon: I) => void, isSilent = false): void {
    const { game } = this.#step;
    let marker: Sprite | undefined;
    this.#add(
      icons.map((icon) => ({
        sprite: this.#panel.addChild(game.createSprite(icon.x, icon.y, icon.littleIcon)),
        choose: () => {
          marker?.destroy();
          marker = this.#panel.addChild(game.createSprite(icon.x, icon.y, icon.lightLittleIcon));
          act(icon);
        },
      })),
      isSilent,
    );
  }

  /** A colour, a pattern, or both. */
  buildWallpaper({ colors, patterns }: Settings): void {
    // Both rows write into this object, so a later choice keeps the earlier one: LightBlue gives
    // wallpaperLightBlue, and Dots after it gives wallpaperLightBlueDots. A name the table lacks
    // leaves the background as it was.
    const chosen = { colour: '', pattern: '' };
    const show = () => {
      const paper = table.wallPaper[`wallpaper${chosen.colour}${chosen.pattern}`];
      if (paper) this.#page.backGround.loadTexture(paper.image);
    };
    this.build(
      colors,
      ({ key }) => {
        chosen.colour = key;
        show();
      },
      true,
    );
    this.build(patterns, ({ key }) => {
      chosen.pattern = key;
      show();
    });
  }

  /** The chosen one stays on the page. */
  buildPictures(pics: Settings['pics'] = []): void {
    const { game } = this.#step;
    let shown: Sprite[] = [];
    this.#add(
      pics.map(({ icon, webPicPosition: { x, y } }) => {
        const sprite = this.#panel.addChild(game.createSprite(icon.x, icon.y, icon, { anchor: 0.5 }));
        sprite.scale.set(0.5);
        const choose = () => {
          for (const before of shown) before.destroy();
          const marker = game.createSprite(icon.x, icon.y, table.hoverIcon, { anchor: 0.5 });
          const group: Group = this.#page.group;
          // The picture is added to the page's group and the marker to the panel, so the marker
          // slides out with the panel while the picture stays. Both are remembered, because the
          // next choice must remove both.
          shown = [group.addChild(game.createSprite(x, y, icon)), this.#panel.addChild(marker)];
        };
        return { sprite, choose };
      }),
    );
  }

  /** By chance, where the child has chosen nothing. */
  chooseRest(): void {
    // Empty rows are skipped, since there is nothing to draw from. A row filled here has its step
    // ended; a row in which the child has chosen keeps its step open.
    for (const row of this.#rows) {
      if (row.isChosen || !row.choices.length) continue;
      draw(row.choices).choose();
      row.open.end();
    }
  }

  close(): void {
    this.#open.end();
  }

  #add(choices: Choice[], isSilent = false): void {
    const row = { choices, open: this.#open.inner(), isChosen: false };
    this.#rows.push(row);
    // The click sound and isChosen belong to the press and not to choose, so chooseRest, which
    // calls choose directly, makes no click.
    row.open.whenPressed(choices, ({ choose }) => {
      if (!isSilent) this.#step.game.playOneSound(table.settingsClickSfx.sound);
      row.isChosen = true;
      choose();
    });
  }
}
