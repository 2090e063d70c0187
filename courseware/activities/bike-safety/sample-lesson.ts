/*
 * Sample passage about riding a bike, with its layout, rules and word list. The speech of rules
 * and word entries is derived from their printed text, so the two stay in step, while the first
 * page has its spoken text written out separately.
 */
import { say } from '#framework/media';

/**
 * `letter` has to equal the bold word in the passage, since cards are looked up by it; line breaks
 * of the explanation become spaces in speech.
 */
const wordEntry = (letter: string, descript: string) => ({
  letter,
  text: letter,
  descript,
  sound: say(letter),
  descriptSound: { sound: say(descript.replaceAll('\n', ' ')) },
});

/**
 * Takes one text or a list. Stars and line breaks are removed for speech, so the rule about
 * pedestrians is spoken as 'Wait for pedestrians. They go first.'
 */
const rule = (x: number, y: number, text: string | string[]) => ({
  text,
  position: { x, y },
  sound: say([text].flat().join(' ').replaceAll('*', '').replaceAll('\n', ' ')),
});

/**
 * Positions are set by hand: the list at y = 200 has six lines of 24, ends at 344 and leaves room
 * for the rule at 375.
 */
export default {
  pages: {
    style: { fill: 'black', font: 'normal Century Gothic', fontSize: 18, lineHeight: 24 },
    firstpage: {
      title: 'Safe on Your Bike',
      text: 'Riding a bike is fun.\nBut what should you do\nbefore you ride, and what\nwhile you ride?\nRead and find out!',
      italic: ['before', 'while'],
      sound: say(
        'Riding a bike is fun. But what should you do before you ride, and what while you ride? Read and find out!',
      ),
    },
    read: [
      rule(75, 95, 'Before you ride, put on a *helmet*.\nIt keeps your head safe.'),
      rule(75, 165, 'Then look at your bike.'),
      rule(95, 200, [
        'Are the *tyres* full of air?',
        'Do both *brakes* work?\nTry them before you start.',
        'Does the *bell* ring?',
        'Is there a white light in front\nand a red one at the back?',
      ]),
      rule(75, 375, 'Wear bright clothes,\nso that everybody can see you.'),
      rule(455, 190, 'On the road, ride on the right\nside, one behind the other.'),
      rule(455, 260, 'Stop and look both ways\nbefore you cross a road.'),
      rule(455, 330, 'Show with your arm\nwhere you want to turn.'),
      rule(455, 400, 'Wait for *pedestrians*.\nThey go first.'),
    ],
    boldWord: [
      wordEntry('helmet', 'A hard hat that keeps\nyour head safe.'),
      wordEntry('tyres', 'The rubber rings around\nthe wheels.'),
      wordEntry('brakes', 'They make a bike go\nslower, or stop it.'),
      wordEntry('bell', 'It rings, so that people\nhear you coming.'),
      wordEntry('pedestrians', 'People who walk.'),
    ],
  },
};
