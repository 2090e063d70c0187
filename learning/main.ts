import { takePhone } from './hosts/takePhone.ts';
import { start } from './start.ts';

start('#app');
void takePhone();
