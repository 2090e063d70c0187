/*
 * Gathers background, box looks and check buttons in one table.
 */
import { background, box, button } from '../looks';

export default {
  bg: { image: background },
  ...box,
  yellowSubmit: { image: button.yellowSubmit },
  greenSubmit: { image: button.greenSubmit },
};
