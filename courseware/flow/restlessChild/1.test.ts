/*
 * Runs the restless child on activities 0, 6, 12 and so on.
 */
import { playShare } from './playShare';

playShare(1);
