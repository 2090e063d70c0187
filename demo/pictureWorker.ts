// Runs in threads of its own: a large picture takes 20 ms. Imports nothing but Node's own modules.
import { createRequire } from 'node:module';
import { parentPort, workerData } from 'node:worker_threads';

const { program, path }: { program: WebAssembly.Module; path: string } = workerData;
const { initWasm, Resvg }: typeof import('@resvg/resvg-wasm') = createRequire(path)('@resvg/resvg-wasm');
await initWasm(program);

parentPort?.on('message', ({ job, order }: { job: number; order: string }) => {
  try {
    parentPort?.postMessage({ job, file: paint(order) });
  } catch (error) {
    parentPort?.postMessage({ job, error: String(error) });
  }
});

/** Turns a drawing into a PNG file. */
function paint(svg: string): Uint8Array {
  const drawing = new Resvg(svg);
  const picture = drawing.render();
  const file = picture.asPng();
  picture.free();
  drawing.free();
  return file;
}
