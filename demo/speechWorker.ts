// Runs in threads of its own: making a phrase takes 50 ms or more. Imports nothing but Node's own modules.
import { parentPort, workerData } from 'node:worker_threads';

/**
 * The module arrives compiled, so an order only has to make an instance of it.
 */
const { program: flite }: { program: WebAssembly.Module } = workerData;

// The job number goes back with the file or the error, so that the asker can match the answer to
// its order.
parentPort?.on('message', ({ job, order }: { job: number; order: string[] }) => {
  try {
    parentPort?.postMessage({ job, file: speak(order) });
  } catch (error) {
    parentPort?.postMessage({ job, error: String(error) });
  }
});

/**
 * Runs the speech program, which is made for a command line: text in by arguments, a WAV file out. It gets
 * the few system calls that it needs, with a file in memory.
 */
function speak(args: string[]): Uint8Array {
  const ascii = (text: string) => new TextEncoder().encode(text);
  // The program expects C strings, so each argument ends in a zero byte, which counts in the
  // lengths reported below.
  const argv = ['flite', ...args, '-o', '/o/w.wav'].map((arg) => ascii(`${arg}\0`));
  const file = 4;
  // Numbers 0 to 2 are the standard streams; the folder given from the start follows them.
  const folder = 3;
  // One shared object, so that a normal end can be told from a failure by identity.
  const exit = new Error('exit');
  let written = new Uint8Array(1 << 16);
  let size = 0;
  let position = 0;

  const write = (bytes: Uint8Array) => {
    // Grows to twice what is needed: 1000 bytes more at position 65536 make a buffer of 133072.
    if (position + bytes.length > written.length) {
      const longer = new Uint8Array(2 * (position + bytes.length));
      longer.set(written);
      written = longer;
    }
    written.set(bytes, position);
    position += bytes.length;
    // Writing again near the start, after a seek, must not shorten the file.
    size = Math.max(size, position);
  };
  let memory: WebAssembly.Memory;
  // Made anew for each use, because a memory that grows leaves views of its old buffer useless.
  const view = () => new DataView(memory.buffer);
  const bytes = () => new Uint8Array(memory.buffer);

  const calls = {
    args_sizes_get(count: number, length: number) {
      view().setUint32(count, argv.length, true);
      view().setUint32(
        length,
        argv.reduce((sum, arg) => sum + arg.length, 0),
        true,
      );
      return 0;
    },
    args_get(pointers: number, texts: number) {
      for (const arg of argv) {
        // Pointers lie four bytes apart, while the texts follow each other without gaps.
        view().setUint32(pointers, texts, true);
        bytes().set(arg, texts);
        pointers += 4;
        texts += arg.length;
      }
      return 0;
    },
    clock_time_get(_clock: number, _precision: bigint, time: number) {
      view().setBigUint64(time, 0n, true);
      return 0;
    },
    fd_close: () => 0,
    fd_fdstat_set_flags: () => 0,
    fd_fdstat_get(fd: number, at: number) {
      bytes().fill(0, at, at + 24);
      // The kinds of WASI: 3 is a directory, 2 a character device, 4 a regular file. The bytes set
      // to 255 below grant all rights.
      view().setUint8(at, fd === folder ? 3 : fd < folder ? 2 : 4);
      bytes().fill(255, at + 8, at + 24);
      return 0;
    },
    fd_prestat_get(fd: number, at: number) {
      // 8 means a bad descriptor, which tells the program that there are no more folders.
      if (fd !== folder) return 8;
      view().setUint8(at, 0);
      view().setUint32(at + 4, 2, true);
      return 0;
    },
    fd_prestat_dir_name(_fd: number, at: number) {
      bytes().set(ascii('/o'), at);
      return 0;
    },
    fd_read(_fd: number, _parts: number, _count: number, read: number) {
      // Zero bytes read means the end of the input.
      view().setUint32(read, 0, true);
      return 0;
    },
    fd_seek(_fd: number, by: bigint, from: number, at: number) {
      // The offset counts from the start, the current position or the end, for 0, 1 and 2.
      position = Number(by) + [0, position, size][from];
      view().setBigUint64(at, BigInt(position), true);
      return 0;
    },
    fd_write(fd: number, parts: number, count: number, done: number) {
      let total = 0;
      for (; count--; parts += 8) {
        const start = view().getUint32(parts, true);
        const length = view().getUint32(parts + 4, true);
        // What goes to other descriptors is dropped but still counted as written, so the program
        // carries on.
        if (fd === file) write(bytes().subarray(start, start + length));
        total += length;
      }
      view().setUint32(done, total, true);
      return 0;
    },
    path_open(...values: (number | bigint)[]) {
      // The ninth argument is the address where the new descriptor belongs. Whatever the path, it
      // is the one file in memory.
      view().setUint32(Number(values[8]), file, true);
      return 0;
    },
    proc_exit(code: number) {
      // Throwing is the way out of the running program, even when it ends well.
      throw code ? new Error(`speech failed: ${code}`) : exit;
    },
  };

  const { memory: given, _start: run } = new WebAssembly.Instance(flite, { wasi_snapshot_preview1: calls })
    .exports;
  if (!(given instanceof WebAssembly.Memory) || typeof run !== 'function')
    throw new Error('The speech program has another form than expected.');
  // Has to be set before the run, as the calls above reach the program's memory through it.
  memory = given;
  try {
    run();
  } catch (error) {
    if (error !== exit) throw error;
  }
  // The buffer is mostly longer than the file, so only the written part is copied out.
  return written.slice(0, size);
}
