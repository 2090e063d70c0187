/*
 * Builds the table in which the activity finds its pictures, sounds and films by key. Small
 * helpers wrap what the media functions give into objects with an image or a sound field, so that
 * entries of one kind have one shape. Entries that have a fixed place on the stage carry x and y
 * beside the picture. The footballers are put together from lists of pose names, one list for each
 * animation.
 */
import { clip, effect, looks, picture, poster, say } from '#framework/media';

/**
 * Gives an object and not the bare picture, so an entry can spread it and add its place: the ball
 * is 44 by 44 at 164, 178.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
/**
 * The closing pictures have the size of the backgrounds, 800 by 600, and differ in title, things
 * and colour.
 */
const result = (title: string, things: string[], place: string) => ({
  image: poster({ title, line: '', things, place, width: 800, height: 600 }),
});

/** Standing, ready with the ball, the kick, after the kick, touching a ball. */
const team = (colour: string, height: number) => {
  // A name that is repeated holds its pose for as many frames: 'Stand' with 6 for the red team
  // gives "redStandFootballer" six times.
  const pose = (name: string, frames: number) => Array<string>(frames).fill(`${colour}${name}Footballer`);
  // The animations have no names, so their order here is what tells them apart, and a change of
  // order changes which one is played. They last 12, 12, 7, 5 and 5 frames.
  const animations = [
    [...pose('Stand', 6), ...pose('Float', 6)],
    [...pose('Ready', 6), ...pose('Hold', 6)],
    [...pose('Swing', 4), ...pose('Kick', 3)],
    [...pose('Kick', 2), ...pose('Stand', 3)],
    pose('Kick', 5),
  ];
  return animations.map((poses) => {
    // All poses are 136 wide; the height comes from the team, 110 for red and 182 for blue. One id
    // then serves as both json and image.
    const id = looks(poses, 136, height);
    return { json: id, image: id };
  });
};

/**
 * The keys are used elsewhere just as they are spelled here, such as spealThelWord in the spelling
 * round, so a key can be renamed only together with its uses.
 */
export default {
  quesitionBg: image('spaceSkyBg', 800, 600),
  quesitionBg2: image('pitch', 800, 600),
  questionWordBg: { ...image('bluePanel', 570, 76), x: 410, y: 44 },
  questionWordHoverBg: image('yellowPanelLight', 570, 76),
  timeBg: { ...image('blackPanel', 114, 58), x: 61, y: 35 },
  timeBgHover: image('orangeLine', 114, 58),
  ballTarget: { ...image('soccergoal', 210, 124), x: 654, y: 177 },
  ballTargetActive: image('soccergoalLight', 210, 124),
  ball: { ...image('ball', 44, 44), x: 164, y: 178 },
  keyboradBg: { x: 281, y: 18 },
  redScoreBg: { ...image('red', 96, 52), x: 309, y: 18 },
  blueScoreBg: { ...image('blue', 96, 52), x: 408, y: 18 },
  redbalkInBg: image('redSoccergoal', 104, 146),
  bluebalkInBg: image('blueSoccergoal', 104, 146),
  balkInBg: image('ballSoccergoalLight', 104, 146),
  lastBg: result('The red team wins!', ['trophy', 'balloon', 'party-popper'], 'pink'),
  youLose: result('The blue team wins!', ['soccer-ball', 'glowing-star', 'balloon'], 'blue'),
  youTie: result("It's a tie!", ['handshake', 'balloon', 'party-popper'], 'violet'),
  redPeople: team('red', 110),
  bluePeople: team('blue', 182),
  startVideo: { video: clip('Football in space! Find the right words and earn time for the big game!') },
  danceMusic: { sound: effect('music') },
  addMoreTime: sound('Right answers give you more time for the game.'),
  pressTheSpaceBarToShoot: sound('Click a goal, or press the space bar, to shoot.'),
  hitTheGoalWithTheWord: sound('Hit the goal with the missing word!'),
  firstLetsLearnHow: sound("First, let's learn how to play."),
  pressUpArrow: sound('Press the up arrow.'),
  pressDownArrow: sound('Press the down arrow.'),
  greatJob: sound('Great job!'),
  mu: { sound: effect('wrong') },
  crowdCheering: { sound: effect('crowd') },
  looksYouNeed: sound('You need some help. Watch the film!'),
  isCreateEnter: sound('is the missing word.'),
  whoosh: { sound: effect('right') },
  applause: { sound: effect('applause') },
  youAndFiveSecend: sound('You earned five seconds!'),
  di: { sound: effect('tick') },
  spealThelWord: sound('Now spell the word'),
  niceJob: sound('Nice job!'),
  letsTryAnotherWord: sound("Let's try another word."),
  youReady: sound('Now the game begins! Stop the ball and shoot. Are you ready?'),
  dudu: { sound: effect('whistle bell') },
  fu: { sound: effect('whoosh') },
  tong: { sound: effect('jump') },
  didi: { sound: effect('star') },
  du: { sound: effect('finish') },
  redTeamWon: sound('The red team wins! Congratulations!'),
  blueTeamWon: sound('The blue team wins! You played well.'),
  timeout: sound("Time is up. It's a tie!"),
  clickLetsGo: sound("Click the arrow. Let's go!"),
};
