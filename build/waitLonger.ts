import { vi } from 'vitest';

// All tests share the processor, and a second is soon over.
const { waitFor } = vi;
vi.waitFor = (run, options = 15_000) => waitFor(run, options);
