/*
 * Gathers the pictures, speech and effects of one activity into a table, with images and sounds
 * kept in separate groups. The two looks of the wave stand apart as their own export, because the
 * sound play activity imports them too. A change to their size or names is therefore seen in both
 * activities.
 */
import { effect, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Gives oneWaveSoundmachine to fourWaveSoundmachine. The wave look runs through them forwards and
 * then backwards, 1 2 3 4 4 3 2 1, so it swells and sinks.
 */
const waves = ['one', 'two', 'three', 'four'].map((moment) => `${moment}WaveSoundmachine`);

/** Beside the buttons, at rest and while a sound is heard. */
export const sil = {
  normal: looks(['calmWaveSoundmachine'], 320, 70, '19c6e2c7499401bedceb3dd45b980d1c'),
  wave: looks([...waves, ...waves.toReversed()], 320, 70, '8fa8f696a2bc1a85231954773dd6959c'),
};

export default {
  imageObj: {
    bg1: picture('tealBg', 800, 600),
    bg0: picture('white', 340, 254),
    logo: picture('ear', 200, 200),
    mask: picture('shutterSoundmachine', 336, 250),
    bg: picture('wallSoundmachine', 800, 600),
    bgClick: picture('yellowFrame', 352, 266),
    praise: praise('Great job!', 332, 246),
    btn1: picture('whiteBtn', 100, 100),
    btn2: picture('orangeBtnLight', 100, 100),
  },
  soundObj: {
    soundCheck: say('Sound check!'),
    didYouKnow: say('Did you know? Every word is made of sounds. Let us hear them!'),
    doorDown: effect('slide'),
    doorUp: effect('whoosh'),
    clickeHere: say('Click the button that flashes. Say its sound!'),
    greatJob: say('Great job! You heard every sound.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
};
