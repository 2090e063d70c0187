import { onScopeDispose } from 'vue';
import { device, type Sound } from '#device';
import { petFolder } from '#learning/lib/petCatalogue';

const addressOf = (name: string) => `${petFolder}sound/${name}.mp3`;
/** By scene: spring, spring, winter, summer, autumn. */
const tracks = ['chun', 'chun', 'dong2', 'xia3', 'qiu4'];

/** The music of the scenes, and the sounds of what happens to the pet. */
export function usePetSounds() {
  let music: { name: string; sound: Sound } | undefined;
  const effects = new Map<string, Sound>();

  /** The music of a scene plays until another one begins. */
  function playScene(scene: number) {
    const name = tracks[scene];
    if (name === music?.name) {
      if (music.sound.paused) music.sound.play(); // a browser may have refused it before the first tap
      return;
    }
    music?.sound.close();
    music = { name, sound: device.sound.open(addressOf(name), { loop: true, volume: 0.5 }) };
    music.sound.play();
  }
  function play(name: 'buy' | 'eat' | 'error' | 'levelUp') {
    const sound = effects.get(name) ?? device.sound.open(addressOf(name));
    effects.set(name, sound);
    sound.stop();
    sound.play();
  }
  const offs = [device.app.onBack(() => music?.sound.pause()), device.app.onFront(() => music?.sound.play())];
  onScopeDispose(() => {
    for (const off of offs) off();
    music?.sound.close();
    for (const sound of effects.values()) sound.close();
  });
  return { playScene, play };
}
