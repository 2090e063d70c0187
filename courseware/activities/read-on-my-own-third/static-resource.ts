/*
 * Holds the prompts and pictures that do not depend on a lesson, in two groups: spoken sentences,
 * and the backgrounds, buttons and ornaments of the book. Both are looked up by key, so a key has
 * to keep its spelling, however odd.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * Tests tap the buttons by picture name, such as greenNextBtn. The width 86 of texture is repeated
 * where the ornament is centred under a chapter title, so the two have to change together.
 */
export default {
  pagesound: {
    itstimetoread: said("It's time to read!"),
    thinkaboutthisquestion: said('Think about this question.'),
    clickheretoturnthepage: said('Click the arrow to turn the page.'),
    nowreadalongaslisten: said('Now read along as you listen.'),
    clicktheboldword: said('Click a bold word, and a card tells you what it means.'),
    clickherewhenyouread: said('Click the green arrow when you have read the pages.'),
    youcanclickhegoback: said('You can click here to go back.'),
    clickheretoclosethecross: said('Click the X to close the card.'),
    goodjobyoufinishread: said('Good job! You have finished reading.'),
    clickthatsgo: said("Click the arrow at the bottom. Let's go!"),
  },
  pageImage: {
    mainBg: image('thinkingFacePagesFrame', 800, 600),
    nextPageBg: image('pagesFrame', 800, 600),
    nextPageBtn: image('greenNextBtn', 70, 70),
    nextPageBtnCur: image('greenNextBtnLit', 70, 70),
    prevPageBtn: image('blueBackBtn', 70, 70),
    prevPageBtnCur: image('blueBackBtnLit', 70, 70),
    texture: image('books', 86, 46),
    layerBg: image('white panel', 520, 420),
    blueCross: image('blueCloseBtn', 56, 56),
    redCross: image('redCloseBtnLit', 56, 56),
    people: image('person-biking', 110, 110),
    praise: { image: praise('The end!', 220, 76) },
    style: { fill: 'black', font: 'normal Century Gothic', fontSize: 18, lineHeight: 22 },
  },
};
