import { functionsOf, quietFunctionsOf } from './api/client.ts';
import { contract } from './api/contract.ts';

export type { Answer } from '#shell/lib/api/calls';
export type * from './api/contract/account.ts';
export type * from './api/contract/books.ts';
export type * from './api/contract/clock.ts';
export type * from './api/contract/homework.ts';
export type * from './api/contract/messages.ts';
export type * from './api/contract/pet.ts';
export type * from './api/contract/points.ts';

export const {
  refreshTokens,
  loginByPassword,
  fetchTokenUser,
  fetchUserInfo,
  fetchInstitution,
  fetchPersonalCenter,
  uploadAvatar,
  sendSmsCode,
  resetPassword,
  updateMobile,
  updatePassword,
  fetchProducts,
  logProductEntry,
} = functionsOf(contract.account);

export const {
  fetchLearningBooks,
  fetchStudyBooks,
  fetchLastUnit,
  saveLastUnit,
  clearUpdateMark,
  reportLessonResult,
} = functionsOf(contract.books);

export const {
  fetchTodayClockTask,
  completeClockIn,
  fetchEvalResult,
  fetchClockedDates,
  fetchFinishedClockDay,
  fetchWaitingClockDay,
} = functionsOf(contract.clock);

export const {
  fetchTeacherTasks,
  fetchTaskDetail,
  reportTaskResult,
  fetchUndoneTaskCount,
  fetchUndoneCount,
  fetchSpecialHomeworkList,
  fetchHomeworkCard,
  fetchVideoCloudToken,
  answerHomework,
  replaceHomeworkVideo,
} = functionsOf(contract.homework);

export const {
  fetchCertificates,
  makeCertificateImage,
  fetchMessages,
  fetchUnreadMessageCount,
  markMessageRead,
  markAllMessagesRead,
  deleteMessages,
} = functionsOf(contract.messages);

export const { fetchPetStatus, feedPet, savePetStage, savePetCloth, savePetScene, buyPetGoods, savePetName } =
  functionsOf(contract.pet);

export const { fetchUserPoints, signInToday, reportShare, exchangeForGift, fetchExchangeHistory } =
  functionsOf(contract.points);

/** For what the child has not asked for, such as a count in a corner: a failure stays silent. */
export const quietly = quietFunctionsOf({
  ...contract.account,
  ...contract.messages,
  ...contract.pet,
});
