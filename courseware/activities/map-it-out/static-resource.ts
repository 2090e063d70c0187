import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/** A map box at its place, and the card that explains it. */
const box = (name: string, x: number, y: number, width: number, height: number) => ({
  ...image(`${name}Mapbox`, width, height),
  x,
  y,
  name,
});
const card = (name: string, x: number, y: number, height: number, size: [number, number], about: string) => ({
  ...image(`${name}Mapbox`, 704, height),
  x,
  y,
  sound: say(name),
  name,
  flashImage: image(`${name}MapboxLit`, ...size),
  desSound: said(about),
});
const title = (name: string) => ({ ...image(`written ${name} card`, 360, 64), name });

const TOP: [number, number] = [270, 118];
const SMALL: [number, number] = [400, 94];
const WIDE: [number, number] = [622, 130];

export default {
  firstVideo: { video: clip('Every story has a map.') },
  secondVideo: { video: clip('It tells who, where, and what happens.') },
  maskImage: image('black', 800, 600),
  readingTextBg: { ...image('whitePanel', 635, 558), x: 19, y: 21 },
  skirtStoryMapBg: {
    ...image('writtenMyStoryMapGreenCard', 250, 64),
    x: 275,
    y: 420,
    flashImage: image('writtenMyStoryMapGreenCardLit', 250, 64),
  },
  alertBoxGroup: {
    characters: card('characters', 46, 110, 370, TOP, 'They are the people and animals in the story.'),
    setting: card('setting', 46, 110, 370, TOP, 'It is the place and the time of the story.'),
    problem: card('problem', 49, 200, 300, SMALL, 'It is what goes wrong in the story.'),
    plot: card('plot', 47, 210, 300, WIDE, 'It is what happens, from the beginning to the end.'),
    solution: card('solution', 49, 200, 300, SMALL, 'It is how the problem ends.'),
  },
  stateOne: {
    bodyBg: { ...image('calmBg', 800, 600), x: 0, y: 0 },
    storyMap: { ...image('writtenStoryMapYellowCard', 246, 62), x: 277, y: 10 },
    framework: { ...image('linesMapbox', 293, 330), x: 253.5, y: 145 },
    boxGroup: {
      characters: box('characters', 130, 88, ...TOP),
      setting: box('setting', 420, 88, ...TOP),
      problem: box('problem', 200, 223, ...SMALL),
      plot: box('plot', 89, 325, ...WIDE),
      solution: box('solution', 200, 465, ...SMALL),
    },
  },
  sotryMapBoxAnswer: {
    alertBoxBg: { ...image('whitePanel', 640, 550), x: 80, y: 28 },
    closeIcon: { ...image('closeBtn', 46, 46), x: 670, y: 33 },
    select: {
      ...image('checkBtnGray', 64, 64),
      x: 371,
      y: 501,
      yellowIcon: image('checkBtn', 64, 64),
      blueIcon: image('checkBtnLight', 64, 64),
    },
    tittleImg: {
      x: 220,
      y: 5,
      characters: title('characters'),
      setting: title('setting'),
      problem: title('problem'),
      plot: title('plot'),
      solution: title('solution'),
    },
  },
  praise: { image: praise('You can map a story!', 600, 360) },
  chooseBestAnswer: said('Choose the sentence that tells the problem. Then click the green tick.'),
  thatsRight: said("That's right!"),
  clickLetsGo: said("Great work! Click the arrow. Let's go!"),
  clickHereMoveOne: said('Click the green arrow to move on.'),
  correct: { sound: effect('right') },
  incorrect: { sound: effect('wrong') },
  clickAnyBox: said('Click any box of the story map.'),
  clickOtherBox: said('Click another box.'),
  otherMoveOne: said('Now you know all the boxes. You can click them again, or move on.'),
  nowThisStory: said('Now listen to this story.'),
  clickHereWhenYouStoryMap: said('Click the card to make your story map.'),
  clickEntryBoxToStory: said('Click an empty box to fill it.'),
  clickHere: said('Click the blue sentence. Then click the green tick.'),
  finishGreate: said('Great! Your story map is complete.'),
  threeAnswer: said('Which sentence tells the problem of the story?'),
};
