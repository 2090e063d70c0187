/*
 * Builds two groups of range inputs, one for triangles and one for the other shapes, and shows at
 * most one of them at a time. Each slider is described by a row that tells its range, its label
 * and what it changes. Values go both ways: pressing a shape sets the sliders through the
 * functions that addSlider returns, and moving a slider changes the shape that the callback names
 * at that moment.
 */
import { type Shape, TRIANGLE } from './shapes';

interface Row {
  name: string;
  max: number;
  step: number;
  start: number;
  label(value: number): string;
  change(shape: Shape, value: number): void;
}

const whole = (value: number) => `${value}`;
/**
 * Two decimals hide the rounding errors of steps of 0.1: 1.1 gives 110.00%.
 */
const percent = (value: number) => (value === 1 ? '100%' : `${(value * 100).toFixed(2)}%`);

const WIDTH: Row = {
  name: 'W',
  max: 800,
  step: 1,
  start: 0,
  label: whole,
  change: (shape, width) => (shape.width = width),
};
const HEIGHT: Row = {
  name: 'H',
  max: 600,
  step: 1,
  start: 0,
  label: whole,
  change: (shape, height) => (shape.height = height),
};
const ANGLE: Row = {
  name: 'R',
  max: 360,
  step: 1,
  start: 0,
  label: whole,
  // rotateValue keeps the number as the slider gave it, so that the slider can be set to it again;
  // the angle read back may differ, as in the sample with a rotation of -180 beside a rotateValue
  // of 180.
  change(shape, angle) {
    shape.angle = angle;
    shape.rotateValue = angle;
  },
};
const SCALE: Row = {
  name: 'S',
  max: 10,
  step: 0.1,
  start: 1,
  label: percent,
  change(shape, scale) {
    shape.scale.set(scale);
    shape.scaleValue = scale;
  },
};

/** Sliders beside the canvas that size and turn the chosen shape. */
export class SliderPanel {
  readonly #element = document.createElement('div');
  readonly #box = document.createElement('div');
  readonly #triangle = document.createElement('div');
  readonly #showBox: Show[];
  readonly #showTriangle: Show[];

  constructor(host: HTMLElement, current: () => Shape | undefined) {
    // The order of the rows has to match the order of the values in setRangeDefaultValue, which
    // pairs them by index.
    this.#showBox = [WIDTH, HEIGHT, SCALE].map((row) => addSlider(this.#box, row, current));
    this.#showTriangle = [ANGLE, SCALE].map((row) => addSlider(this.#triangle, row, current));
    this.hide();
    Object.assign(this.#element.style, { position: 'absolute', top: '0', left: '430px' });
    this.#element.append(this.#box, this.#triangle);
    host.append(this.#element);
  }

  toggleRange(type: number): void {
    this.#box.hidden = type === TRIANGLE;
    this.#triangle.hidden = type !== TRIANGLE;
  }

  hide(): void {
    this.#box.hidden = this.#triangle.hidden = true;
  }

  /** Shows the values of a shape. */
  setRangeDefaultValue({ sharptype, width, height, scaleValue, rotateValue = 0 }: Shape): void {
    this.toggleRange(sharptype);
    const isTriangle = sharptype === TRIANGLE;
    const values = isTriangle ? [rotateValue, scaleValue] : [rounded(width), rounded(height), scaleValue];
    (isTriangle ? this.#showTriangle : this.#showBox).forEach((show, i) => show(values[i]));
  }

  destroy(): void {
    this.#element.remove();
  }
}

type Show = (value: number) => void;

/**
 * Back to a number, so that closing zeros go: 56.004 is shown as 56 and 12.346 as 12.35.
 */
const rounded = (size: number) => Number(size.toFixed(2));

function addSlider(panel: HTMLElement, row: Row, current: () => Shape | undefined): Show {
  const line = document.createElement('label');
  line.style.display = 'flex';
  const slider = Object.assign(document.createElement('input'), {
    type: 'range',
    min: '0',
    max: `${row.max}`,
    step: `${row.step}`,
  });
  const output = document.createElement('output');
  // Setting the value from code fires no input event, so showing a shape's values does not change
  // the shape.
  const show: Show = (value) => {
    slider.value = `${value}`;
    output.textContent = row.label(value);
  };
  slider.addEventListener('input', () => {
    output.textContent = row.label(slider.valueAsNumber);
    const shape = current();
    // With no shape chosen, only the label follows the slider.
    if (shape) row.change(shape, slider.valueAsNumber);
  });
  line.append(row.name, slider, output);
  panel.append(line);
  show(row.start);
  return show;
}
