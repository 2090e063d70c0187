import { type FormField, useField } from './useForm.ts';

const differs = '两次填写的密码不一致';

/** The two fields of a new password, which have to be equal. */
export function useNewPassword(): { passwordNew: FormField; passwordAgain: FormField } {
  const check = () => {
    const [typed, again] = [passwordNew.value, passwordAgain.value];
    return again && again !== typed ? differs : undefined;
  };
  const passwordNew: FormField = useField({ required: true, check });
  const passwordAgain: FormField = useField({ required: true, check });
  return { passwordNew, passwordAgain };
}
