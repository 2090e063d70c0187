import vue from '@vitejs/plugin-vue';
import { playwright } from '@vitest/browser-playwright';
import { existsSync, readdirSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { findChromium } from './build/chromium.ts';
import { ClosingLine } from './build/closingLine.ts';
import { fontFiles } from './build/fontFiles.ts';
import { pixiParts } from './build/pixiParts.ts';
import { rpx } from './build/rpx.ts';
import { vantStyles } from './build/vantStyles.ts';
import { videoDecoder } from './build/videoDecoder.ts';
import { demoServer } from './demo/plugin.ts';

const hosts = 'hybrid/html/';
const pages = [
  'index.html',
  'play.html',
  'phone.html',
  ...(existsSync(hosts) ? readdirSync(hosts) : [])
    .filter((file) => file.endsWith('.html'))
    .map((file) => hosts + file),
].filter((file) => existsSync(file));

/** What the tabs of the app are made of. */
const tabParts =
  /[\\/]components[\\/](Avatar|BookCard|Carousel|CourseCard|Cover|FilmCard|ISwiper|LoadFailed|PagedList|Stars|TopInfo|WorkItem|XyTabs)\.vue/;
/** The little that a page needs before an activity is started, and what nearly all activities are made of. */
const beforeEngine =
  /[\\/](stage[\\/](files|renderer)|courseware[\\/]framework[\\/](core[\\/]fonts|device|data|plugins[\\/]exitUtil|util[\\/]toast))/;
const engineParts = /[\\/](stage|courseware[\\/](flow|framework))[\\/]/;
/**
 * What nearly every page needs comes in a few files: dozens of small ones load slower and pack worse. Lessons
 * need the device layer alone.
 */
const startTogether = [
  { name: 'vue', test: /node_modules[\\/](@vue|pinia)[\\/]|plugin-vue:export-helper/, priority: 2 },
  { name: 'device', test: /[\\/]device[\\/]/, priority: 2, minShareCount: 6 },
  { name: 'shell', test: /[\\/]shell[\\/](lib|page|store|use)[\\/]/, priority: 1, minShareCount: 20 },
  { name: 'tabs', test: tabParts, minShareCount: 2 },
  { name: 'lessons', test: beforeEngine, priority: 1 },
  { name: 'engine', test: engineParts, minShareCount: 20 },
];

export default defineConfig({
  base: './',
  cacheDir: process.env.VITE_CACHE, // several servers of one working copy need a cache each
  appType: 'mpa', // a missing host page is missing: the shell must not open inside itself
  plugins: [vue(), vantStyles(), fontFiles(), pixiParts(), videoDecoder(), demoServer()],
  css: { postcss: { plugins: [rpx()] } },
  build: { rolldownOptions: { input: pages, output: { codeSplitting: { groups: startTogether } } } },
  // All that is found later makes the server reload the page while somebody uses it.
  optimizeDeps: {
    exclude: ['@cycjimmy/jsmpeg-player'], // passes through `videoDecoder`
    include: [
      'pixi.js',
      'pixi.js/graphics',
      'pixi.js/sprite-tiling',
      'pixi.js/unsafe-eval',
      '@tweenjs/tween.js',
      'vue',
      'vue-router',
      'pinia',
      'vant',
      'vant/es/*/style/index.mjs',
      '@vant/area-data',
      '@vant/use',
      'dayjs',
      'dayjs/plugin/utc',
      'decimal.js',
      'dompurify',
      'vue-advanced-cropper',
    ],
  },
  test: {
    silent: 'passed-only',
    reporters: ['default', new ClosingLine()],
    projects: [
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['{stage,device,courseware,shell,learning}/**/*.test.ts'],
          testTimeout: 60_000,
          expect: { poll: { timeout: 15_000 } }, // all tests share the processor
          setupFiles: 'build/waitLonger.ts',
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 1024, height: 768 },
            provider: playwright({
              launchOptions: {
                executablePath: findChromium(),
                args: [
                  '--autoplay-policy=no-user-gesture-required',
                  '--use-fake-ui-for-media-stream',
                  '--use-fake-device-for-media-stream',
                ],
              },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        extends: true,
        test: {
          name: 'node',
          include: ['{build,demo,tests}/**/*.test.ts'],
          environment: 'node',
          testTimeout: 60_000,
        },
      },
    ],
  },
});
