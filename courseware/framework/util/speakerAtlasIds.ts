/*
 * Builds a table of speaker buttons, in which each entry is an atlas made from a colour, a size
 * and an id.
 */
import { atlas } from '../media';

/**
 * For orange the looks are orangeVoiceBtn, orangeVoiceBtnLight and orangeVoiceBtnDown, so a new
 * colour needs pictures with these three endings.
 */
const speaker = (colour: string, size: number, id: string) =>
  atlas(
    {
      quiet: `${colour}VoiceBtn`,
      talking: `${colour}VoiceBtnLight`,
      loud: `${colour}VoiceBtnDown`,
    },
    size,
    size,
    id,
  );

/** Speaker buttons, each with three looks from quiet to loud. */
export const speakerAtlasIds = {
  bigSpeaker: speaker('orange', 64, 'e3d8e2b919206fa1eeda5f5e933a966b'),
  smallSpeaker: speaker('orange', 36, '0da32a6d7738e5e98dd2206e9c344547'),
  otherSpeaker: speaker('purple', 36, '4ba5301ff3fee83a6319e7ecbb11bf35'),
  optionSpeaker: speaker('white', 36, 'c30ed0889285694b9e3a92c21e67a4e3'),
  greenSpeaker: speaker('green', 36, '136fdeafe022a20bf1fb06fe577caeac'),
  circleSpeaker: speaker('red', 36, 'df5e6d8078ab049a5976d49eec12c240'),
  yellowSpeaker: speaker('yellow', 36, '475d131494bb40a17a3f65dcf3a52165'),
  blueSpeaker: speaker('blue', 36, 'd96b1b85fac3c310c3c7e2c1798610b8'),
};
