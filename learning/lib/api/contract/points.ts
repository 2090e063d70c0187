import { get, gives, type Id, none, post, record } from '#shell/lib/api/calls';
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

export const points = {
  fetchUserPoints: get('points', none, gives<Points>(), quiet),
  /** The coins of today; 0 when it was done before. */
  signInToday: post('points/sign', none, gives<number>()),
  /** `score`: the coins for it; 0 when today's were given out. */
  reportShare: post('share', record<{ id?: Id }>, gives<{ score: number }>()),
  exchangeForGift: post('gifts', (coins: number) => ({ coins }), gives<Exchange>()),
  fetchExchangeHistory: get('gifts', pageOf, gives<Listed<Exchange>>()),
};
