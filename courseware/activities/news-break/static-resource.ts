/*
 * Holds the pictures, sounds and spoken phrases of the news activity that don't depend on a
 * lesson. Small helpers build the repeated shapes, so a phrase or a button with several looks
 * takes a single line.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
/**
 * The empty string comes first, so images[0] is the plain look and the states follow in the order
 * given: submitBtn, submitBtnDown, submitBtnLight. Code that picks a look by its index depends on
 * this order.
 */
const button = (name: string, width: number, height: number, ...states: string[]) => ({
  images: ['', ...states].map((state) => picture(name + state, width, height)),
});
/**
 * 'up' gives the picture upBtn; scrollArea shows it at half this size.
 */
const scrollArrow = (name: string) => ({ image: picture(`${name}Btn`, 64, 64) });

/**
 * The keys are used by name, odd spellings included: scrollArea reads arrowBgup and arrowBgdown,
 * so a key can only be renamed together with its readers. The pictures of radiocheck are listed by
 * hand because the names of the two marks don't begin like those of the boxes.
 */
export default {
  titleBg: {
    image: picture("Let's find the news! card", 620, 96),
    ...said("News Break! Let's find an article."),
  },
  searchBar: { image: picture('searchNewssite', 800, 500) },
  searchBnt: button('searchBtn', 110, 74, 'Down'),
  keyboard: { sound: effect('typing') },
  selectSearchBnt: said('Click the search button.'),
  newsHeader: { image: picture('headerNewssite', 800, 190) },
  address: 'www.kids-news.example',
  readTheArticle: said('Here is the news! Read the article.'),
  selectHereWhenFinish: said('When you have read it, click here.'),
  ArticleSound: said('You can read this article another day.'),
  arrowBgup: scrollArrow('up'),
  arrowBgdown: scrollArrow('down'),
  submitBnt: button('submitBtn', 110, 44, 'Down', 'Light'),
  /** Plain, selected, closed. */
  radio: button('roundChoice', 24, 24, 'Selected', 'Gray'),
  /** Empty and ticked; the marks for right and wrong. */
  radiocheck: {
    images: [
      picture('squareChoice', 24, 24),
      picture('squareChoiceSelected', 24, 24),
      picture('rightMark', 24, 24),
      picture('wrongMark', 24, 24),
    ],
  },
  right: { image: praise('Great reading!', 330, 280) },
  letsSee: said("Let's see what you know."),
  letsSeeLearn: said("Let's see what you have learned."),
  readAndAnswer: said('Read the article. Then answer the question.'),
  correct: { sound: effect('right') },
  incorrect: { sound: effect('wrong') },
  wrongTip: { sounds: [say("No, that's not right."), say("Let's read the article again.")] },
  tryAgain: said('Try again!'),
  chooseThisOne: said('Choose this one.'),
  greatJob: said('Great job!'),
  letsGo: said("Great reading! Click the arrow. Let's go!"),
  choosemanyOne: said('Choose two answers.'),
  choosemanyTwo: said('Choose only two answers.'),
  thatisRight: said("That's right!"),
  clickHere: said('Click the green tick to check your answer.'),
  selectHighAnswer: said('Choose the orange answer.'),
};
