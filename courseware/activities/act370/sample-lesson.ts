/*
 * Builds the lesson as plain data: an instruction to be spoken first, then four seasons and a
 * closing page. `season` makes a page from one name and one line, so that the written and the
 * spoken text agree.
 */
import { poster, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

/**
 * The markup goes into the written text alone; the voice gets "Spring. The flowers grow." without
 * tags.
 */
const season = (name: string, line: string, place: string, things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width: 460, height: 344 }),
  text: escapeText(`<b>${name}</b><br>${line}`),
  sound: say(`${name}. ${line}`),
});

export default {
  firstAudio: {
    sound: say('There are four seasons in a year. Swipe to the left to see the next season.'),
  },
  showType: '0',
  pages: [
    season('Spring', 'The flowers grow.', 'garden', ['tulip', 'honeybee', 'blossom']),
    season('Summer', 'The sunflowers turn to the sun.', 'meadow', ['sunflower', 'lady-beetle', 'butterfly']),
    season('Autumn', 'The leaves fall from the trees.', 'sunset', ['fallen-leaf', 'hedgehog', 'maple-leaf']),
    season('Winter', 'It snows. We build a snowman.', 'snow', ['snowman', 'evergreen-tree', 'snowflake']),
    season('Hooray!', 'Now you know all the seasons.', 'violet', ['party-popper', 'balloon', 'trophy']),
  ],
};
