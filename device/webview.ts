export { hostPageOf } from './browser/webview.ts';
export { default as WebView } from './WebView.vue';
