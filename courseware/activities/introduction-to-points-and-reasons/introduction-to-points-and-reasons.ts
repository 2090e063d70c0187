/*
 * Shows a film, lets the child drag the favourite pet into a box, and closes with a second film
 * and a last page. The single question is registered before the first film and marked while the
 * child drags. Within the question, a set of remaining cards decides what can be dragged, and a
 * miss takes the wrong card out of it.
 */
import type { Sprite } from '#stage';
import { Activity, dropped, film, leave, type Media, question, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Lesson {
  vedio: { beginVideo: { vedio: string }; lastVideo: { vedio: string } };
  page: Record<'background' | 'cats' | 'dogs' | 'kitten' | 'lastPage', { image: string }>;
  clickCheckBox: { sound: string };
}

const STAGE = { width: 800, height: 600 };
const CARD = { width: 300, height: 90 };
const BOX = { width: 110, height: 120 };
const KITTEN = { width: 85, height: 75 };

/** The child says what it likes better, and learns that a point needs reasons. */
export default class IntroductionToPointsAndReasons extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    videos: [lesson.vedio.beginVideo.vedio, lesson.vedio.lastVideo.vedio],
  });

  protected async play(step: Step) {
    const { vedio, page } = this.data;
    // One question, marked later under index 0; the list has to exist before `answerQuestion` is
    // called.
    this.initQuestionList(1);
    await film(step, { video: vedio.beginVideo.vedio, toolbar: false });
    await step.screen((choice) => this.choose(choice));
    await film(step, vedio.lastVideo.vedio);
    // Drawn after the film so that the child has a still page while the way out is offered.
    this.createSprite(0, 0, page.lastPage, STAGE);
    const { letsGo } = table.playSound;
    await leave(step, { say: letsGo, flash: 'heard', remind: { times: 2, after: 18, lit: true } });
  }

  private async choose(step: Step) {
    const { page, clickCheckBox } = this.data;
    const { position, page: looks, playSound } = table;
    this.createSprite(0, 0, page.background, STAGE);
    // Positions are centres because of the anchor, and the given size overrides that of the
    // picture.
    const place = (name: keyof typeof position, look: { image: string }, size: object) =>
      this.createSprite(position[name].x, position[name].y, look, { anchor: 0.5, ...size });
    const box = place('checkBox', looks.checkBox, BOX);
    const cats = place('cats', page.cats, CARD);
    const dogs = place('dogs', page.dogs, CARD);

    const { checkBox: plain, lignCheckBox: lit } = looks;
    const flasher = new TextureFlasher(this, box, [plain.image, lit.image], { duration: 300 });
    // Read again at every attempt, as `answer` spreads it into a fresh list.
    const left = new Set<Sprite>([cats, dogs]);
    await question(step, {
      ask: () => ({
        say: clickCheckBox,
        told: 'onRequest',
        lit: [flasher],
        remind: { times: 2, after: 18, lit: true },
      }),
      answer: (asking) =>
        dropped(asking, {
          items: [...left],
          targets: [box],
          hits: 'bounds',
          home: 0,
          // Called with no target when the card moves off the box, which puts the plain look back.
          over: (target) => box.loadTexture((target ? lit : plain).image),
        }),
      // Being right depends on the sprite itself, so the lesson's pictures can change freely but
      // `cats` must stay the favourite.
      isRight: ({ item }) => item === cats,
      mark: (_misses, right) => this.answerQuestion(0, right),
      wrong: [
        async ({ back }, judged) => {
          // With two cards a miss can only be `dogs`. Once it is gone only the right card is left,
          // so one reaction to a miss is enough.
          left.delete(dogs);
          dogs.miravoFilters = [this.FiltersObject.grayFilter];
          // Awaited first, so the grey card is home again before the hint is spoken.
          await back(judged);
          await judged.say(playSound.tryAlign);
        },
      ],
    });
    // Hidden before the kitten appears, so the card that was dropped doesn't lie under the smaller
    // picture.
    cats.visible = false;
    place('kitten', page.kitten, KITTEN);
    await step.say(playSound.thisRight);
  }
}
