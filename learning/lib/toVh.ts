/** A length of the design, in which the window is `base` units high, for a style that is made in a script. */
export const toVh = (units: number, base = 1536): string =>
  `${Math.round(Math.floor((1e6 * units) / base) / 10) / 1000}vh`;
