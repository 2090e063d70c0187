import { toast } from '#shell/lib/messages';
import { useStore } from '../store/index.ts';
import { type Certificate, type ChildInfo, makeCertificateImage, quietly } from './api.ts';
import { dateFormate } from './dateFormate.ts';
import { genderOf } from './gender.ts';
import { openShare } from './openShare.ts';

const isSame = (a: Certificate | null, b: Certificate) =>
  a?.sendTime === b.sendTime && a.bookName === b.bookName;

let asking: Promise<void> | undefined;
let isNewsWaiting = false;

/** Asks for certificates that the child has not seen: once more for all the news that comes meanwhile. */
export function showUnreadCertificates(): Promise<void> {
  isNewsWaiting = true;
  asking ??= (async () => {
    while (isNewsWaiting) {
      isNewsWaiting = false;
      await queueUnread();
    }
  })().finally(() => (asking = undefined));
  return asking;
}

/** Certificates show one after the other. */
async function queueUnread(): Promise<void> {
  const store = useStore();
  const answer = await quietly.fetchCertificates(1);
  if (!answer.ok) return;
  const known = [store.notReadCertificate, ...store.allUnReadCertificate];
  store.ALL_UNREAD_CERTIFICATE(
    answer.result.filter((one) => !one.read && !known.some((other) => isSame(other, one))),
  );
  showNextCertificate(store);
}

/** Shows the first of those that wait, unless one is open. */
export function showNextCertificate(store = useStore()): void {
  const [next] = store.allUnReadCertificate;
  if (!store.certificateClose || !next) return;
  store.allUnReadCertificate.shift();
  store.NOT_READ_CERTIFICATE(next);
}

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'];

/** The day of issue, such as "Sept 05, 2020". */
export function certificateDate(sendTime: string): string {
  const [year, month, day] = dateFormate(sendTime, 'YYYY-MM-DD').split('-');
  return `${months[Number(month) - 1]} ${day}, ${year}`;
}

/** Lets the child share a picture of a certificate. `picture`: the child's, as it is shown. */
export async function shareCertificate(
  certificate: Certificate,
  picture: string,
  child?: ChildInfo,
): Promise<void> {
  const { studentName: name, bookName, comment: text, teacherName: sign, sendTime } = certificate;
  const avatar = child?.picture === null ? genderOf(child.gender) : picture;
  const request = {
    studentid: child?.studentId ?? '',
    avatar,
    name,
    bookName,
    text,
    sign,
    date: certificateDate(sendTime),
  };
  const answer = await makeCertificateImage(request);
  if (answer.ok && answer.result.body) void openShare({ pictures: [answer.result.body] });
  else toast('抱歉, 获取图片失败~');
}
