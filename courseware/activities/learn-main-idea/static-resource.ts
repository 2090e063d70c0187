/*
 * Holds the pictures, films, spoken lines and answer cards of the main idea activity. Small
 * helpers make the entries, and an entry may carry a picture, a sound or both. Card pictures and
 * their sounds are made first under names of their own, because the lists of topics and ideas
 * refer to the same objects that are exported singly. The activity reads these lists by position,
 * so their order decides which answer is right.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The picture and the sound sit under different keys, so the two kinds of entry can be spread into
 * one object without overwriting each other.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
/**
 * The plain look of a card. The text is part of the picture's name, and it is by this name that
 * the tests find a card to tap.
 */
const card = (text: string, width: number, height: number) => image(`written ${text} card`, width, height);
/**
 * The look of a picked card. It should get the same size as the plain one, because the activity
 * swaps textures on a sprite that stays in its place.
 */
const litCard = (text: string, width: number, height: number) =>
  image(`written ${text} lit card`, width, height);
/**
 * The look of a wrong answer after it has been explained, again in the size of the plain card.
 */
const crossedCard = (text: string, width: number, height: number) =>
  image(`crossed ${text} card`, width, height);
/**
 * One text gives both the card and the spoken line, so a box of the map can be opened and read out
 * from a single entry.
 */
const detail = (text: string) => ({ ...card(text, 212, 130), ...sound(text) });

/**
 * In this group the names ending in 2 are plain cards and those ending in 3 are crossed ones. The
 * lit cards end in 1 or have no number; the lit topic cards also carry the words with which they
 * are introduced. The two right answers have no crossed card, since only wrong ones are ever
 * crossed out.
 */
const images = {
  thePhraseImSorry: { ...litCard("I'm sorry!", 170, 120), ...sound("the phrase I'm sorry?") },
  thePhraseImSorry2: card("I'm sorry!", 170, 120),
  peopleWhoSmile: { ...litCard('people who smile', 170, 120), ...sound('people who smile?') },
  peopleWhoSmile2: card('people who smile', 170, 120),
  peopleWhoSmile3: crossedCard('people who smile', 170, 120),
  power: { ...litCard('power', 170, 120), ...sound('or power?') },
  power2: card('power', 170, 120),
  power3: crossedCard('power', 170, 120),
  sayPeopleSmile1: litCard('People smile at you.', 230, 110),
  sayPeopleSmile2: card('People smile at you.', 230, 110),
  sayPeopleSmile3: crossedCard('People smile at you.', 230, 110),
  saySorryPower1: litCard("I'm sorry has great power.", 230, 110),
  saySorryPower2: card("I'm sorry has great power.", 230, 110),
};

/**
 * Some cards need two wordings: "or power?" fits the first round of introductions, while plain
 * "power" fits a later press. The lines that count a word must agree with the article of the
 * lesson: in the sample, "smile" occurs once and "power" twice, so a changed article needs changed
 * lines and marks here.
 */
const sounds = {
  powerOnly: sound('power'),
  smileOneTime: sound('The word smile stands in the article only once.'),
  powerTwoTime: sound('The word power stands in the article only two times.'),
  sayingPeopleSmile: sound('People smile at you.'),
  orSayingPowerful: sound("Or: I'm sorry has great power."),
  sayingPowerful: sound("I'm sorry has great power."),
};

/**
 * Topics and ideas place their cards by the centre x: ideas stand at 168 and 416, so cards 230
 * wide have a gap of 18. In a topic, marked is the word to look for, colour its paint and tells
 * the line said meanwhile. The right topic spells these out as undefined, which gives the three
 * topics the same keys. Moving an entry means changing the code that picks the right one by
 * position. The buttons and their lit versions have equal sizes, so a flash does not move them.
 */
export default {
  ...images,
  ...sounds,
  /** What the article may be about; the first one is right. */
  topics: [
    {
      x: 130,
      picked: images.thePhraseImSorry,
      rest: images.thePhraseImSorry2,
      out: undefined,
      introduced: images.thePhraseImSorry,
      sound: images.thePhraseImSorry,
      marked: undefined,
      colour: undefined,
      tells: undefined,
    },
    {
      x: 295,
      picked: images.peopleWhoSmile,
      rest: images.peopleWhoSmile2,
      out: images.peopleWhoSmile3,
      introduced: images.peopleWhoSmile,
      sound: images.peopleWhoSmile,
      marked: 'smile',
      colour: '#8800ff',
      tells: sounds.smileOneTime,
    },
    {
      x: 460,
      picked: images.power,
      rest: images.power2,
      out: images.power3,
      introduced: images.power,
      sound: sounds.powerOnly,
      marked: 'power',
      colour: '#ff0000',
      tells: sounds.powerTwoTime,
    },
  ],
  /** What it may say about that; the second one is right. */
  ideas: [
    {
      x: 168,
      picked: images.sayPeopleSmile1,
      rest: images.sayPeopleSmile2,
      out: images.sayPeopleSmile3,
      introduced: sounds.sayingPeopleSmile,
      sound: sounds.sayingPeopleSmile,
    },
    {
      x: 416,
      picked: images.saySorryPower1,
      rest: images.saySorryPower2,
      out: undefined,
      introduced: sounds.orSayingPowerful,
      sound: sounds.sayingPowerful,
    },
  ],

  firstVideo: { video: clip('What is a text about? That is its topic. What does it say about that?') },
  endVideo: { video: clip('Now you can find the main idea! Look for it in your next book!') },

  tbg: image('calmBg', 800, 600),
  black: image('black', 800, 600),
  bg: image('calmBg', 800, 600),
  mainIdea1: image('Find the main idea! btn', 530, 190),
  mainIdea2: image('Find the main idea! lit btn', 530, 190),
  textBg: image('whitePanel', 790, 590),
  people: image('comic girl-medium-light purple', 170, 233),
  mainTopic: image('What is the article about? btn', 470, 54),
  orange1: image('What is the article about? lit btn', 470, 54),
  partTwo: image('What does it say about that? btn', 470, 54),
  orange2: image('What does it say about that? lit btn', 470, 54),
  submit0: image('checkBtnGray', 130, 46),
  submit1: image('checkBtn', 130, 46),
  submit2: image('checkBtnLight', 130, 46),
  bigCircle: image('redFrame', 730, 124),
  smallCircle: image('redFrame', 730, 44),
  mapPic1: image("written I'm sorry has great power. card", 520, 100),
  mapPic2: image("written I'm sorry has great power. lit card", 520, 100),
  emptyBlank: image('grayPanel', 212, 130),
  yellowEmpty: image('What else? card', 212, 130),
  yellowEmpty2: image('What else? lit card', 212, 130),
  detail1: detail('You feel better.'),
  detail2: detail('Your friend smiles again.'),
  detail3: detail('You stay friends.'),
  praise: { image: praise('Great thinking!', 480, 320) },

  hereIsTheArticle: sound('Here is the article. Read along!'),
  clickHereToSeeHowToAnswerMainIdea: sound('Click here to find a main idea.'),
  soWhatIsTheTopic: sound('So what is this article about?'),
  isIt: sound('Is it'),
  whatIsTheArticlesTopic: sound('What is the article about?'),
  chooseTheBestAnswer: sound('Choose the best answer. Then click the green button.'),
  right: { sound: effect('right') },
  theOppositeOfTheTopicIsThePhrase: sound('Right! The article is about the phrase'),
  imSorry: sound("I'm sorry."),
  youKnowThisIsTheMainIdea: sound('You know that because the article says it'),
  overAndOver: sound('Look, there it is: over and over again.'),
  wrongSound: { sound: effect('wrong') },
  thatsNotMainIdeaRemember: sound('That is not what the article is about. Look how often the word is there.'),
  clickHereToSeeHowOften: sound('Click here to see how often the article says'),
  whatIsArticleSayingAboutTopic: sound("What does the article say about I'm sorry?"),
  nowLetsLookMainIdeaRemember: sound("Now let's look for the main idea."),
  sometimesMainIdea: sound('The main idea is what the article says about its topic.'),
  sometimesEndArticle: sound('Sometimes you find it at the beginning,'),
  whatDoesSheSay: sound("and sometimes at the end. What does it say about I'm sorry?"),
  theAuthorsMainIdea: sound("Right! The main idea is: I'm sorry has great power."),
  weKnowThisIs: sound('The last sentence of the article tells us.'),
  no: { sound: effect('wrong') },
  thatsTheDetail: sound('No, that is only a detail.'),
  butMainIdea: sound('The main idea is more important.'),
  clickHere: sound('Click here.'),
  youCanMap: sound('You can draw what an article says.'),
  thisIsCalledIdeaMap: sound('This is a map of ideas.'),
  theTopMainIdea: sound('At the top is the main idea.'),
  theImportantDetailsAreShownBelow: sound('The important details stand below.'),
  clickBoxSeeDetail: sound('Click the boxes to see the details.'),
  thisMapIsEasyWayTo: sound('Such a map helps you to remember an article.'),
  clickLetsGo: sound("Well done! Click the arrow. Let's go!"),
};
