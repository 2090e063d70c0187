/** What goes wrong with a call, to see what the app makes of it. */
export interface Trouble {
  /** The server says no, with this text. */
  refuse?: string;
  /** With another code than 400. */
  code?: number;
  /** Milliseconds until the answer. */
  late?: number;
  /** The answer gets lost, after the work is done. */
  lost?: boolean;
  /** Not even the request arrives. */
  offline?: boolean;
}

const troubles = new Map<string, Trouble>();

/** Makes a call go wrong until `calm`, by its place in the contract, such as "user.getCoins"; "*" is all. */
export const disturb = (call: string, trouble: Trouble): void => {
  troubles.set(call, trouble);
};
export const calm = (): void => troubles.clear();

/** What the address of the app asks of the demo server, such as "late" for `?update=late`. */
export function wishOf(request: Request, name: string): string {
  const address = request.headers.get('referer');
  return address ? (new URL(address).searchParams.get(name) ?? '') : '';
}

/** What the app's address asked for last. The pages in its web views don't tell from where they are opened. */
let asked = '';

/**
 * While developing, the address of the app can ask for trouble:
 * `?trouble=user.getCoins:lost,home.getIndex:late=3000,account.login:refuse=账号已停用,*:code=500`
 */
function fromAddress(request: Request, call: string): Trouble | undefined {
  if (request.headers.get('referer')) asked = wishOf(request, 'trouble');
  for (const wish of asked.split(',')) {
    const [name, what = ''] = wish.split(':');
    const [kind, value = ''] = what.split('=');
    if (name !== call && name !== '*') continue;
    if (kind === 'lost' || kind === 'offline') return { [kind]: true };
    if (kind === 'late') return { late: Number(value) || 5000 };
    if (kind === 'refuse') return { refuse: value || '服务暂时不可用' };
    if (kind === 'code') return { refuse: '', code: Number(value) };
  }
  return undefined;
}

export const troubleWith = (call: string, request: Request): Trouble =>
  troubles.get(call) ?? troubles.get('*') ?? fromAddress(request, call) ?? {};
