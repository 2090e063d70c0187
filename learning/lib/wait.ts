export { delay as wait } from '#shell/lib/helpers';
