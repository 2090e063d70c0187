import { computed, reactive } from 'vue';
import { useTimers } from '#shell/use/useTimers';
import { wait } from '../lib/wait.ts';
import { useStore } from '../store/index.ts';

export interface FormField {
  value: string;
  /** What is wrong with it. Shows for two seconds. */
  hint: string;
  isActive: boolean;
  readonly required: boolean;
  focus(): void;
  blur(): void;
  tell(hint: string): void;
  /** False: it does not pass, and its hint shows why. */
  validate(): Promise<boolean>;
}

interface Options {
  /** The form can't be sent while it is empty. */
  required?: boolean;
  /** What is wrong with the value; nothing when it passes. */
  check?: (value: string) => string | undefined;
}

/** A field of a form, for `FormInput`. */
export function useField({ required = false, check }: Options = {}): FormField {
  const store = useStore();
  const { after } = useTimers();
  let stopScroll = () => {};
  let stopHint = () => {};

  const field: FormField = reactive({
    value: '',
    hint: '',
    isActive: false,
    required,
    focus() {
      stopScroll();
      store.SET_HEIGHT();
      field.isActive = true;
    },
    blur() {
      stopScroll = after(20, () => document.body.scrollTo(0, 0));
      field.isActive = false;
      void field.validate();
    },
    tell(hint) {
      stopHint();
      field.hint = hint;
      stopHint = after(2000, () => (field.hint = ''));
    },
    async validate() {
      await wait(100);
      const hint = check?.(field.value);
      if (hint) field.tell(hint);
      return !hint;
    },
  });
  return field;
}

/** Fields that are sent together. */
export function useForm(...fields: FormField[]) {
  return reactive({
    /** A required field is empty. */
    btnDisable: computed(() => fields.some(({ required, value }) => required && !value)),
    /** Checks all fields. */
    async validate(): Promise<boolean> {
      const passed = await Promise.all(fields.map((field) => field.validate()));
      return passed.every(Boolean);
    },
  });
}
