import { type Shape, TRIANGLE } from './shapes';

interface Row {
  input: HTMLInputElement;
  show(value: number): void;
}

const percent = (value: number) => `${value === 1 ? 100 : (value * 100).toFixed(2)}%`;
const whole = (value: number) => `${value}`;

/** Sliders beside the canvas that size and turn the chosen shape. */
export class SliderPanel {
  readonly element = document.createElement('div');
  readonly #box = document.createElement('div');
  readonly #triangle = document.createElement('div');
  readonly #rows: Record<'w' | 'h' | 's' | 'r' | 'triangleScale', Row>;

  constructor(current: () => Shape | undefined) {
    Object.assign(this.element.style, { position: 'absolute', top: '0', left: '430px' });
    this.element.append(this.#box, this.#triangle);
    const change = (apply: (shape: Shape, value: number) => void) => (value: number) => {
      const shape = current();
      if (shape) apply(shape, value);
    };
    const scale = change((shape, value) => {
      shape.scaleValue = value;
      shape.scale.set(value);
    });
    this.#rows = {
      w: addRow(
        this.#box,
        'W',
        { max: 800, step: 1, start: 0, label: whole },
        change((s, v) => (s.scale.x = v / s.sharpWidth)),
      ),
      h: addRow(
        this.#box,
        'H',
        { max: 600, step: 1, start: 0, label: whole },
        change((s, v) => (s.scale.y = v / s.sharpHeight)),
      ),
      s: addRow(this.#box, 'S', { max: 10, step: 0.1, start: 1, label: percent }, scale),
      r: addRow(
        this.#triangle,
        'R',
        { max: 360, step: 1, start: 0, label: whole },
        change((shape, value) => {
          shape.rotateValue = value;
          shape.angle = value;
        }),
      ),
      triangleScale: addRow(this.#triangle, 'S', { max: 10, step: 0.1, start: 1, label: percent }, scale),
    };
    this.hide();
  }

  toggleRange(type: number): void {
    this.#box.hidden = type === TRIANGLE;
    this.#triangle.hidden = type !== TRIANGLE;
  }

  hide(): void {
    this.#box.hidden = this.#triangle.hidden = true;
  }

  /** Shows the values of a shape. */
  setRangeDefaultValue(shape: Shape): void {
    this.toggleRange(shape.sharptype);
    const { w, h, s, r, triangleScale } = this.#rows;
    r.show(shape.rotateValue ?? 0);
    triangleScale.show(shape.scaleValue);
    s.show(shape.scaleValue);
    w.show(Number((shape.sharpWidth * shape.scale.x).toFixed(2)));
    h.show(Number((shape.sharpHeight * shape.scale.y).toFixed(2)));
  }
}

function addRow(
  panel: HTMLElement,
  name: string,
  { max, step, start, label }: { max: number; step: number; start: number; label(value: number): string },
  change: (value: number) => void,
): Row {
  const row = document.createElement('label');
  row.style.display = 'flex';
  const input = Object.assign(document.createElement('input'), {
    type: 'range',
    min: '0',
    max: `${max}`,
    step: `${step}`,
  });
  const value = document.createElement('output');
  const show = (now: number) => {
    input.value = `${now}`;
    value.textContent = label(now);
  };
  input.addEventListener('input', () => {
    value.textContent = label(input.valueAsNumber);
    change(input.valueAsNumber);
  });
  row.append(name, input, value);
  panel.append(row);
  show(start);
  return { input, show };
}
