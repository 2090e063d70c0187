/*
 * Lays native videos and native views over the page. Places come in as numbers and leave as pixel
 * texts. A video reports its end through one callback, while a view finds the tapped part itself,
 * from the same list of parts it was drawn from.
 */
import type { Place, VideoService, ViewPart, ViewsService } from '../types.ts';
import type { NativePlace, NativeTag, Runtime } from './runtime.ts';

let opened = 0;
/**
 * Videos and views share the counter, so their ids differ: device1, device2 and so on.
 */
const nextId = () => `device${++opened}`;

const inPx = ({ left, top, width, height }: Place): NativePlace => ({
  left: `${left}px`,
  top: `${top}px`,
  width: `${width}px`,
  height: `${height}px`,
});

const whole: NativePlace = { left: '0px', top: '0px', width: '100%', height: '100%' };

/** A video without any control of its own. */
const bare = {
  position: 'absolute',
  controls: false,
  'show-progress': false,
  'show-fullscreen-btn': false,
  'show-play-btn': false,
  'show-center-play-btn': false,
  'enable-progress-gesture': false,
};

export const videoOn = (plus: Runtime): VideoService => ({
  open(source, ended, place) {
    // A page can give a path of its own server; the native player needs the whole address.
    const src = source.startsWith('_') ? source : new URL(source, document.baseURI).href;
    const video = plus.video.createVideoPlayer(nextId(), {
      src,
      ...bare,
      ...(place ? inPx(place) : whole),
    });
    let over = false;
    // Reports at most once: an error after the end is dropped, and so is whatever follows close,
    // which sets the flag before it closes the player.
    const end = (failed: boolean) => {
      if (!over) ended(failed);
      over = true;
    };
    video.addEventListener('ended', () => end(false));
    video.addEventListener('error', () => end(true));
    plus.webview.currentWebview().append(video);
    return {
      play: () => video.play(),
      pause: () => video.pause(),
      // Only the sides given are changed: { left: 10 } sends just { left: '10px' }.
      move: (place) =>
        video.setStyles(Object.fromEntries(Object.entries(place).map(([side, px]) => [side, `${px}px`]))),
      show: (visible) => (visible ? video.show() : video.hide()),
      close() {
        over = true;
        video.close();
      },
    };
  },
});

function tag(part: ViewPart, index: number): NativeTag {
  const shared = { id: `part${index}`, position: inPx(part) };
  if ('image' in part) return { ...shared, tag: 'img', src: part.image };
  const { fill: color, border } = part;
  // Without a border this is undefined, and spreading it below adds nothing.
  const line = border && {
    borderWidth: `${border.width}px`,
    borderColor: border.colour,
    radius: `${border.radius}px`,
  };
  return { ...shared, tag: 'rect', rectStyles: { color, ...line } };
}

/**
 * The right and bottom edges are left out: a part with left 10 and width 50 covers x from 10 up to
 * but not including 60, so neighbours never both match.
 */
const covers = ({ left, top, width, height }: Place, x: number, y: number) =>
  x >= left && x < left + width && y >= top && y < top + height;

export const viewsOn = (plus: Runtime): ViewsService => ({
  open(place, parts) {
    const view = new plus.nativeObj.View(nextId(), inPx(place), parts.map(tag));
    // Searching from the end lets the later part win where two overlap. Parts without a tap are
    // passed over, so they don't block one beneath them.
    view.addEventListener('click', ({ clientX, clientY }) =>
      parts.findLast((part) => part.tap && covers(part, clientX, clientY))?.tap?.(),
    );
    return { show: (visible) => (visible ? view.show() : view.hide()), close: () => view.close() };
  },
});
