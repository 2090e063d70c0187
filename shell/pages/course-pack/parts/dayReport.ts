import type { Answer } from '#shell/lib/api/calls';
import { getAudioReport, getCompleteInfo, getTextReport, type ReadEntry } from '#shell/lib/api/coursePackage';

/** What a child has learnt in a unit: words and sentences with their scores, or the texts of some days. */
export interface DayReport {
  day: number;
  /** When the unit was finished. */
  reportDate?: string;
  audios: ReadEntry[];
  textList: { day: string; content: string[] }[];
}

/** After so many units the reports of a pack begin anew. */
const round = 14;
/** Each seventh unit looks back at the days before. */
const isReview = (unitId: number) => unitId % 7 === 0;

export async function fetchDayReport(
  packageId: number,
  unitId: number,
  studentId = '',
): Promise<Answer<DayReport>> {
  const day = unitId % round || round;
  const info = await getCompleteInfo(packageId, studentId, unitId);
  const reportDate = info.ok ? info.result?.completeTime : undefined;
  if (isReview(unitId)) {
    const file = await getTextReport(packageId, day);
    if (!file.ok) return file;
    const textList = Object.entries(file.result).map(([key, content]) => ({
      day: /\d+/.exec(key)?.[0] ?? '',
      content,
    }));
    return { ...file, result: { day, reportDate, audios: [], textList } };
  }
  const file = await getAudioReport(packageId, day, studentId);
  if (!file.ok) return file;
  return { ...file, result: { day, reportDate, audios: file.result.audios, textList: [] } };
}
