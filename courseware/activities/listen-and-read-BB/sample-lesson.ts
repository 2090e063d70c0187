export { default } from '../read-on-my-own/sample-lesson';
