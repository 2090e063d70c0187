/*
 * Checks the kinds of rich text through the factory methods that the bare imports add to
 * `game.add`. Markup goes in, and the tests read back the runs in `allText`: their text, style,
 * data and place. Most comparisons use a short notation that tells from the runs' bottom edges
 * where a line ends. Widths are measured from drawn text instead of being written as numbers, so
 * the limits fit the font in use. The last test follows a press through to the handler of a blank.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tap, turn } from '#stage/testing';
import type { Courseware } from '../core/Courseware';
import { startQuietly } from '../testing';
import './EditRichText';
import './PhaserRichText';
import './PhaserRichTextAct';
import type { RichText, RichTextStyle, RunText } from './RichText';

type Kind = 'richtext' | 'richtextNew' | 'richtextAct';

let game: Courseware;
beforeEach(async () => void ({ game } = await startQuietly()));

/** The runs as they stand: "one| |two / three". */
const shown = ({ allText }: RichText) =>
  allText
    .map((run, i) => (i === 0 ? '' : bottomOf(run) === bottomOf(allText[i - 1]) ? '|' : ' / ') + run.text)
    .join('');
/**
 * Runs of one line share their bottom edge even if their heights differ, so this tells lines apart
 * where `y` alone would not.
 */
const bottomOf = ({ y, height }: RunText) => y + height;
const show = (kind: Kind, markup: string, style?: RichTextStyle) =>
  game.add[kind](0, 0, markup, style) as RichText;
/**
 * The general kind does not wrap by itself, so this is the width of the whole text on one line.
 */
const widthOf = (text: string, style?: RichTextStyle) => show('richtext', text, style).width;

// The first paragraph adds no line end, even after loose text, and a line end that closes the
// markup is dropped. Links and div elements vanish with all that they hold. Only the general kind
// unescapes percent codes. Word by word, the blank after the comma and the italic one after it
// come out as one run.
test.each<[Kind, string, string]>([
  ['richtext', '<p>A</p><p>B</p>', 'A / B'],
  ['richtext', 'A<p>B</p>', 'A|B'],
  ['richtext', 'A<br>B<br>', 'A / B'],
  ['richtext', 'A<div>x<b>y</b></div><a href="/">z</a>B', 'A|B'],
  ['richtext', '<p>A <B>b<i>c</p><p>D', 'A |b|c / D'],
  ['richtext', '%3Cb%3EHi%3C/b%3E 50% %u4F60', 'Hi| 50% 你'],
  ['richtextNew', '%3Cb%3E &lt;b&gt; &amp;', '%3Cb%3E <b> &'],
  ['richtextAct', 'one <u>two</u>', 'one| |two'],
  ['richtextAct', 'well<b>done</b>, <i> you</i>', 'well|done|,|  |you'],
])('%s shows %s as %s', (kind, markup, runs) => {
  expect(shown(show(kind, markup))).toBe(runs);
});

// In the general kind 21 pixels become 15.75 and then 15pt, and a font size of 5 counts as 5
// pixels, so 3pt. In the new kind bare text takes the base size of 30px, but a paragraph without a
// size takes 26px. Of the data attributes, "03" stays text because the number 3 is not written
// that way, and "[a]" stays text because it is not valid JSON.
test.each<[Kind, string, object]>([
  ['richtext', '<span style="font-size: 20px">A</span>', { fontSize: '15pt' }],
  ['richtext', '<span style="font-size: 21px">A</span>', { fontSize: '15pt' }],
  ['richtext', '<font size="5">A</font>', { fontSize: '3pt' }],
  ['richtext', '<p>A</p>', { fontSize: '30px', fontWeight: 'normal' }],
  ['richtextNew', 'A', { fontSize: '30px' }],
  ['richtextNew', '<p>A</p>', { fontSize: '26px' }],
  ['richtextNew', '<p style="font-size: 20px"><span>A</span></p>', { fontSize: '20px' }],
  ['richtextNew', '<span style="font-size: 72px">A</span>', { fontSize: '50px' }],
  ['richtextNew', '<strong>A</strong>', { fontWeight: 'bold' }],
  [
    'richtextNew',
    '<font color="red"><span style="color: rgb(255, 0, 0)">A</span></font>',
    { fill: '#ff0000' },
  ],
  ['richtextNew', '<span style="color: blue"><b>A</b></span>', { fill: 'blue' }],
  ['richtextNew', '<u>A</u>', { isUnderLine: true, fill: '#123456' }],
  ['richtextNew', '<u><span style="text-decoration: none">A</span></u>', { isUnderLine: false }],
  [
    'richtextAct',
    `<b data-index="3" data-word-id="03" data-filled="true" data-none="null" data-list='["a"]' data-bad="[a]">A</b>`,
    { data: { index: 3, wordId: '03', filled: true, none: null, list: ['a'], bad: '[a]' } },
  ],
  ['richtextAct', '<b data-index="3"><i>A</i></b>', { data: {} }],
])('%s gives %s its style', (kind, markup, look) => {
  expect(show(kind, markup, { fontSize: '30px', fill: '#123456' }).allText[0]).toMatchObject(look);
});

// The limit leaves room for "one two" but not for "three". A word that spans two styles moves to
// the next line as a whole, and a word wider than the limit gets a line to itself without being
// split.
test.each<[Kind, string, string]>([
  ['richtextNew', 'one two three', 'one two / three'],
  ['richtextNew', 'one <b>two th</b>ree four', 'one |two / th|ree / four'],
  ['richtextNew', 'one extraordinarily two', 'one / extraordinarily / two'],
  ['richtextNew', '中文的句子没有空格所以不会断开', '中文的句子没有空格所以不会断开'],
  ['richtextAct', 'one two three', 'one| |two / three'],
])('%s breaks lines between words: %s', (kind, markup, lines) => {
  expect(shown(show(kind, markup, { maxwidth: widthOf('one two t') }))).toBe(lines);
});

// The general kind starts with a width of 0 whatever its style says, so it wraps only after the
// setter is used.
test('only the general kind waits for its width until it is set', () => {
  const style = { maxwidth: widthOf('one two t'), align: 'right' } as const;
  const general = game.add.richtext(0, 0, 'one two three', style);
  expect(shown(general)).toBe('one two three');
  general.maxwidth = style.maxwidth;
  expect(shown(general)).toBe('one two / three');
  const right = show('richtextNew', 'one two three', style);
  // The block is as wide as its widest line, "one two"; "three" is moved right by all the room
  // left over.
  expect(right.allText[1].x).toBe(right.width - right.allText[1].width);
  // The cast lets an alignment through that the type forbids; an unknown one is placed like left.
  const unknown = show('richtextNew', 'one two three', { ...style, align: 'justify' as 'left' });
  expect(unknown.allText[1].x).toBe(0);
});

// Dots are added only if something follows the first line. A word that is too long stands below an
// empty line, which is skipped in the search for that first line.
test.each([
  ['one two three', 'one two...'],
  ['one two', 'one two'],
  ['extraordinarily', 'extraordinarily'],
  ['extraordinarily long', 'extraordinarily...'],
])('%s is cut off after its first line', (markup, line) => {
  expect(shown(show('richtextNew', markup, { maxwidth: widthOf('one two t'), ellipses: true }))).toBe(line);
});

test('one empty line adds only the line spacing, each further one a whole line', () => {
  const heightOf = (markup: string) => show('richtextNew', markup, { lineSpacing: 10 }).height;
  const one = heightOf('A');
  const two = heightOf('A<br>B');
  expect(two).toBe(2 * one);
  expect(heightOf('A<br><br>B')).toBe(two + 10);
  expect(heightOf('A<br><br><br>B')).toBe(two + 10 + one);
});

// Margins go around each run: two runs with 5 on both sides make the block 20 wider and leave 10
// between them. The anchor then moves everything left by half the new width, that is width / 2 +
// 10.
test('anchor and margins move the runs, and the size follows', () => {
  const text = game.add.richtext(100, 50, 'A<b>B</b>');
  const { width, height } = text;
  text.marginLeft = text.marginRight = 5;
  text.anchor.set(0.5);
  // Read only now, because each new layout destroys the old runs and makes others.
  const [a, b] = text.allText;
  expect([a.x, b.x - a.x - a.width]).toEqual([5 - width / 2 - 10, 10]);
  expect(text.getBounds()).toEqual({ x: 90 - width / 2, y: 50 - height / 2, width: width + 20, height });
});

test('in a higher line a text stands in the middle', () => {
  const text = game.add.richtext(0, 0, 'A<br>B');
  text.lineHeight = 60;
  expect(text.height).toBe(120);
  // Letters of 26 pixels in a line of 60 leave 34, half of it above: 17, and 60 more in the second
  // line.
  expect(text.allText.map(({ y }) => y)).toEqual([17, 77]);
});

test('a large run and small ones stand on one line', () => {
  const { allText, height } = show('richtextNew', '<span style="font-size: 50px">A</span>b c');
  expect(allText[0].height).toBeGreaterThan(allText[1].height);
  expect(bottomOf(allText[0])).toBe(bottomOf(allText[1]));
  // The tallest run sets the height of the line, and this kind adds 3 to it.
  expect(height).toBe(allText[0].height + 3);
});

test('nothing in a text runs or loads', async () => {
  const alarm = vi.fn<() => void>();
  // Inline handlers look up their names on the window, so the spy has to stand there to be found.
  Object.assign(window, { alarm });
  show('richtext', '<img src="/none" onerror="alarm()"><script>alarm()</script><svg onload="alarm()">A');
  await turn();
  // A failed image would report its error only later, so a check made at once would prove little.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(alarm).not.toHaveBeenCalled();
});

test('replaceText begins with the given markup each time', () => {
  const text = game.add.richtext(0, 0, '<b>I see __.</b>');
  text.replaceText('__', 'a dog');
  // The first call has already replaced the blank on show, but this one finds it again in the kept
  // markup. "$&" stays as written, while the italic element is parsed and gives a run of its own.
  text.replaceText('__', '$& <i>cats</i>');
  expect(shown(text)).toBe('I see $& |cats|.');
});

test('a new style keeps what it leaves out of the font', () => {
  const text = game.add.richtext(0, 0, 'A', { font: 'Arial', fontSize: 20, fill: 'red' });
  text.setStyle({ fontWeight: 'bold' });
  // The font was put in quotes when the text was made and is not quoted a second time. The fill is
  // kept by the general kind, not by the base class.
  expect(text).toMatchObject({ font: "'Arial'", fontSize: 20, fontWeight: 'bold', fill: 'red' });
  expect(text.allText[0]).toMatchObject({ fontSize: 20, fontWeight: 'bold', fill: 'red' });
});

test('a greyed text keeps its size', () => {
  const text = show('richtextNew', 'one two');
  const { width } = text;
  text.miravoFilters = [game.FiltersObject.grayFilter];
  expect(text.width).toBe(width);
  text.miravoFilters = undefined;
  expect(text.width).toBe(width);
});

// The setters still store their values, but `redraw` returns at once when the game is gone, so no
// runs are made.
test.each<Kind>(['richtext', 'richtextNew', 'richtextAct'])(
  '%s does nothing once it is destroyed',
  (kind) => {
    const text = show(kind, 'one two');
    text.destroy();
    text.maxwidth = 20;
    text.anchor.set(0.5);
    text.setHtml('three');
    expect(game.world.children).toEqual([]);
  },
);

test('the blanks of a text can be pressed, also after it has changed', () => {
  const pressed = vi.fn<(boxes: unknown) => void>();
  // An index of -1 marks no blank, while 0 does. The bold "x" is no blank either, since data
  // belongs only to text directly inside its element.
  const markup = (word: string) =>
    `I <u><span data-index="0">${word}</span></u> and <span data-index="1" data-filled="true">see</span>
     <span data-index="-1">it</span>, <span data-index="2">not<b>x</b></span>`;
  const text = game.add.editrichtext(50, 50, markup('___'), {}, { onInputDown: () => pressed('too early') });
  const words = (boxes: RunText[]) => boxes.map((box) => box.text);
  expect(words(text.activeBoxArr)).toEqual(['___', 'see', 'not']);
  expect(words(text.emptyBoxArr)).toEqual(['___', 'not']);

  // Listeners look up the handler by its name when the event comes, so the one given at the start
  // is no longer called.
  text.eventsObj.onInputDown = pressed;
  // New markup means new runs, so the blanks are bound again and have to be read again below.
  text.resetHtml(markup('hear'));
  const [box] = text.activeBoxArr;
  // A run's own position counts from the text at (50, 50), so the bounds are used for the tap.
  const { x, y } = box.getBounds();
  tap(game, x + 5, y + 5);
  // One call with one argument: a list that holds just the pressed box.
  expect(pressed.mock.calls).toEqual([[[box]]]);
});
