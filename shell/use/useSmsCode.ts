import { type MaybeRefOrGetter, type Ref, toValue } from 'vue';
import { type CodeType, sendCode } from '#shell/lib/api/account';
import { onAppEvent } from '#shell/page';
import { once } from './once.ts';

interface Options {
  /** The `CommonForm` with the get-code button, which then waits before it can be used again. */
  form: Readonly<Ref<{ setCode(): void } | null>>;
  /** What the code is for. Read after `before`. */
  type: MaybeRefOrGetter<CodeType>;
  /** The number that is bound to the account; without it the typed one is taken. */
  number?: () => string | undefined;
  /** Anything but true keeps the code from being sent. */
  before?: (mobile: string) => Promise<boolean>;
  /** The code is on its way. */
  sent?: (mobile: string) => unknown;
}

/** Sends a code by SMS when the form's get-code button is tapped. */
export function useSmsCode({ form, type, number, before, sent }: Options) {
  const send = once(async (typed: string) => {
    const mobile = number ? (number() ?? '') : typed;
    if (before && !(await before(mobile))) return;
    const answer = await sendCode(mobile, toValue(type));
    if (!answer.ok) return;
    form.value?.setCode();
    sent?.(mobile);
  });
  onAppEvent('readySetCode', send, 'shown');
}
