import { Activity, type Media, type Step } from '#flow';
import table from './static-resource';

/** A picture that changes its colours when it is pressed, for those who work on the engine. */
export default class TestBitmap extends Activity<object> {
  static media = (): Media => ({ tables: [table] });

  protected async play(step: Step) {
    const [background, picture] = table.images.map((image) => this.createSprite(0, 0, image));
    background.addChild(picture);
    this.add.text(0, 0, 'Tap me!', { font: '40pt Century Gothic', fill: '#FF0000' }, picture);
    for (let isShiny = true; !step.over; isShiny = !isShiny) {
      await step.pressed([picture]);
      picture.miravoFilters = isShiny ? [this.FiltersObject.shinyFilter] : [];
    }
  }
}
