/*
 * Runs the football match until the clock is at zero and returns the score. One ball goes back and
 * forth: `send` starts a flight, a check in each frame lets the other team return it, and a flight
 * that reaches its end goes to `scored`. After a goal by red the computer kicks off by itself;
 * after one by blue the child may. The match and the countdown race each other, and since the
 * match never finishes, the clock decides. Afterwards goals, players and ball are put back in
 * order for the closing scene.
 */
import type { Sprite, Text } from '#stage';
import { pauseOnly, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import table from '../static-resource';
import { Footballer } from './Footballer';
import { onKeys, playMusic, wayOf } from './input';
import type { TimeBoard } from './TimeBoard';

export interface Score {
  red: number;
  blue: number;
}
type Team = keyof Score;

/**
 * Keeps its usual look, so that it can be restored after a goal.
 */
interface Goal {
  sprite: Sprite;
  lane: number;
  look: { image: string };
}

const LANES = [0, 1, 2];
const SPACING = 165;
const BALL = { x: 213, y: 175 };
/**
 * Milliseconds until red kicks off without the child.
 */
const KICK_OFF = 10_000;
/** Where the ball of a team ends. */
const ENDS = { red: 700, blue: 100 };
const FLIGHT = 700;
/** The middle of a player within his picture. */
const BODY = { red: { x: 49, y: 39 }, blue: { x: 87, y: 75 } };
/**
 * How far the ball may be from the middle of a body, sideways and in height, and still be met.
 */
const REACH = { x: 38, y: 66 };

const laneAtRandom = (step: Step) => step.game.util.rndInt(LANES.length);

/** Red is the child, blue the computer. A ball that nobody stops is a goal. Over when the time is. */
export async function playMatch(step: Step, time: TimeBoard): Promise<Score> {
  const { game } = step;
  const score: Score = { red: 0, blue: 0 };
  const goalsAt = (x: number, look: { image: string }): Goal[] =>
    LANES.map((lane) => ({
      sprite: game.createSprite(x, 180 + SPACING * lane, look, { anchor: 0.5 }),
      lane,
      look,
    }));
  /** Where each team shoots. */
  const goals = { red: goalsAt(740, table.redbalkInBg), blue: goalsAt(60, table.bluebalkInBg) };
  const boards = { red: scoreBoard(step, 'red'), blue: scoreBoard(step, 'blue') };
  const players = {
    red: new Footballer(game, { x: 100, y: 136 }, { team: table.redPeople, lane: 1, spacing: SPACING }),
    blue: new Footballer(game, { x: 560, y: 100 }, { team: table.bluePeople, lane: 2, spacing: SPACING }),
  };
  const { red, blue } = players;
  const ball = game.createSprite(BALL.x, BALL.y + SPACING, table.ball, { anchor: 0.5 });
  ball.visible = false;

  pauseOnly(step);
  playMusic(step, table.danceMusic.sound);
  await step.say([table.youReady, table.dudu]);
  red.ready();

  const playOn = async (match: Step) => {
    // Set only while the ball flies; the check in each frame relies on that.
    let flight: Step | undefined;
    /** Who touched the ball last. */
    let last: Team = 'red';
    // True while the ball is red's to kick off. It stays false until blue has scored, so there is
    // never a second ball.
    let mayKickOff = true;
    // The lane of red's latest shot, which blue runs to. Undefined until red has shot.
    let aimedAt: number | undefined;

    const send = (team: Team, lane: number, isReturn = false) => {
      // A returned ball is still on its old flight, which must not go on pulling at it.
      flight?.end();
      const flying = match.inner();
      flight = flying;
      last = team;
      if (team === 'red') aimedAt = lane;
      game.playOneSound((isReturn ? table.tong : table.fu).sound);
      ball.visible = true;
      // Lane 2 ends at a height of 175 + 2 * 165 = 505.
      const end = { x: ENDS[team], y: BALL.y + SPACING * lane };
      void flying.move(ball, end, FLIGHT).then(() => {
        // Cleared before the goal is counted, so that nobody can return a ball that is already in.
        flight = undefined;
        flying.end();
        void scored(team, lane);
      });
    };
    const placeBall = (x: number, lane: number) => ball.position.set(x, BALL.y + SPACING * lane);
    const kickOff = async () => {
      if (!mayKickOff) return;
      // Set before the kick is awaited, so a second press during it does nothing.
      mayKickOff = false;
      await red.kick(match);
      // The lane is read after the kick, because red may have been steered on meanwhile.
      placeBall(BALL.x, red.lane);
      send('red', red.lane);
    };
    const scored = async (team: Team, lane: number) => {
      const goal = goals[team][lane];
      const other = team === 'red' ? 'blue' : 'red';
      last = other;
      ball.visible = false;
      goal.sprite.loadTexture(table.balkInBg.image);
      await match.say(table.didi);
      score[team]++;
      boards[team].setText(String(score[team]));
      // The team that let the goal in has the ball next.
      players[other].ready();
      goal.sprite.loadTexture(goal.look.image);
      if (team === 'blue') {
        mayKickOff = true;
        // Not awaited, so the child can kick off while the crowd still cheers.
        void match.say(table.crowdCheering);
        return;
      }
      await match.say(table.applause);
      await blue.kick(match);
      placeBall(560, blue.lane);
      // Blue shoots down the lane that red is in or running to at this moment.
      send('blue', red.lane);
    };

    const isMet = (team: Team) => {
      const { x, y } = players[team].group;
      // A group's position is the corner from which its body is offset. With red at x = 100 the
      // middle is 149, so he meets balls between 111 and 187.
      const aside = Math.abs(ball.x - x - BODY[team].x);
      return aside < REACH.x && Math.abs(ball.y - y - BODY[team].y) < REACH.y;
    };
    match.eachFrame(() => {
      if (!flight) return;
      // The team that touched the ball last can't meet it, or it would stop its own shot at once.
      const team = last === 'red' ? 'blue' : 'red';
      if (!isMet(team)) return;
      void players[team].hit(match);
      // This turns `last` around, so from the next frame on the ball passes this player and only
      // the other can meet it.
      send(team, laneAtRandom(match), true);
    });

    const go = async (lane: number, shoots: boolean) => {
      // Presses during a run are dropped, not kept for later.
      if (red.isMoving) return;
      await red.move(match, lane);
      if (shoots) await kickOff();
    };
    onKeys(match, (key) => {
      if (key === ' ') void go(red.lane, true);
      else if (wayOf(key)) void go(red.lane + wayOf(key), false);
    });
    // The goals on the right are red's targets, so pressing one runs there and kicks off. Pressing
    // one on the left only runs to its lane.
    match.whenPressed([...goals.red, ...goals.blue], (goal) => void go(goal.lane, goals.red.includes(goal)));
    // Blue looks for a new lane only when idle, not while holding, kicking or returning the ball.
    // Before red's first shot it strolls at random.
    match.every(300, () => {
      if (blue.pose === 'standing' && !blue.isMoving) void blue.move(match, aimedAt ?? laneAtRandom(match));
    });
    await match.wait(KICK_OFF);
    // No shot so far. If the child's own kick is just under way, `mayKickOff` is already false and
    // this does nothing.
    if (aimedAt === undefined) void kickOff();
    await new Promise<void>(() => {}); // the clock ends the match
  };

  await step.first(playOn, async (clock) => {
    while (time.seconds > 0) {
      await clock.wait(1000);
      time.seconds--;
    }
  });
  // Time can run out while a goal still shows its scoring look or the ball is hidden.
  for (const { sprite, look } of [...goals.red, ...goals.blue]) sprite.loadTexture(look.image);
  red.stand();
  blue.stand();
  ball.visible = true;
  await Promise.all([step.move(ball, { x: 400, y: -100 }, 2000), step.say(table.du)]);
  return score;
}

function scoreBoard(step: Step, team: Team): Text {
  const { game } = step;
  const place = table[`${team}ScoreBg`];
  const board = game.createSpriteForObj(place);
  const style = { font: Constant.DEFAULT_FONT, fontSize: 20, fill: '#ffffff' };
  const text = game.add.text(team === 'red' ? 80 : 12, 17, '0', style, board);
  // Red's number ends at 80 and grows to the left; blue's starts at 12 and grows to the right.
  text.anchor.set(team === 'red' ? 1 : 0, 0);
  return text;
}
