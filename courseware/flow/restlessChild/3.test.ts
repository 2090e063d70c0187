/*
 * Runs the restless child on activities 2, 8, 14 and so on.
 */
import { playShare } from './playShare';

playShare(3);
