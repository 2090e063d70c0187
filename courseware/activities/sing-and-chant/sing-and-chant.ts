import { Activity, ask, draw, film, leave, type Media, pauseOnly, type Step } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Lesson {
  /** Heard over the picture of the song, before the film. */
  sound: string;
  /** The film: its name stands where others have a sound. */
  song: { sound: string };
  /** The picture of the song. */
  bg: { image: string };
}

const REPLAYS = 2;
const SMALL = 4.6;

/** The child presses a screen on the wall, sings with the film and can have it twice more. */
export default class SingAndChant extends Activity<Lesson> {
  static media = ({ sound, song, bg }: Lesson): Media => ({
    sounds: [table.sounds, sound],
    images: [table.imgs, bg.image],
    videos: [song.sound, ...table.intros],
  });

  protected async play(step: Step) {
    await film(step, draw(table.intros));
    await step.screen((room) => this.initUi(room));
    for (let replayCount = 0; ; replayCount++) {
      await step.screen((singing) => this.addSong(singing));
      await step.screen((room) => this.creatUI(room, replayCount < REPLAYS));
    }
  }

  private async initUi(room: Step) {
    const screen = this.addScreen();
    const shine = [[], [this.FiltersObject.shinyFilter]];
    const flash = new ObjectPropertyFlasher(this, screen, 'miravoFilters', shine, { duration: 500 });
    const prompt = { say: 'clickTheScreenToListenToTheSound', lit: [flash], remind: { lit: true } };
    await ask(room, prompt, (asking) => asking.pressed([screen]));
  }

  private async addSong(singing: Step) {
    const { sound, song, bg } = this.data;
    pauseOnly(singing);
    this.createSprite(0, 0, bg.image, { width: this.width, height: this.height });
    await singing.say(sound);
    await film(singing, song.sound);
  }

  /** After the song. */
  private async creatUI(room: Step, replay: boolean) {
    this.addScreen();
    const size = { width: this.width / SMALL, height: this.height / SMALL };
    this.createSprite(536, 84, this.data.bg.image, size);
    this.createSprite(40, 40, 'praise');
    await leave(room, {
      say: replay ? ['clickHereToListenToTheSoundAgain', 'letsGo'] : 'clickLetsGo',
      lit: replay ? ['replay', { with: 'letsGo' }, 'exit'] : ['exit'],
      told: 'meanwhile',
      replay,
      remind: { lit: true },
    });
  }

  private addScreen() {
    this.createSprite(0, 0, 'bg');
    return this.createSprite(506, 27, 'screen');
  }
}
