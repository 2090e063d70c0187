/*
 * Builds the fixed table of the sound chase: films, images, spoken lines, effects and the looks of
 * its animated parts. The activity loads the entries of `imageObj` and `soundObj` and then uses
 * their keys as names, such as 'light1' or 'clickHere', so a renamed key has to be renamed there
 * as well. The two arrays are pools from which one entry is drawn, so another entry needs no
 * change in the activity.
 */
import { clip, cutout, effect, looks, picture, say } from '#framework/media';

/**
 * Some sizes belong together. The three lights are all 100 by 100, so a circle keeps its place
 * when its texture changes. `barLight`, `bar1` and `bar2` are all 190 by 48, because they replace
 * one another at the same spot. `bar1` begins with the gray look, to which the activity returns
 * after a right answer; seven pairs follow, which makes 15 looks against 14 in `bar2`.
 */
export default {
  videos: {
    introduction: clip(
      'A runner is on the loose! Listen for the sounds and catch him.',
      '8f40b7f5fd9c025a3c20044caacc629e',
    ),
    chase: clip('runningPerson', '726e4e427794112c84fae1910ccc7ac2'),
    end: clip('You caught the runner! Hooray!', '8df2e44df39da2ca57e9de076387ac93'),
  },
  imageObj: {
    mask: picture('cinemaFrame', 800, 600),
    dot: picture('lightBulb', 66, 66),
    light1: picture('grayPoint', 100, 100),
    light2: picture('yellowPoint', 100, 100),
    light3: picture('orangePoint', 100, 100),
    barLight: picture('yellowCheckBtn', 190, 48),
    waveBg: picture('whitePanel', 200, 74),
    border: picture('yellowFrame', 334, 286),
  },
  endImageArr: [picture('trophyBg', 800, 600)],
  soundObj: {
    todayRunnerIsNotOnIslandLetFind: say("The runner isn't on the island today. Let's find him!"),
    sayEachSoundYouHere: say('Say each sound that you hear.'),
    toSeeIfAnswerCorrectClickHere: say('To see if your answer is correct, click the bright button.'),
    nowItsYourTurn: say("Now it's your turn."),
    rememberOneCircleEachWord: say('Remember: click one circle for each sound in the word.'),
    answerQuickly: say('Be quick, so that he does not get away!'),
    button: effect('click'),
    diiszlak: effect('right'),
    theseAreSoundsInTheWord: say('These are the sounds in the word.'),
    huwhuwhuw: effect('wrong'),
    thatsNotCorrectAnswer: say("That's not the correct answer."),
    tryAgain: say('Try again!'),
    sayTheWordAndSoundWithMe: say('Say the word and its sounds with me.'),
    clickHere: say('Click the circle that flashes.'),
    runnerGetAwayCatchUp: say("The runner got away! Let's catch up with him."),
    goodJobYouCatchRunnerHelpYouRead: say('Good job! You caught the runner. Hearing sounds helps you read.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  goodSoundArr: [say('Great!'), say('Well done!'), say('You got it!'), say('Super!')],
  sil: {
    bar1: looks(
      ['checkBtnGray', ...Array<string[]>(7).fill(['greenCheckBtn', 'greenCheckBtnLight']).flat()],
      190,
      48,
    ),
    bar2: looks(Array<string[]>(7).fill(['wrongBtn', 'wrongBtnLight']).flat(), 190, 48),
    wave: cutout('music', 170, 66),
    waveUp: cutout('song', 170, 66),
  },
};
