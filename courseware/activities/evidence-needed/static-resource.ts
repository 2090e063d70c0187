/*
 * Builds the table of films, pictures and spoken lines that the evidence lesson plays and shows.
 * Small helpers wrap each item in an object with an `image` or `sound` field, the shape the lesson
 * reads, while films sit under `video`. The lesson picks entries by key, and a few lists by
 * number, so both the keys and the order inside those lists are fixed by its code.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The text is the line to be spoken. Keep it in step with the moment the lesson plays it, since
 * some lines name a colour or a button on the screen.
 */
const said = (text: string) => ({ sound: say(text) });
/**
 * The default size fits the wide cards and stamps; round buttons pass their own. The lesson scales
 * on top of this: 220 wide at 0.7 gives 154.
 */
const button = (name: string, width = 220, height = 110) => ({ image: picture(name, width, height) });
/**
 * Both looks share one size, because the lesson swaps one texture for the other on the same sprite
 * and the card should not jump.
 */
const kind = (name: string) => ({
  common: button(`${name} card`, 330, 130),
  light: button(`lit ${name} card`, 330, 130),
});

/**
 * Keys ending in `_hi` are the lit partners of the plain ones and are blinked against them.
 * `hint_sounds` follows the same numbers as `threeEvidence`: 0 fact, 1 quote, 2 statistic. The
 * numbers in the `instruct` keys are not a playing order; 41, for example, is spoken right after
 * 29.
 */
export default {
  titleVid: { video: clip('Evidence needed!') },
  introVid: {
    video: clip(
      'You are the editor. A good article makes a point. And it has evidence: facts, quotes and statistics.',
    ),
  },
  outroVid: { video: clip("The article is ready. Let's put it on the website!") },
  websiteBg: { image: picture('pageNewssite', 800, 600) },
  checkBtn: button('checkBtn', 100, 100),
  evidenceBtn: button('writtenEvidenceGreenCard'),
  evidenceBtn_hi: button('writtenEvidenceGreenCardLit'),
  noEvidenceBtn: button('writtenNoEvidenceRedCard'),
  noEvidenceBtn_hi: button('writtenNoEvidenceRedCardLit'),
  buttonsBG: { image: picture('bluePanel', 680, 116) },
  /** In the order of their numbers. */
  threeEvidence: [kind('fact'), kind('quote'), kind('statistic')],
  hintBtn: button('hintBtn', 72, 72),
  hintBtn_hi: button('hintBtnLight', 72, 72),
  approvedBtn: button('approvedInkstamp'),
  approvedBtn_hi: button('approvedInkstampLit'),
  evNeededBtn: button('evidenceNeededInkstamp'),
  evNeededBtn_hi: button('evidenceNeededInkstampLit'),
  stamp: button('handleInkstamp', 240, 280),
  approvedStamp: button('approvedInkstamp', 420, 200),
  evNeededStamp: button('evidenceNeededInkstamp', 420, 200),
  praise: { image: praise('Great editor!', 300, 150) },
  hint_sounds: [
    said('A fact is true. You can look it up in a book.'),
    said('A quote is what somebody said. Look for the quotation marks.'),
    said('A statistic tells how many. Look for numbers.'),
  ],
  hint_none: said('Does a fact, a quote or a statistic help the point? If not, there is no evidence.'),
  ans_fact: said('It is a fact. You can look it up in a book.'),
  ans_quote: said('It is a quote. Somebody said it.'),
  ans_stat: said('It is a statistic. It tells how many.'),
  instruct1: said('Evidence needed!'),
  instruct4: said('Read the article. Then click the green tick.'),
  instruct5: said(
    'Look at the yellow part. Click the sentence that tells the point. Then click the green tick.',
  ),
  instruct7: said("That's right!"),
  instruct8: said('Look at the blue sentence. It tells the point.'),
  instruct15: said('There is evidence in the yellow sentences. Click it.'),
  instruct16: said('No, that is not evidence. Try again!'),
  instruct18: said('Now decide about the article.'),
  instruct19: said('Is there evidence? Then it is approved.'),
  instruct21: said('Is there no evidence? Then click Evidence needed.'),
  instruct22: said('Here comes your stamp!'),
  instruct23: said('No. We have found no evidence in this article.'),
  instruct25: said('No. We have found evidence in this article.'),
  instruct27: said('Look! Everybody can read it now.'),
  instruct28: said(
    'Now look at the black part. Are there facts, quotes or statistics? If there are, click Evidence. If there are not, click No evidence.',
  ),
  instruct29: said('Now find the evidence.'),
  instruct41: said('Click a sentence. Then click the green tick.'),
  instruct30: said("Not quite. Let's look at it together."),
  instruct31: said('What is it? Is it a fact?'),
  instruct32: said('Is it a quote?'),
  instruct33: said('Or is it a statistic?'),
  instruct34: said('Yes! That is your first evidence. Is there more?'),
  instruct35: said('Yes! You know your evidence.'),
  instruct36: said('No. Try again!'),
  instruct38: said(
    'Is there evidence in the yellow sentences? Click it, then the green tick. Or click No evidence.',
  ),
  instruct40: said("Let's look for more."),
  letsgo: said("Great work! Click the arrow. Let's go!"),
  stampSfx: { sound: effect('bang') },
};
