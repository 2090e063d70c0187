import type { Reservation } from '#shell/lib/api/user';

const lengthOf = (text: string) => [...text].length;

/** Why a booking can't be sent: the first thing that is too long. */
export function faultOf({ visitorName, remark, phone }: Reservation): string | undefined {
  if (lengthOf(visitorName) > 20) return '联系人最多可输入20个字';
  if (lengthOf(remark) > 100) return '联系时间最多可输入100个字';
  const digits = phone.startsWith('0') ? 12 : 11; // a landline has an area code
  return phone.length > digits ? `手机号最多${digits}位` : undefined;
}
