/** What a user has typed into a form, by field. */
export type Fields = Record<string, string>;

export interface Rule {
  message: string;
  /** `value` comes without the blanks at its ends. */
  passes(value: string, fields: Fields): boolean;
}
/** For each field the rules that are tried in order; without one the field always passes. */
export type Rules = Record<string, Rule | Rule[]>;

export interface FieldError {
  field: string;
  message: string;
}

export const required = (message: string): Rule => ({ message, passes: (value) => value !== '' });
export const matches = (pattern: RegExp, message: string): Rule => ({
  message,
  passes: (value) => pattern.test(value),
});

export const passwordTip = '密码长度必须大于6位，支持英文、数字、符号，区分大小写，不支持空格和特殊字符';

/** The rules of all account forms, in the order in which their messages come. */
export const accountFormRules: Rules = {
  phone: [required('请输入手机号'), matches(/^1\d{10}$/, '请输入正确的手机号')],
  passwordNow: required('请输入当前密码'),
  password: [required('请输入密码'), matches(/^[\w~!@&%$^\\()#]{6,20}$/, passwordTip)],
  passwordAgain: [
    required('请再次输入新密码'),
    { message: '密码两次输入不一致', passes: (value, { password }) => value === password },
  ],
  code: [required('请输入短信验证码'), matches(/^\d{4}$/, '请输入正确的4位验证码')],
};

/** The first broken rule of a field. */
export function validateField(fields: Fields, rules: Rules, field: string): FieldError | undefined {
  const value = fields[field].trim();
  const broken = [rules[field] ?? []].flat().find((rule) => !rule.passes(value, fields));
  return broken && { field, message: broken.message };
}

/** The errors of all fields, in the order of the rules, which need not be that on the screen. */
export function validate(fields: Fields, rules: Rules): FieldError[] {
  return Object.keys(rules)
    .filter((field) => field in fields)
    .flatMap((field) => validateField(fields, rules, field) ?? []);
}
