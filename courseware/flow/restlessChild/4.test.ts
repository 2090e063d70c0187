/*
 * Runs the restless child on activities 3, 9, 15 and so on.
 */
import { playShare } from './playShare';

playShare(4);
