/*
 * Defines the activity's pictures, sounds, monster cut-outs and stone places as one table. The
 * activity finds much of it by computed keys such as `bg0` or `stone2`, so names and counts here
 * must match what it builds. `Monster` reads `sil` by action, then by level.
 */
import { cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The position sets the key: the first becomes `bg0` and serves the first page.
 */
const SCENES = ['riverMeadow', 'westernRiverField', 'snowRiverField', 'riverField', 'riverSunny'];
/** The monster grows a little with each level. The room beside it is as wide as its places expect. */
const monster = (name: string, level: number, frames: number) => cutout(name, 290, 240 + 8 * level, frames);
/**
 * Calls `make` for levels 0 to 5, so an array index equals the level.
 */
const levels = <T>(make: (level: number) => T) => [0, 1, 2, 3, 4, 5].map(make);

/**
 * The keys are the actions `Monster` accepts. Each x and y is a default that a caller can
 * override; the height grows with the level, so level 3 asks for 240 + 24 = 264.
 */
const sil = {
  idle: levels((level) => ({ name: monster('monster', level, 12), x: level ? -50 : -60, y: 200 })),
  eat: levels((level) => ({ name: monster('monster', level, 10), x: -50, y: 200 })),
  promote: levels((level) => ({ name: monster('monster', level, 14), x: level ? -50 : -60, y: 200 })),
  jump: levels((level) => ({ name: monster('monster', level, 12), x: level < 4 ? -60 : -50, y: 200 })),
  wrong: levels((level) => ({ name: monster('sadMonster', level, 12), x: -60, y: 200 })),
};

/**
 * Stone pictures run from 0 to 3 because `position` lists four places at most. A longer row there
 * needs more pictures here.
 */
export default {
  images: {
    ...Object.fromEntries(SCENES.map((name, i) => [`bg${i}`, picture(`${name}Bg`, 800, 600)])),
    cloud1: picture('cloud', 560, 300),
    cloud2: picture('cloudLight', 570, 305),
    plate1: picture('plate', 190, 190),
    /** Seen around the food that lies on it. */
    plate2: picture('yellow plate', 290, 290),
    ...Object.fromEntries(
      [0, 1, 2, 3].flatMap((i) => [
        [`stone${i}`, picture('rock', 100, 70)],
        [`stoneLight${i}`, picture('yellow rock', 100, 70)],
      ]),
    ),
    star: picture('star', 170, 170),
    praise: praise('Yummy! Thank you!', 420, 200),
  } as Record<string, string>,
  sounds: {
    littleMonsterIsHungry: say('The little monster is hungry.'),
    clickMonsterToHereWhatHeWantsToEat: say('Click the monster to hear what he wants to eat.'),
    dragThe: say('Drag the'),
    toMonstersPlate: say("to the monster's plate."),
    goodJob: say('Good job!'),
    monsterWrong: effect('wrong'),
    noThatsThe: say("No, that's the"),
    monsterWantsThe: say('The monster wants the'),
    nowHelpTheMonsterCrossTheRiverSoHeCanEatThe: say(
      'Help the monster cross the river! Click the stones and then the plate, so that he can eat the',
    ),
    eatSound: effect('crunch'),
    eatOver: effect('fanfare'),
    letsGo: say("All done! Click the arrow. Let's go!"),
  },
  sil,
  /** Places of the stones by their number. */
  position: { 2: [300, 500], 3: [250, 400, 550], 4: [250, 350, 450, 550] } as Record<number, number[]>,
};
