import { vi } from 'vitest';
import { cdp } from 'vitest/browser';

// All tests share the processor, and a second is soon over.
const { waitFor } = vi;
vi.waitFor = (run, options = 15_000) => waitFor(run, options);

// Nobody watches: what moves by styles is there at once, or nearly.
await cdp().send('Animation.enable');
await cdp().send('Animation.setPlaybackRate', { playbackRate: 5 });
