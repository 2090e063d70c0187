/*
 * Gathers the pictures, sounds and film that TuneIn and PassagePlayer draw on in one table, built
 * on import. Entries with x and y tell where a picture is first put; those without are placed by
 * the code that uses them, or only replace the picture of a sprite that already stands. Spoken
 * lines and effects are plain { sound } objects, which are handed over as they are.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The sizes count in the layout: PassagePlayer changes one sprite between playButton,
 * playButtonGray and pauseButton, so these three share 66 by 66.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
const whoosh = { sound: effect('whoosh') };

/**
 * The bar is 269 wide and the slider 24, which leaves the 245 that the knob can travel in
 * passage-player.ts. A change of either size has to be made there too.
 */
export default {
  startVideo: {
    video: clip('Tune in! Every text has a topic, and it has a main idea. Let us listen for the main idea.'),
  },
  background: { ...shown('calmBg', 800, 600), x: 0, y: 0 },
  answerTab: { ...shown('whitePanel', 800, 383), x: 0, y: 217 },
  mainIdeaBackground: { ...shown('bluePanel', 800, 226), x: 0, y: -12 },
  mainIdeaBackgroundHover: shown('yellowLitPanel', 800, 226),
  checkButtonGray: { ...shown('checkBtnGray', 130, 66), x: 400, y: 600 },
  checkButton: shown('greenCheckBtn', 130, 66),
  audioPlayerBackground: { ...shown('blueBoard', 400, 112), x: 400, y: 0 },
  playButton: shown('playBtn', 66, 66),
  playButtonGray: shown('playBtnGray', 66, 66),
  pauseButton: shown('pauseBtn', 66, 66),
  slider: shown('orangeBtn', 24, 40),
  sliderGray: shown('silverBtn', 24, 40),
  audioSliderBar: shown('blueLine', 269, 8),
  bulletBackground: shown('yellowPanel', 516, 56),
  praise: { image: praise('Good listening!', 417, 240) },
  weLearning: said('Today we learn to listen.'),
  lestonToThe: said('Listen to the four tips.'),
  slide1sfx: whoosh,
  slide2sfx: whoosh,
  slide3sfx: whoosh,
  slide4sfx: whoosh,
  listenCarefully: said('Listen carefully.'),
  findTheMainIdea: said('Find the main idea.'),
  listenForImportantWords: said('Listen for important words.'),
  listenAgainIfYouNeedTo: said('Listen again if you need to.'),
  ifyornuListen: said('If you listen like this, you will understand a lot!'),
  uIsfx: whoosh,
  listenToThePro: said('Now listen to the text. What is the topic? What is being said most about the topic?'),
  nowEnterTheQuestion: said('Now answer the question.'),
  rementBerThe: said('Remember: think of the topic, and of what is said most about it.'),
  clickImportWords: said('Click the important words in the question up here. They change their colour!'),
  correctSfx: { sound: effect('right') },
  incorrectSfx: { sound: effect('wrong') },
  thisIsCurrect: said('This is the right answer. Click the check button.'),
  letsGo: said("You found the main idea! Click the arrow. Let's go!"),
};
