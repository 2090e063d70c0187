/*
 * Makes the function that fills the shopping cart from its contract.
 */
import { functionsOf } from './client.ts';
import { cart } from './contract/order.ts';

export const { addToShoppingCart } = functionsOf(cart);
