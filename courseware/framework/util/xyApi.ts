import { request } from './request';

/** What the server makes of a take. */
export interface EvalData {
  /** 0 to 100, possibly with a fraction. */
  score: number;
  /** The parts of the score, 0 to 100 each: how smooth, how complete and how clear it was. */
  fluency: number;
  integrity: number;
  pronunciation: number;
  /** Where the server keeps the take. */
  audioSrc: string;
}

/** Results that the server needs some time for; nothing until they are there. */
export const xyApi = {
  getEvalData: (evalId: string) => request.get<EvalData>(`/ClockIn/Eval/${encodeURIComponent(evalId)}`),
  getVideoSrc: (id: string) =>
    request.get<{ videoSrc: string }>(`/Video/Synthetic/${encodeURIComponent(id)}`),
};
