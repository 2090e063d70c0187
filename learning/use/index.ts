export type { Host, HostSession, HostState, LessonResult } from './hostSession.ts';
export { type FormField, useField, useForm } from './useForm.ts';
export { useHostSession } from './useHostSession.ts';
export { useNewPassword } from './useNewPassword.ts';
export { useTurn } from './useTurn.ts';
