/*
 * Names the pictures, sounds and films of the activity and builds the table of what is said about
 * its three long words. The activity takes a word's sounds from words and passes them to page.say,
 * just as it passes names such as letsSplit. Both ways go through soundSource, where the word
 * sounds are listed again. peanut has no between entry, and vowelsTogether asks for none.
 */
import { clip, picture, poster, say } from '#framework/media';
import { commonImages, commonSounds } from '../syllable-story-b/static-resource';

/** What is said of a word: its vowels, what stays together and why, its parts. */
const words = {
  lobster: {
    vowels: say('The vowels are o and e.'),
    between: say('There are three consonants between them: b, s and t.'),
    together: say('S and t like to stay together.'),
    why: say('You can hear them together in star, stop and stone.'),
    first: say('lob'),
    second: say('ster'),
    both: say('lob, ster.'),
    whole: say('Lobster!'),
  },
  kitchen: {
    vowels: say('The vowels are i and e.'),
    between: say('There are three consonants between them: t, c and h.'),
    together: say('C and h stay together.'),
    why: say('They make one sound, as in cheese and chair.'),
    first: say('kit'),
    second: say('chen'),
    both: say('kit, chen.'),
    whole: say('Kitchen!'),
  },
  peanut: {
    vowels: say('The vowels are e, a and u.'),
    together: say('Two of them stand side by side: e and a.'),
    why: say('They make one sound, as in tea and sea. So they stay together.'),
    first: say('pea'),
    second: say('nut'),
    both: say('pea, nut.'),
    whole: say('Peanut!'),
  },
};

/**
 * The shared pictures and sounds are spread first, so an entry below with the same name replaces
 * the shared one. At the end of soundSource the word sounds are flattened and each id becomes its
 * own key: if say returns X, the table gets X: X. That lets page.say look up sounds.first in the
 * same way as 'opening'. A sound added to words is therefore registered without another line here.
 */
export default {
  imgSource: {
    ...commonImages,
    bg1: poster({
      title: 'Friends stay together!',
      line: '',
      things: ['lobster', 'scissors'],
      place: 'blue',
      width: 800,
      height: 600,
    }),
    fullImg: picture('lobster', 220, 220),
    people: picture('cook', 200, 200),
    kitchen: picture('oven', 200, 200),
    lobster: picture('lobster', 200, 200),
    dog: picture('dog', 200, 200),
    robotHands: picture('robot', 200, 200),
    robotHead: picture('robot', 200, 200),
  },
  soundSource: {
    ...commonSounds,
    opening: say('Some letters are friends. They stay together!'),
    letsSplit: say("Now let's split the word."),
    firstStays: say('The first consonant stays in the first part.'),
    dragToBracket: say('The friends go into the second part. Drag the yellow bar in front of them.'),
    vowelsStay: say('The friends stay in the first part.'),
    dragToN: say('The n begins the second part. Drag the yellow bar in front of it.'),
    letsReadTheParts: say("Good! Now let's read the parts."),
    endReading: say(
      'Sam is a cook. He works by the sea. He opens the door. A lobster is here today! It walks into the kitchen and asks for food. Hello Peanut! Here is a sandwich.',
    ),
    ...Object.fromEntries(
      Object.values(words).flatMap((sounds) => Object.values(sounds).map((id) => [id, id])),
    ),
  },
  words,
  videos: {
    intro: clip('This is a story about a cook. Some of its words are long!'),
    first: clip('Stop! What is that word? We split it into parts!'),
    end: clip('Lobster, kitchen, peanut! You can read long words now!'),
  },
};
