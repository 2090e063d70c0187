export { default } from '../context-clues/sample-lesson';
