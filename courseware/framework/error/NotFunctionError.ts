export class NotFunctionError extends Error {
  override name = 'NotFunctionError';
}

/** Throws unless the value can be called. */
export function functionGuard(value: unknown): void {
  if (typeof value !== 'function') throw new NotFunctionError('This is not a function.');
}
