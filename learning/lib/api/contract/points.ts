import { get, gives, type Id, none, post, record } from '#shell/lib/api/calls';
import { counted } from './counted.ts';
import { quiet } from './quiet.ts';

export interface Points {
  /** Coins to spend. */
  score: number;
  /** All coins ever earned; they make the level. */
  totalScore: number;
  star: number;
  /** Today's sign-in is done. */
  isSigned: boolean;
  /** Days signed in without a gap. */
  continuousDays: number;
}

export interface Exchange {
  coins: number;
  createTime: string;
}

/** One page of a list, and how many rows there are in all. */
export interface Listed<Row> {
  count: number;
  listData: Row[];
}

/** Pages are counted from 1. */
export const pageOf = (num: number, size = 10) => ({ num, size });

const fetchUserPoints = get('points', none, gives<Points>('score'), quiet);

export const points = {
  fetchUserPoints,
  /** The coins of today; 0 when it was done before. */
  signInToday: counted(
    post('points/sign', none, gives<number>()),
    { points: fetchUserPoints },
    (before, { points }) => (points.isSigned ? points.score - before.points.score : undefined),
  ),
  /** `score`: the coins for it; 0 when today's were given out. */
  reportShare: counted(
    post('share', record<{ id?: Id }>, gives<{ score: number }>('score')),
    { points: fetchUserPoints },
    (before, { points }) =>
      points.score > before.points.score ? { score: points.score - before.points.score } : undefined,
  ),
  exchangeForGift: counted(
    post('gifts', (coins: number) => ({ coins }), gives<Exchange>('createTime')),
    { gifts: get('gifts', () => pageOf(1), gives<Listed<Exchange>>('listData')) },
    (before, { gifts }) => (gifts.count > before.gifts.count ? gifts.listData[0] : undefined),
  ),
  fetchExchangeHistory: get('gifts', pageOf, gives<Listed<Exchange>>('listData')),
};
