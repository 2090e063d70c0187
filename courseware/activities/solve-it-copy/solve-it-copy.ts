import { opening, type Step } from '#flow';
import SolveIt from '../solve-it/solve-it';
import table from '../solve-it/static-resource';

/** Opens with a picture in place of a film. */
export default class SolveItCopy extends SolveIt {
  protected override get captionSize() {
    return '12px';
  }

  protected override open(step: Step) {
    return opening(step, { still: table.splashScreen.image, say: table.i1 });
  }
}
