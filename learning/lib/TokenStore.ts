import { device } from '#device';
import { exchange, HttpFailure } from '#shell/lib/api/exchange';
import { useStore } from '../store/index.ts';
import { addressOf } from './api/address.ts';
import { account, type TokenPair } from './api/contract/account.ts';
import { getLocalItem, getSessionItem, setLocalItem, setSessionItem } from './storage.ts';

/** Gets a new pair for one that has run out, and tells the shell. Rejects with the server's failure. */
export async function renewPair(refreshToken: string): Promise<TokenPair> {
  const { method, path, args } = account.refreshTokens;
  const answer = await exchange<TokenPair>({
    method,
    url: addressOf(path),
    params: args(refreshToken),
    timeout: 5000,
  });
  if (answer instanceof HttpFailure) throw answer;
  const { token: accessToken, refreshToken: next } = answer.data;
  if (!accessToken || !next) throw new HttpFailure(1, 'No token pair'); // a public network may answer
  if (!useStore().envMode)
    device.webview.post({ action: 'update', msg: { refreshToken: next, accessToken } });
  return answer.data;
}

/** The child's token pair. All instances share one storage. */
export class TokenStore {
  /** The pair outlives the web view. */
  isRememer = false;

  constructor() {
    this.init();
  }

  init(): void {
    this.isRememer = localStorage.getItem('refresh_token') !== null;
  }

  getAccessToken(): string | null {
    return getLocalItem('token');
  }

  setAccessToken(token: string): void {
    this.store('token', token);
  }

  getRefreshToken(): string {
    return getSessionItem('refresh_token') ?? getLocalItem('refresh_token') ?? '';
  }

  setRefreshToken(token: string): void {
    this.store('refresh_token', token);
  }

  /** Rejects with the server's failure, which nobody has seen. */
  async refresh(): Promise<string> {
    const refreshToken = this.getRefreshToken();
    if (!refreshToken) throw new HttpFailure(400, 'No refresh token');

    const { token: accessToken, refreshToken: next } = await renewPair(refreshToken);
    this.init();
    this.setAccessToken(accessToken);
    this.setRefreshToken(next);
    return accessToken;
  }

  private store(key: 'token' | 'refresh_token', token: string): void {
    if (this.isRememer) setLocalItem(key, token);
    else setSessionItem(key, token);
  }
}
