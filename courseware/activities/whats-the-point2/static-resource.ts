/*
 * Names the pictures, sounds, films and gliding animals that the activity shows and plays. Small
 * helpers wrap a resource in an object with an image or sound field, the shape in which the
 * activity reads it. Single entries are looked up by key, while the lists are read by the number
 * of the turn, so their order has to match the order of the questions.
 */
import { clip, effect, gliding, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Takes a single parameter, so it can be handed straight to map, whose index is then ignored.
 */
const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * Plain and lit boxes share this size because one look replaces the other on the same sprite. The
 * activity puts the boxes at x 50, 285 and 540, so with a width of 230 they end at 280, 515 and
 * 770 and don't overlap.
 */
const DETAIL = [230, 122] as const;
/**
 * The pollution and decorations texts each begin two picture names below, one for the plain box
 * and one for the lit box.
 */
const details = {
  medicine: 'detail: They are sold as medicine.',
  pollution: 'detail: Dirty water makes them ill.',
  decorations: 'detail: They are sold as decorations.',
};
/**
 * The activity sets its answer rows 40 apart, so a height of 38 leaves a gap of two pixels.
 */
const ROW = [500, 38] as const;

/** A sea animal swims along below the question. */
const swim = (name: string) =>
  gliding(name, 110, 110, [
    [-120, 470],
    [340, 440],
    [820, 470],
  ]);

/**
 * Turn i reads entry i of mostlyabout, mostlyabout_hi and loopBox, but entry i + 1 of andQuestion
 * and myWords. Four turns therefore need four entries in the first three lists and five in the
 * other two. The first entry of andQuestion is the prompt that opens the first turn.
 */
export default {
  main_background: image('calmBg', 800, 600),
  sorry_textbox: image('whitePanel', 760, 560),
  seahorsemap_mainempty: image('mainIdeaMapbox', 400, 124),
  seahorsemap_main_hi: image('mainIdeaMapboxLit', 400, 124),
  seahorsemap_maintext: image('Seahorses are in danger. lettering', 180, 76),
  seahorsemap_detail1empty: image('detailMapbox', ...DETAIL),
  seahorsemap_detail1_hi: image('detailMapboxLit', ...DETAIL),
  seahorsemap_detail1text: image('They are sold as medicine. lettering', 150, 76),
  seahorsemap_detail2full: image(`${details.pollution} mapbox`, ...DETAIL),
  seahorsemap_detail2full_hi: image(`${details.pollution} lit mapbox`, ...DETAIL),
  seahorsemap_detail3full: image(`${details.decorations} mapbox`, ...DETAIL),
  seahorsemap_detail3full_hi: image(`${details.decorations} lit mapbox`, ...DETAIL),
  seahorse_icon: image('seahorse', 130, 170),
  answerBoxLong: image('whitePanel', ...ROW),
  answerBoxLongHi: image('yellowPanel', ...ROW),
  mostlyabout_textbox: image('whitePanel', 700, 400),
  blankWhiteButton: image('whitePanel', 320, 90),
  praise: { image: praise('You got the point!', 600, 360) },
  /** The words that drop into the questions. */
  mostlyabout: ['mostly about', 'main idea', 'big point', 'best title'].map((words) =>
    image(`${words} lettering`, 260, 56),
  ),
  mostlyabout_hi: ['', '', '', ''].map(() => image('litYellowPanel', 320, 90)),
  loopBox: ['fish', 'turtle', 'dolphin', 'whale'].map(swim).map((json) => ({ json })),
  andQuestion: [
    'Click the white button. Its words fall into a question.',
    'These words ask for the main idea.',
    'They ask for the main idea, too.',
    'So do these words.',
    'A good title tells the main idea, too.',
  ].map(said),
  myWords: [
    'Look at these words.',
    'Here are other words that ask for it.',
    'And here are more.',
    'One more!',
    'Now you know the words that ask for the main idea.',
  ].map(said),
  WhatShowYou: said('Let me show you a map of a text about seahorses.'),
  idea: said('The main idea stands at the top.'),
  theDetail: said('The details stand below it.'),
  medicine: said('Seahorses are sold as medicine.'),
  pollution: said('Dirty water makes them ill.'),
  decorations: said('And they are sold as decorations.'),
  theMap: said('The details tell you more about the main idea.'),
  theQuestionSomething: said('A question can ask for something that is not in the map.'),
  emptyBox: said('What goes into the empty box?'),
  fillingMIBox: said('The main idea goes here.'),
  sometingTheQuestion: said('Now it is your turn.'),
  detailBox: said('Click the box that flashes.'),
  again: said("Let's do that again, with a detail."),
  poof: { sound: effect('whoosh') },
  clickHere: said('Click the white button.'),
  clip_89: said("Great work! Click the arrow. Let's go!"),
  clip_anim7: { video: clip('Many questions ask for the main idea. Look at their words!') },
  overVideo: { video: clip('What is it mostly about? Now you can tell!') },
};
