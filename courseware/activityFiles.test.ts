/*
 * Checks that the activities registered in the entry are the same as those the pages ask for. The
 * expected names stand in one text, which is stripped of its headings, cut into words and sorted
 * before the comparison, so their order and grouping are free. A name that is on one side only
 * makes the test fail.
 */
import { expect, test } from 'vitest';
import { CoursewareEntry } from './CoursewareEntry';

/**
 * Names are parted by white space, and everything from // to the end of a line is a heading, so a
 * name behind it would not count. They are written without hyphens: the folder zuvi-r-adad stands
 * here as zuviradad.
 */
const ASKED_FOR = `
  // Courseware widgets and text
  act369tool fonttest switchpage testanimation testbitmap testeditrichtext videoplayer
  // Letter and sound activities
  aeiousong alphabetaction alphabetquiz buildamonster circusabcsong lettershapesandsounds makingmusic
  megareaders monsterblend multidecoder phonicscommercials recognizeletters recognizelettersounds
  sillyanimals soundchase soundcheck soundplay spaceabcsong westernabcsong yakkityyak
  // Vocabulary activities
  animatedeverydaywords coolcars everydaywordsinscenes exploreeverydaywords findtheword findtheword2
  matchitup mywordbookreview mywordbookwithanimation namethatword showwhatyouknow vocabisland
  wordalert wordcup wordsurvivor wordvideos wordwarehouse
  // Reading comprehension activities
  answeronyourown duringreadingquestions listenup lookandthink lookinthebook magictrick tunein
  understandwhatiread understandwhatireada understandwhatireadlb
  // Speaking and recording activities
  berecordingartist berecordingartistrecord chants comictalk comictalkrecorder createacomic
  dailyconversation dailyconversationrecord dailyconversations letstalk readandrecord readandrecord2
  recordstudio recordstudiorecorder rockandtalk rocknrecord saywhat singandchant whatshouldyousay
  yourturntotalk yourturntotalkrecorder
  // Arcade learning games
  blaster carnivalgames fireball freethealiens galacticgoal goforthegold underwateradventure
  // Homework templates
  hwtpl601 hwtpl605 hwtpl606 hwtpl607 hwtpl608 hwtpl609 hwtpl610 hwtpl611 hwtpl612 hwtpl613 hwtpl614
  hwtpl615 hwtpl616
  // Vowel, rhyme and syllable activities
  identifyingrhymingwords introductiontorhyme presentingvowels soundstretch syllablecount syllabledrop
  syllablesplit syllablestorya syllablestoryb syllablestoryc voweldrop vowelexpexporer
  // Spelling and word-building activities
  affixaction brilliantbugs compoundword contractionaction contractioncreation fixup notethis
  notethisrecord putittogether readytospell spellball spellballshowdown zuviradad wordchop wordmaze
  // Picture-book and passage reading activities
  act369 act370 act371 act372 bikesafety introtofablesandfolktales listenandreadbb listenandreadlb
  listenandreadra listenandreadrp listenandreadrp2 newsbreak readalongcomprehension readingace
  readonmyown readonmyownlb readonmyownthird
  // Main idea, evidence and argument activities
  evidenceneeded historyhero introductiontopointsandreasons learnmainidea lightitup pointsandreasons
  provethepoint solveit solveitcopy typesofevidence whatsthepoint2 whatstheproblem whatsyourevidence
  // Story and text-structure activities
  mapitout mykindofart putitthere sortitout storycircles storymap textexpert textexplorer texttypes
  whatisthestory
  // Figurative language, context and grammar activities
  contextclues contextcluescopy figurativefinds figurativelyspeaking figurativelyspeaking2
  figurativelyspeaking3 practicegrammarskills timeseekers timeseekersphase2 understandingcontext
`;

test('there is a folder for each activity that the pages ask for, and no other', () => {
  // The dot does not match a line break, so each heading goes and the names on the next line stay.
  // Without the trim, the white space at both ends of the text would give empty names in the
  // split.
  const askedFor = ASKED_FOR.replace(/\/\/.*/g, '')
    .trim()
    .split(/\s+/);
  // The set drops repeats, so this counts different names. A new activity needs this number, the
  // list and the entry changed together.
  expect(new Set(askedFor).size).toBe(172);
  // Sorted copies are compared, which leaves the keys of the entry in their own order.
  expect(CoursewareEntry.keys.toSorted()).toEqual(askedFor.toSorted());
});
