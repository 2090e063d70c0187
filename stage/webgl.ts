import 'pixi.js/unsafe-eval'; // works where the page's policy forbids code made from text

export { WebGLRenderer } from 'pixi.js';
