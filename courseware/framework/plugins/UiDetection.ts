/** Hit tests against outlines from data files. */
export class UiDetection {
  /** Whether a point lies inside the polygon with the corners x0, y0, x1, y1, … */
  static isCoordinateInPoly(x: number, y: number, numbers: readonly number[]): boolean {
    const [xs, ys] = UiDetection.numArrToXYArr(numbers);
    let inside = false;
    for (let i = 0, j = xs.length - 1; i < xs.length; j = i++) {
      const crosses = (ys[i] < y && y <= ys[j]) || (ys[j] < y && y <= ys[i]);
      if (crosses && xs[i] + ((y - ys[i]) / (ys[j] - ys[i])) * (xs[j] - xs[i]) < x) inside = !inside;
    }
    return inside;
  }

  /** Splits x0, y0, x1, y1, … into the list of all x and the list of all y. */
  static numArrToXYArr(numbers: readonly number[]): [xs: number[], ys: number[]] {
    return [numbers.filter((_, i) => i % 2 === 0), numbers.filter((_, i) => i % 2 === 1)];
  }
}
