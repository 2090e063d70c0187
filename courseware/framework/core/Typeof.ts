/** What a value is, in lower case: "array", "object", "null", "date", "function" … */
export const Typeof = (value: unknown): string =>
  Object.prototype.toString.call(value).slice('[object '.length, -1).toLowerCase();
