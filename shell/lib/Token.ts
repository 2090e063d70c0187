/*
 * Decides how a request ends that the server answered with 401: sent again, failed, or given up
 * for the login page. `refresh` compares the token that the request carried with the one in the
 * session, and renews the pair only if they are the same. Requests share `refreshing` and
 * `leaving`, so they must go through one instance of `Token`.
 */
import { settings } from '#settings';
import { pages } from '#shell/page';
import { address } from '#shell/page/query';
import type { Tokens } from './api/contract/account.ts';
import { bodyOf, exchange, HttpFailure } from './api/exchange.ts';
import type { Outcome, SentRequest } from './api/http.ts';
import { session, type TokenInfo } from './api/session.ts';
import { delay } from './helpers.ts';
import { toast } from './messages.ts';

const loginPage = '/pages/account/Login';
/** The app's longest wait for a server. */
const longest = 60_000;

const loggedOut: Outcome = { message: '', shown: true, settles: { value: undefined } };

/** Deals with requests that were answered 401: one renewal of the token pair serves them all. */
export class Token {
  /** A renewal is under way. */
  refreshing = false;
  /** The login page is on its way, after a refused renewal behind the tab host. */
  private leaving = false;

  constructor(private readonly replay: (request: SentRequest) => Promise<Outcome>) {}

  getAccessToken(): string | undefined {
    return session().tokenInfo.accessToken;
  }

  getRefreshToken(): string | undefined {
    return session().tokenInfo.refreshToken;
  }

  updateTokenInfo({ refreshToken, accessToken }: TokenInfo): void {
    session().updateTokenInfo({ refreshToken, accessToken });
  }

  async refresh({ request }: { request: SentRequest }): Promise<Outcome> {
    const refreshToken = this.getRefreshToken();
    if (!refreshToken) {
      this.login('redirect');
      return loggedOut;
    }
    const sentWith = request.headers.Authorization;
    // A request sent with token A while the session already holds B needs no renewal, only a
    // repeat. No await lies between this check and `refreshing = true`, so two requests can't both
    // start one.
    if (this.refreshing || sentWith !== `Bearer ${this.getAccessToken() ?? ''}`) {
      await delay(500);
      return this.replay(request);
    }
    if (request.refreshed) {
      toast('请求错误');
      return { message: '请求错误', shown: true, settles: { reason: '请求错误' } };
    }

    this.refreshing = true;
    const answer = await exchange({
      method: 'POST',
      url: address('account/token/refresh', { refreshToken }),
      baseURL: settings.XY,
      timeout: longest,
    });
    this.refreshing = false;
    // Without an answer nothing is known about the tokens, so they stay and a later 401 can try
    // again.
    if (answer instanceof HttpFailure) return { message: '', shown: false, settles: { value: answer } };

    const { code, result } = bodyOf<Tokens>(answer.data);
    if (code !== 200 || !result) {
      // Set before the logout, so that requests which find no refresh token meanwhile don't open
      // the page themselves; cleared in the callback, or `login` would return at once.
      this.leaving = true;
      session().handleLogout(() => {
        this.leaving = false;
        this.login('push');
      });
      return loggedOut;
    }
    this.updateTokenInfo(result);
    // The mark ends the cycle: another 401 with the new token fails above.
    const outcome = await this.replay({ ...request, refreshed: true });
    if (!('reason' in outcome.settles)) return outcome;
    const value = new Error('The repeated request failed', { cause: outcome.settles.reason });
    return { ...outcome, settles: { value } };
  }

  /** Opens the login page once, however many requests need it. */
  private login(how: 'push' | 'redirect'): void {
    if (this.leaving) return;
    this.leaving = true;
    void pages
      .settled()
      .then(() => pages.stack.at(-1)?.path === loginPage || pages[how](loginPage))
      .finally(() => {
        this.leaving = false;
      });
  }
}
