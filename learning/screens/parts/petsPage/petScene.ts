/*
 * Runs the pet's animated scene in a game canvas and lets the page build, change, pause or end it.
 * A request either hands new parameters to the running scene or ends it and builds another after a
 * short delay. Inside a scene, loading queues the pictures that the figures name, creation adds
 * backgrounds, bodies and weather, and then a step loop takes over. Taps and wandering set a
 * target and a role; the loop reads these and the wanted parameters on its next step and poses the
 * body of that role.
 */
import { Game, type Group, page, type Sprite, type Text } from '#stage';
import { loadFonts } from '#framework/core/fonts';
import { RenderUtil } from '#framework/device/RenderUtil';
import { settings } from '#settings';
import { petFolder } from '#learning/lib/petCatalogue';
import { beside, type Figure, figureAddress, type PetRole } from '#learning/lib/petFigure';
import { PetBody } from './PetBody.ts';
import { Weather } from './Weather.ts';

export interface PetSceneParameters {
  /** The pet's stage, 0 to 2. */
  level: number;
  isHunger: 0 | 1;
  cloth: number;
  bg: number;
  /** 0 builds the scene anew, 1 changes the running one. Another stage needs a new scene. */
  init: 0 | 1;
}

/** Where the scene is shown, and who hears how much of it is there, in percent. */
export interface PetScenePlace {
  element: HTMLElement;
  onProgress?(percent: number): void;
}

/** The scene is laid out on this grid and scaled to its place. */
const WIDTH = 1024;
const HEIGHT = 768;
const GROUND = HEIGHT / 2 + 300;
const PACE = 4;
/** The pet stops this far from where it was sent. */
const REACH = 100;
const PATIENCE = 300; // steps until it looks for something to do
/**
 * Has to be longer than REACH, or a wandering pet would stay where it is: of these 200 it walks
 * 100, in 25 steps of 4.
 */
const WAY = 200;
const sizes = [1, 1.2, 1.3];
const roles = ['walk', 'breath', 'hunger'] as const;

const hungryTexts: [text: string, size: number][] = [
  ['I am hungry.', 24],
  ['I want something to eat.', 20],
  ['Can I have some meat?', 20],
  ['I am starving.', 24],
  ['My stomach is growling.', 18],
];
const greetings = ['Hi!', 'Welcome back!', 'Happy to see you.', 'I love you.'];
/**
 * From 6:00 to 22:59 there is a greeting: hour 12 is already afternoon, 17 evening. Undefined
 * means night.
 */
const greetingAt = (hour: number): string | undefined => {
  if (hour < 6 || hour > 22) return undefined;
  return hour < 12 ? 'Good morning!' : hour < 17 ? 'Good afternoon!' : 'Good evening!';
};

export class PetScene {
  readonly game: Game;
  readonly #place: PetScenePlace;
  /** The screen may turn, also while something lies over the scene. */
  readonly #size = new ResizeObserver(([{ contentRect }]) => contentRect.height && this.game.fit());
  #wanted: PetSceneParameters;
  #bodies: Partial<Record<PetRole, PetBody>> = {};
  #backgrounds: Sprite[] = [];
  #weather: Weather | undefined;
  #shown = -1;
  #role: PetRole = 'breath';
  #target = WIDTH / 2;
  #x = WIDTH / 2;
  #idle = 0;
  /**
   * Game time at which the role last changed; movements count their seconds from here.
   */
  #moved = 0;
  /**
   * Stays set until the fade-out has ended, which keeps a second bubble from opening meanwhile.
   */
  #bubble: { group: Group; leave: () => void } | undefined;
  #progress = 0;

  constructor(wanted: PetSceneParameters, place: PetScenePlace) {
    this.#wanted = wanted;
    this.#place = place;
    this.game = new Game({
      width: WIDTH,
      height: HEIGHT,
      parent: place.element,
      transparent: true,
      renderer: page.renderer === 'webgl' && RenderUtil.getRender() === 'canvas' ? 'canvas' : page.renderer,
      serves: RenderUtil.serves,
      state: {
        preload: () => this.#load(),
        create: () => this.#create(),
        update: () => this.#update(),
      },
    });
    this.#size.observe(place.element);
  }

  set paused(paused: boolean) {
    this.game.paused = paused;
  }

  change(wanted: PetSceneParameters) {
    this.#wanted = wanted;
    // Clothes are put on here, while hunger and background are read by the next step. Before
    // creation there are no bodies, and creation dresses them itself.
    for (const body of Object.values(this.#bodies)) body.dress(wanted.cloth);
  }

  destroy() {
    this.#size.disconnect();
    this.game.destroy();
  }

  #load() {
    const { load, cache } = this.game;
    const { level } = this.#wanted;
    const folder = `${petFolder}${settings.petFolders.scene}image/`;
    for (const bg of [0, 2, 3, 4]) load.image(`bg${bg}`, `${folder}bg${bg}.jpg?v=${page.random()}`);
    load.image('bubble', `${folder}bubble.png`);
    const known = new Set<string>();
    for (const role of roles) {
      const address = figureAddress(level, role);
      load.json(role, `${address}?v=${Math.floor(page.random() * 10)}`);
    }
    // A figure's picture is known once its JSON is there, so it is queued from here, with its name
    // as key. Figures that share a picture load it once.
    load.onFileComplete.add((progress, key) => {
      const role = roles.find((one) => one === key);
      const picture = role && cache.json<Figure>(role)?.picture;
      if (picture && !known.has(picture)) {
        known.add(picture);
        load.image(picture, beside(figureAddress(level, role), picture));
      }
      this.#progress = Math.max(this.#progress, Math.min(progress, 99)); // a figure's picture comes after it
      this.#place.onProgress?.(this.#progress);
    });
    void loadFonts();
  }

  #create() {
    const { add, cache } = this.game;
    const { level, cloth } = this.#wanted;
    // Slot 1 borrows picture 0, so that the index stays equal to the wanted background.
    for (let bg = 0; bg < 5; bg++) {
      const sprite = add.sprite(0, 0, `bg${bg === 1 ? 0 : bg}`);
      sprite.width = WIDTH;
      sprite.height = HEIGHT;
      sprite.events.onInputDown.add((_, pointer) => this.#walkTo(pointer.x));
      this.#backgrounds.push(sprite);
    }
    for (const role of roles) {
      const figure = cache.json<Figure>(role);
      if (!figure) continue; // the pet does without what is missing
      const body = new PetBody(this.game, figure, figure.picture, 0.25 * (sizes[level] ?? 1));
      this.game.world.add(body);
      body.dress(cloth);
      for (const part of body.parts) {
        part.inputEnabled = true;
        part.events.onInputDown.add(() => this.#tapPet());
      }
      this.#bodies[role] = body;
    }
    // Has to exist before the first step, which tells it the background and doesn't repeat that
    // until another one is wanted.
    this.#weather = this.game.world.add(new Weather(this.game, { width: WIDTH, height: HEIGHT }));
    this.#update();
    this.#place.onProgress?.(100);
  }

  get #isHungry() {
    return this.#wanted.isHunger === 1;
  }

  /**
   * One step: background, then position and role, then the pose. Sent from 512 to 800, the pet
   * stops at 700, as soon as REACH is kept.
   */
  #update() {
    this.#showBackground();
    const pace = this.#isHungry ? PACE / 5 : PACE;
    const way = this.#target - this.#x;
    if (Math.abs(way) > REACH) this.#x += Math.sign(way) * pace;
    else this.#act(this.#isHungry ? 'hunger' : 'breath');
    // Wandering puts the count back to 0 even when the walk figure is missing, so the next try
    // comes 300 steps later. A hungry pet stands in another role and doesn't count.
    if (this.#role === 'breath' && ++this.#idle === PATIENCE) this.#wander();

    this.#weather?.step(this.game.time.now / 1000);
    const body = this.#bodies[this.#role];
    if (!body) return;
    body.position.set(this.#x, GROUND);
    body.move(this.#movement(), (this.game.time.now - this.#moved) / 1000);
  }

  /** At night, when it has no greeting, it sleeps. */
  #movement() {
    return this.#role === 'breath' && !greetingAt(new Date().getHours()) ? 'sleep' : this.#role;
  }

  #showBackground() {
    const { bg } = this.#wanted;
    if (bg === this.#shown) return;
    this.#shown = bg;
    this.#weather?.show(bg);
    this.#backgrounds.forEach((sprite, i) => {
      sprite.visible = i === bg;
      // Input goes along with visibility, so that a tap is heard by the background on show.
      sprite.inputEnabled = i === bg;
    });
  }

  #act(role: PetRole) {
    // A standing pet comes here on every step; restarting the clock each time would hold its
    // movement at the beginning.
    if (role !== this.#role) this.#moved = this.game.time.now;
    this.#role = role;
    for (const one of roles) {
      const body = this.#bodies[one];
      if (body) body.visible = one === role;
    }
  }

  #walkTo(x: number) {
    this.#idle = 0;
    const way = x - this.#x;
    const body = this.#bodies.walk;
    // A tap nearer than half the body's width doesn't send the pet off, but still closes the
    // bubble.
    if (body && Math.abs(way) > body.fullWidth / 2) {
      // The sign turns the figure to its way; the absolute value drops the turn of the walk
      // before.
      body.scale.x = Math.sign(way) * Math.abs(body.scale.x);
      this.#target = x;
      this.#act('walk');
    }
    this.#bubble?.leave();
  }

  #wander() {
    const { element } = this.#place;
    const margin = (250 * WIDTH) / (element.clientWidth || WIDTH); // 250 pixels of the screen
    let goesRight = page.random() < 0.5;
    // Near an edge it goes the other way. The else keeps the second check from turning it back.
    if (goesRight && this.#x > WIDTH - 230) goesRight = false;
    else if (!goesRight && this.#x < margin) goesRight = true;
    this.#walkTo(this.#x + (goesRight ? WAY : -WAY));
  }

  #tapPet() {
    if (this.#role !== 'walk') return this.#speak();
    // With no way left, the next step makes it stand, so that the delayed speech comes from the
    // standing figure.
    this.#target = this.#x;
    this.game.time.after(300, () => this.#speak());
  }

  #speak() {
    const body = this.#bodies[this.#role];
    if (this.#bubble || !body) return;
    // Put back before the text is known, so a tap at night delays the wandering too.
    this.#idle = 0;
    const [text, size] = this.#line();
    if (!text) return;

    const { add, time } = this.game;
    // On a small phone the letters have to stay readable.
    const scale = Math.max(1, (0.7 * HEIGHT) / (this.#place.element.clientHeight || HEIGHT));
    const side = this.#x > WIDTH / 2 ? -1 : 1;
    const rise = 50;
    const group = add.group();
    group.position.set(this.#x + (side * body.fullWidth) / 2, GROUND - body.fullHeight + rise);
    group.alpha = 0;
    const picture = add.sprite(0, 0, 'bubble', 0, group);
    const { width, height } = picture;
    // A negative scale mirrors the picture to the left of the pet. The text is added to the group
    // by itself, so it isn't mirrored.
    picture.scale.set((side * scale) / 2, scale / 2);
    this.#write(
      text,
      size * scale,
      (side * width * scale) / 4 + side * 10 * scale,
      (height * scale) / 4 + 10 * scale,
      {
        group,
        width: (width * scale) / 2 - 60 * scale,
      },
    );

    // A signed text is a relative way: the group starts 50 too low, rises by 50, and sinks by 50
    // when it goes.
    const fade = (alpha: number, y: string) => add.tween(group).to({ alpha, y }, 300).start();
    let isLeaving = false;
    const leave = () => {
      // Both a walk and the timer may ask for this; a second call must not start another fade.
      if (isLeaving) return;
      isLeaving = true;
      fade(0, `+${rise}`).onComplete.add(() => {
        group.destroy();
        this.#bubble = undefined;
      });
    };
    this.#bubble = { group, leave };
    fade(1, `-${rise}`).onComplete.add(() => time.after(2700, leave));
  }

  #line(): [text: string | undefined, size: number] {
    const pick = <T>(list: T[]): T => list[Math.floor(page.random() * list.length)];
    if (this.#isHungry) return pick(hungryTexts);
    const greeting = greetingAt(new Date().getHours());
    // By day the greeting of the hour is one of five choices. At night there is no text, and no
    // bubble opens.
    return [greeting && pick([...greetings, greeting]), 24];
  }

  #write(
    text: string,
    size: number,
    x: number,
    y: number,
    { group, width }: { group: Group; width: number },
  ): Text {
    const letters = this.game.add.text(
      x,
      y,
      text,
      {
        font: 'webfontB, Century Gothic-Bold, sans-serif',
        fontSize: size,
        fill: '#FEAE24',
        align: 'center',
        wordWrap: true,
        wordWrapWidth: width,
      },
      group,
    );
    letters.anchor.set(0.5);
    return letters;
  }
}

/** There is one at a time. */
let scene: PetScene | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** Shows the pet where it lives. Without a scene that runs, one is built. */
export function setPetScene(parameters: PetSceneParameters, place: PetScenePlace): void {
  // While a build still waits there is no scene, so init 1 also starts over, with the newer
  // parameters.
  if (parameters.init === 1 && scene) return scene.change(parameters);
  resetPetScene();
  waiting = setTimeout(() => (scene = new PetScene(parameters, place)), 300);
}

/** Ends the scene with all that it holds. */
export function resetPetScene(): void {
  // Calls off a build that still waits; it would otherwise appear after the scene was ended.
  clearTimeout(waiting);
  scene?.destroy();
  scene = undefined;
}

/** Holds the scene while something lies over it. */
export function pausePetScene(isPaused: boolean): void {
  if (scene) scene.paused = isPaused;
}
