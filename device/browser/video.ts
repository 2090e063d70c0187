/*
 * Lays a video element over the page and returns the controls for it. An `ElementPlayer` does the
 * playing and reports the end to `ended`, while place and visibility are inline styles of the
 * element.
 */
import type { Place, VideoService } from '../types.ts';
import { ElementPlayer } from './player.ts';

const whole = { left: '0', top: '0', width: '100%', height: '100%' };

/**
 * `{ top: 10 }` becomes `{ top: '10px' }`. Sides that aren't given don't appear, so `move` leaves
 * them as they were.
 */
const inPx = (place: Partial<Place>) =>
  Object.fromEntries(Object.entries(place).map(([side, px]) => [side, `${px}px`]));

export const video: VideoService = {
  open(source, ended, place) {
    const element = document.createElement('video');
    element.playsInline = true;
    element.src = source;
    Object.assign(element.style, { position: 'fixed', zIndex: '9990', background: '#000' });
    Object.assign(element.style, place ? inPx(place) : whole);
    document.body.append(element);
    const player = new ElementPlayer(element);
    player.on('ended', ended);
    return {
      play: () => player.play(),
      pause: () => player.pause(),
      move: (place) => void Object.assign(element.style, inPx(place)),
      show: (visible) => void (element.style.visibility = visible ? '' : 'hidden'),
      close() {
        // The player goes first, since a media element can play on after it has left the page.
        player.close();
        element.remove();
      },
    };
  },
};
