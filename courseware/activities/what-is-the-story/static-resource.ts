/*
 * Names the pictures and sounds that the story activity uses whatever the lesson is. Single
 * pictures are wrapped as { image } and single spoken lines as { sound }, while lists are read by
 * index. The four boxes and the four questions share one order: who, where, what happens, the end.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Both states list the boxes in the same order, so entry i of a plain set and of its Lit set show
 * the same box, for example whoMapbox and whoMapboxLit.
 */
const boxes = (width: number, height: number, state = '') => ({
  images: ['who', 'where', 'whatHappens', 'theEnd'].map((name) =>
    picture(`${name}Mapbox${state}`, width, height),
  ),
});
/**
 * Shared by the sound and the film of videoSound, so that both have the same words.
 */
const opening = "Four boxes tell you a story. Let's fill them!";

/**
 * Some looks are pairs that a flasher swaps, footerImg with footerImg1 and openBtn1 with closeBtn;
 * the two have one size, so the button does not jump. Mind the keys: openBtn1 is the plain close
 * button and closeBtn its lit look.
 */
export default {
  imgSource: {
    bookCover: image('orangePanel', 800, 600),
    bookContent: image('pagesFrame', 800, 600),
    card: image('whitePanel', 680, 420),
    openBtn1: image('closeBtn', 64, 64),
    openBtn: image('closeBtnDown', 64, 64),
    closeBtn: image('closeBtnLight', 64, 64),
    baby1: image('open book', 90, 90),
    footerImg: image('nextBtn', 80, 80),
    footerImg1: image('nextBtnLight', 80, 80),
    logo: image('open book', 210, 210),
    tbg1: image('calmBg', 800, 600),
    tbg2: image('bluePanel', 800, 600),
    completeTbg: image('compareMapbox', 800, 600),
    btnSprite: image('whitePanel', 210, 76),
    flowbg: image('flowMapbox', 800, 600),
    completeFlowChart: boxes(162, 130),
    completeFlowChartFlasher: boxes(162, 130, 'Lit'),
    flowChart: boxes(270, 126),
    flowChartFlasher: boxes(270, 126, 'Lit'),
    dropBox: boxes(660, 340),
    praise: { image: praise('Great story!', 196, 120) },
  },
  soundSource: {
    videoSound: { sound: say(opening), video: clip(opening) },
    gamebegin: said('Look at the boxes. Each one has a question.'),
    wheregoingto: said('You will find the answers in a book.'),
    youdidagreatjob: said('You know the first story. Now make a chart for another one.'),
    before: said('Before we read, look at these words.'),
    clickaword: said('Click an orange word to hear it.'),
    asyouread: said('Great! Now open the book and read.'),
    clickheremoveon: said('Click the green arrow to move on.'),
    clicktheai: said('Click the red X to close the card.'),
    nowclick: said("Now let's fill the boxes."),
    clickhere: said('Click the box that flashes.'),
    dragcreate: said('Drag the right answer into the big box.'),
    falseSound: { sound: effect('wrong') },
    tureSound: { sound: effect('right') },
    sorry: said('Sorry, that is not right.'),
    trythisone: said('Try the orange one.'),
    overfantastic: said('Fantastic! You can tell the whole story now.'),
    clickletsgo: said("Click the arrow. Let's go!"),
    sounds: ['Who is in the story?', 'Where does it happen?', 'What happens?', 'How does it end?'].map(
      (text) => say(text),
    ),
    correctSound: ["That's right!", 'Well done!', 'You got it!', 'Great!'].map((text) => say(text)),
  },
};
