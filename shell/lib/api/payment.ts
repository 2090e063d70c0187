/*
 * Makes `miravoCoins` callable; its contract sits with the order contract.
 */
import { functionsOf } from './client.ts';
import { payment } from './contract/order.ts';

export const { miravoCoins } = functionsOf(payment);
