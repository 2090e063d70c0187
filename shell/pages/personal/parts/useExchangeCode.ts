/*
 * Turns a scanned code into the page of the goods it stands for. A cancelled scan ends silently, a
 * code that `codeIdOf` can't read gives a toast, and a good one is looked up on the server before
 * the page opens with the answer in its query.
 */
import { device } from '#device';
import { getGoodsExchangeCode } from '#shell/lib/api/user';
import { toast } from '#shell/lib/messages';
import { pages, usePage } from '#shell/page';
import { once } from '#shell/use';

/** The id in the link of a printed code: ".../exchange-empty?data={"activationCodeId":"XY1"}". */
function codeIdOf(link: string): string | undefined {
  if (!link.includes('exchange-empty')) return undefined;
  // Takes what stands between the first and a second "=". Without a "=" the record is empty, so
  // parsing throws and the code counts as invalid.
  const [, record = ''] = link.slice(link.indexOf('?') + 1).split('=');
  try {
    const id: unknown = JSON.parse(record).activationCodeId;
    const text = typeof id === 'number' ? String(id) : id;
    return typeof text === 'string' && /^[\w-]+$/.test(text) ? text : undefined;
  } catch {
    return undefined;
  }
}

/** Scans a code that can be exchanged for goods, and shows these. */
export function useExchangeCode() {
  const page = usePage();
  return once(async () => {
    const text = await device.scanner.scan();
    if (text === undefined) return;
    const codeId = codeIdOf(text);
    if (!codeId) return toast('兑换码无效');
    const answer = await getGoodsExchangeCode(codeId);
    // The user may have left during the request; the details must not open on top of another page.
    if (!answer.ok || pages.stack.at(-1) !== page) return;
    const { specificationId, isHeadquarters, institutions } = answer.result;
    await pages.push('/pages/exchange-detail/exchange-detail', {
      codeId,
      specificationId,
      isHeadquarters,
      institutions: JSON.stringify(institutions),
    });
  });
}
