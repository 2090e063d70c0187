import type { ShowComment, ShowWork } from '#shell/lib/api/activity';
import type { Work } from '#shell/lib/api/video';
import { account } from '../../account.ts';
import { Refused } from '../serve.ts';
import { type Child, hannah } from './child.ts';
import { createIslandBooks } from './island.ts';
import { createOrders } from './orders.ts';
import { createShowComments, createShowWorks } from './talentShow.ts';
import { createComments, createWorks, type PostedComment } from './works.ts';

const minutes = 60_000;
const sessionLength = 30 * minutes;

/** All that the demo server remembers. It starts the same each time. */
export class World {
  readonly children: Child[] = [hannah(account.userName, account.password)];
  works: Work[] = createWorks();
  comments: PostedComment[] = createComments(this.works);
  /** How the stages of the annual talent show stand: sign-up, two selections, final. */
  showStages = ['2', '2', '1', '0'];
  showWorks: ShowWork[] = createShowWorks();
  showComments: (ShowComment & { videoId: string })[] = createShowComments(this.showWorks);
  readonly islandBooks = createIslandBooks();
  /** Phone numbers to which a code was sent. */
  readonly codesSent = new Set<string>();
  /** Recordings and videos that are being worked on, by their id. */
  readonly jobs = new Map<string, { looks: number; result: object }>();
  /** Pictures, videos and recordings that were sent, by their place below "/api/files/sent/". */
  readonly files = new Map<string, Blob>();
  /** Covers that an upload takes the place of, by the key of its form. */
  readonly replacedCovers = new Map<string, string>();
  /** Somebody has fetched the newer app that was offered. */
  updated = false;
  /** Access tokens given out before this time count as expired. */
  private tokensFrom = 0;
  private lastId = 90_000;

  constructor() {
    const [child] = this.children;
    child.orders = createOrders(child);
  }

  nextId(): number {
    return ++this.lastId;
  }

  /** Keeps a file and tells its address. */
  keep(file: Blob, name = String(this.nextId())): string {
    this.files.set(name, file);
    return `/api/files/sent/${name}`;
  }

  /** A pair for a child. Tokens tell all by themselves, so they outlive a restart of the server. */
  tokensFor({ studentId }: Child) {
    const time = Date.now();
    return {
      accessToken: `access.${studentId}.${time}.${this.nextId()}`,
      refreshToken: `refresh.${studentId}.${time}`,
    };
  }

  /** Lets all access tokens expire. */
  expireTokens(): void {
    this.tokensFrom = Date.now() + 1;
  }

  /** The child whose token a request carries; nobody without one. */
  visitor(request: Request): Child | undefined {
    const [, token] = (request.headers.get('authorization') ?? '').split(' ');
    if (!token) return undefined;
    const [kind, studentId, time] = token.split('.');
    const child = this.children.find((one) => one.studentId === studentId);
    const isFresh = Number(time) >= this.tokensFrom && Date.now() - Number(time) < sessionLength;
    if (kind !== 'access' || !child || !isFresh) throw new Refused('登录已过期，请重新登录', 401);
    return child;
  }

  /** The same for what needs a login. */
  child(request: Request): Child {
    const child = this.visitor(request);
    if (!child) throw new Refused('请先登录', 401);
    return child;
  }

  childByPhone(mobile: string): Child | undefined {
    return this.children.find(({ info }) => info.mobile === mobile);
  }

  /** Checks a code that was sent by SMS. */
  checkCode(mobile: string, code: string | undefined): void {
    if (!this.codesSent.has(mobile)) throw new Refused('请先获取验证码');
    if (code !== account.code) throw new Refused('验证码错误');
    this.codesSent.delete(mobile);
  }
}
