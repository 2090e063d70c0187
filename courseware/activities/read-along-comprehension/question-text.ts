import { type Light, pagePanel, type Step } from '#flow';

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A sentence over the canvas. Its blank can hold a word. */
export class QuestionText {
  readonly #text = document.createElement('p');
  readonly #block: HTMLElement;
  readonly #question: string;
  readonly #blank: string;

  /** The blank is as long as the right answer. */
  constructor(step: Step, place: Place, question: string, answer: string, fontSize: number | string) {
    this.#question = question;
    this.#blank = '_'.repeat(answer.length);
    this.#block = pagePanel(step, place);
    this.#block.id = 'answerTextArea';
    Object.assign(this.#block.style, {
      overflow: 'visible',
      pointerEvents: 'none', // words are dragged here on the canvas
      userSelect: 'none',
      fontSize: Number(fontSize) ? `${fontSize}px` : fontSize,
      color: '#000',
    });
    this.#text.className = 'textContext';
    Object.assign(this.#text.style, { margin: '24px 0', whiteSpace: 'pre-line', overflowWrap: 'break-word' });
    this.#block.append(this.#text);
    this.fill();
  }

  /** Without a word the blank is back. */
  fill(word = this.#blank): void {
    const isFilled = word !== this.#blank;
    const parts = this.#question.split('_').flatMap((text, i) => {
      if (!i) return [text];
      const span = document.createElement('span');
      span.textContent = i === 1 ? word : this.#blank;
      if (isFilled) span.style.borderBottom = '1px solid #fff';
      return [span, text];
    });
    this.#text.replaceChildren(...parts);
  }

  get light(): Light {
    const { style } = this.#text;
    return { start: () => void (style.color = '#fff'), stop: () => void (style.color = '') };
  }

  /** Until the step ends, except while something is dragged. */
  whenPressed(step: Step, act: (press: Step) => unknown): void {
    let last: Step | undefined;
    const press = () => {
      if (step.game.paused) return;
      last?.end();
      last = step.inner();
      act(last);
    };
    this.open(true);
    this.#text.addEventListener('click', press, { signal: step.signal });
    step.atEnd(() => this.open(false));
  }

  open(isOpen: boolean): void {
    this.#block.style.pointerEvents = isOpen ? 'auto' : 'none';
  }
}
