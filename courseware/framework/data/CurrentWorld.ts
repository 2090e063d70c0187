import type { Courseware } from '../core/Courseware';

/** The activity that sprites and other parts belong to when they are made without one. */
export class CurrentWorld {
  static game: Courseware & { readonly json?: object };
}
