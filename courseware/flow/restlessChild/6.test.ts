/*
 * Runs the restless child on activities 5, 11, 17 and so on.
 */
import { playShare } from './playShare';

playShare(6);
