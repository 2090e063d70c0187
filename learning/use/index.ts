export type { Host, HostSession, HostState, LessonResult } from './hostSession.ts';
