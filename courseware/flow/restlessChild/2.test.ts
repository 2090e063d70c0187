/*
 * Runs the restless child on activities 1, 7, 13 and so on.
 */
import { playShare } from './playShare';

playShare(2);
