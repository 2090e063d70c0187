/*
 * Holds the two screens about the band: one where the child plays a newly earned instrument, and
 * one where the instruments sound together under the songs. They are linked by the tune that the
 * first returns; the caller stores it under the index of the question, and the second loops the
 * stored tunes. Both show the same row of icons, and the map decides which of them have colour.
 */
import { ask, draw, leave, otherLook, pauseOnly, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

export interface Song {
  image: string;
  sound: string;
  /** What its page is about. */
  str: string;
}

/** The instruments that the child has earned, each with the tune that it played. */
export type Band = Map<number, { sound: string }>;

export const BIG_LETTERS = { fontWeight: 'bold', fontSize: 80, fill: '#fff' };
const FLASH = { duration: 350 };

/** The icons of all instruments; those that aren't earned are gray. */
function axesIcon(step: Step, isEarned: (index: number) => boolean): void {
  for (const [i, { littleIcon }] of table.axes.entries()) {
    // Icons of 48 pixels stand edge to edge: the fourth begins at 600 + 3 * 48 = 744 and ends at
    // 792, just inside a stage of 800.
    const icon = step.game.createSprite(600 + 48 * i, 19, littleIcon);
    if (!isEarned(i)) icon.miravoFilters = [step.game.FiltersObject.grayFilter];
  }
}

/** An instrument for the band; gives the tune that the child has played on it. */
export async function bonusPlay(step: Step, index: number, band: Band): Promise<{ sound: string }> {
  const { game } = step;
  const { pic, lightPic, wavTitle, wavPlay } = table.axes[index];
  pauseOnly(step);
  game.createSprite(0, 0, table.bonusBackground);
  game.createSprite(400, 510, table.plate, { anchor: 0.5 });
  const instrument = game.createSprite(400, 290, pic, { anchor: 0.5 });
  const figure = game.createSprite(153, 478, table.figure);
  // The new instrument has to be named separately, as the caller adds it to the map only after
  // this screen has returned.
  axesIcon(step, (i) => i === index || band.has(i));
  await step.say(table.youEarned);
  await step.say(wavTitle, { lit: [otherLook(instrument, lightPic)] });
  const looks = [pic.image, lightPic.image];
  await step.say(table.clickToPlay, { lit: [new TextureFlasher(game, instrument, looks, FLASH)] });
  await step.pressed([instrument]);
  instrument.loadTexture(lightPic.image);
  figure.loadTexture(table.figurePlaying.image);
  // Drawn once and kept, so that the tune heard here is the very one that the band repeats later.
  const tune = draw(wavPlay);
  await step.say(tune);
  return tune;
}

/** The band plays while the songs are heard. Goes on only when the child wants to play again. */
export async function playMusic(step: Step, songs: Song[], band: Band): Promise<unknown> {
  const { game } = step;
  pauseOnly(step);
  game.createSprite(0, 0, table.closing);
  axesIcon(step, (i) => band.has(i));
  const button = game.createSprite(38.85, 447.8, table.play);
  await step.say(table.yourBand);
  const looks = [table.play.image, table.playLight.image];
  const lit = [new TextureFlasher(game, button, looks, FLASH)];
  await ask(step, { say: table.clickPlay, told: 'meanwhile', lit }, (asking) =>
    asking.pressed([button], { on: 'release' }),
  );
  button.loadTexture(table.playLight.image);

  // The loops are tied to this step: they start together, run on across all songs and stop when
  // the last song has been said. With an empty band only the songs are heard.
  await step.run(async (playing) => {
    for (const { sound } of band.values()) {
      const tune = game.playSoundLoop(sound, 0.3);
      tune.play();
      playing.atEnd(() => tune.stop());
    }
    for (const song of songs) {
      // Not awaited, so the picture show runs beside the song. The sound alone decides when the
      // next song begins.
      void playing.run((showing) => showSong(showing, song));
      await playing.say(song.sound);
    }
  });
  game.createSprite(400, 290, table.praise, { anchor: 0.5 });
  return leave(step, { say: table.ending, replay: true });
}

/** Text and picture take turns. */
async function showSong(step: Step, { image, str }: Song): Promise<void> {
  const { game } = step;
  const text = step.own(game.add.text(250, 200, str, BIG_LETTERS));
  const frame = step.sprite(500, 150, table.songFrame);
  // Measured from the frame's corner, since the picture becomes its child: the middle of a frame
  // of 250 is 125.
  const picture = game.createSprite(frame.width / 2, frame.height / 2, image, { anchor: 0.5 });
  const room = 0.9375;
  // Shrinks a large picture but doesn't enlarge a small one. In a frame of 250 there is room for
  // 234.375, so a width of 220 keeps scale 1 and a width of 300 gets 0.78125.
  picture.scale.set(
    Math.min(1, (room * frame.width) / picture.width, (room * frame.height) / picture.height),
  );
  frame.addChild(picture);
  const show = (isText: boolean) => {
    text.visible = isText;
    frame.visible = !isText;
  };
  // Text for the first second, picture for the next, text again with a jump to the right halfway,
  // then the picture: four seconds in all.
  show(true);
  await step.wait(1000);
  show(false);
  await step.wait(1000);
  show(true);
  await step.wait(500);
  text.x = 400;
  await step.wait(500);
  show(false);
  await step.wait(1000);
}
