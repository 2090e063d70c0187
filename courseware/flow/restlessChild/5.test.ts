/*
 * Runs the restless child on activities 4, 10, 16 and so on.
 */
import { playShare } from './playShare';

playShare(5);
