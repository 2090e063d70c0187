import { generateImage } from '#shell/lib/api/shareImage';
import { globalData, useStore } from '#shell/store';

/** Has the certificate of the book in use made. Gives the picture's address, or nothing when that fails. */
export async function makeCertificate(): Promise<string | undefined> {
  const { studentId, fullName = '', englishName = '' } = useStore().userInfo;
  const { cover, bookName } = globalData.islandBookData;
  const answer = await generateImage({ studentId, cover, bookName, name: fullName + englishName });
  return answer.ok && answer.result.code === 1 ? answer.result.src : undefined;
}
