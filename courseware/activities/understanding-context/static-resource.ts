/*
 * Holds the pictures and spoken lines for the lesson about context, apart from the sentences and
 * words, which come with the lesson data. Both the activity and its word sheet read from this
 * table, so a key may be in use in either of them.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
/**
 * The size goes into the picture itself, so sprites that are made without a size of their own show
 * it as given here.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * A poster without title, line or things leaves just the background of the place.
 */
const ground = (place: string) => ({
  image: poster({ title: '', line: '', things: [], place, width: 800, height: 600 }),
});

/**
 * Looks that replace one another share a size, because the sprite stays where it is when its
 * texture changes: 110 by 110 for the arrow, 300 by 54 for the word panels. Some lines are only
 * parts of a sentence and depend on the order in which they are played. `this`, the sound of a
 * word and `istoobig` make "Yes, the word", "dog", "fits here."; `thisword` follows the words it
 * speaks of.
 */
export default {
  imgSource: {
    bg_img: image('toyroom', 3200, 2400),
    context_bg: ground('orange'),
    next_cue_1: image('nextBtn', 110, 110),
    next_cue_2: image('nextBtnLit', 110, 110),
    next_cue_3: image('grayNextBtn', 110, 110),
    test_bg: ground('teal'),
    questionarea: image('white', 764, 316),
    text_select: image('blue panel', 300, 54),
    test_light: image('blue panel lit', 300, 54),
    false_bnt: image('gray panel', 300, 54),
    praise: { image: praise('Context finder!', 440, 152) },
  },
  soundSource: {
    lookthispic: said('Look at this picture.'),
    whatdoyouthink: said('What do you think it is?'),
    shkseye: said("It's an eye!"),
    shorkexmaple: said('But whose eye is it?'),
    forexmaple: said("Let's look at more of the picture."),
    sonewwhat: said("It's a shark! But you needn't be afraid."),
    thisnewinformation: said('Now you see the whole room. The shark is only a toy.'),
    clickmoveon: said('Click the arrow to move on.'),
    letlearntheword: said("Let's learn a new word:"),
    context: said('Context.'),
    itsinformation: said('It is all that stands around a thing or a word, and helps you to understand it.'),
    letsreview: said("Let's review this word:"),
    readytoread: said('Are you ready to use it?'),
    inthispic: said('In this picture there is hardly any context.'),
    laypic: said('Now there is a little more context. You see a shark.'),
    inthispicmore: said('Now there is much more context.'),
    thiscontext: said('The context tells you that the shark is a toy.'),
    clickBtn: said('Click the green arrow to see more.'),
    nowwillhgointo: said('Now we do the same with words. Which word belongs into the sentence?'),
    moveway: said('Drag a word to the line in the sentence.'),
    letscreafully: said('Read carefully. Now there is more context.'),
    doyouwantcahnge: said('Which word fits now?'),
    cereact: { sound: effect('right') },
    no: { sound: effect('wrong') },
    this: said('Yes, the word'),
    istoobig: said('fits here.'),
    itonce: said('But the other words fit as well.'),
    weneedmore: said('We need more context.'),
    itfitme: said('Now we know more.'),
    thisword: said('can stand here.'),
    ifformyfinger: said('Only one word is left.'),
    togetright: said('Click the words in the sentence that tell it.'),
    thisiscontextclu: said("That doesn't fit. Here is the context clue."),
    letanimalcontext: said('That fits!'),
    clickthebtn: said('Click the green arrow to get more context.'),
    vovered: said('Which words told you? Click them in the sentence.'),
    letstryotherone: said("Let's try another one."),
    clickitsgo: said("You know how to use the context! Click the arrow. Let's go!"),
  },
};
