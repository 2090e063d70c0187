import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

/** The server's end of a web socket, for texts below 64 kB. */
export interface Channel {
  send(text: string): void;
  onText(run: (text: string) => void): void;
  close(): void;
  onClose(run: () => void): void;
}

/** Who speaks on which path, and hears what follows it there. */
const channels: [path: string, open: (channel: Channel, rest: string, query: URLSearchParams) => void][] = [
  ['/api/push/', askWhetherAlive],
  ['/api/sibling', giveLessons],
];

/** The push channel sends the child's id now and then, and expects it back. */
function askWhetherAlive(channel: Channel, studentId: string) {
  let isAlive = true;
  const ask = () => {
    if (!isAlive) return channel.close();
    isAlive = false;
    channel.send(studentId);
  };
  const timer = setInterval(ask, 30_000);
  channel.onText((text) => (isAlive = text === studentId.toLowerCase()));
  channel.onClose(() => clearInterval(timer));
  ask();
}

/** The maker's other learning app gives the child two lessons, one after the other. */
function giveLessons(channel: Channel, _rest: string, query: URLSearchParams) {
  const courses = [0, 1];
  const next = () => {
    const course = courses.shift();
    const [StudentStatus, CourseId] = course === undefined ? [2, 0] : [1, course];
    channel.send(`{'StudentStatus':${StudentStatus},'CourseId':${CourseId}}`);
  };
  channel.onText(next);
  if (query.get('username')) next();
  else channel.close();
}

/** For the "upgrade" event of the server. */
export function answerSocket(request: IncomingMessage, stream: Duplex): void {
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost');
  const found = channels.find(([path]) => pathname.startsWith(path));
  if (!found) return; // the development server has sockets of its own
  const key = `${request.headers['sec-websocket-key']}258EAFA5-E914-47DA-95CA-C5AB0DC85B11`;
  const accept = createHash('sha1').update(key).digest('base64');
  stream.write(
    `HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: ${accept}\r\n\r\n`,
  );
  found[1](channelOver(stream), decodeURIComponent(pathname.slice(found[0].length)), searchParams);
}

const textFrame = 0x81;
const closeFrame = 0x88;

function channelOver(stream: Duplex): Channel {
  let hear = (_text: string) => {};
  let rest = Buffer.alloc(0);
  const close = () => void stream.end(Buffer.from([closeFrame, 0]));
  stream.on('error', () => stream.destroy());
  stream.on('data', (data: Buffer) => {
    rest = Buffer.concat([rest, data]);
    for (let frame = firstFrame(rest); frame; frame = firstFrame(rest)) {
      rest = rest.subarray(frame.end);
      if (frame.kind === closeFrame) close();
      else if (frame.kind === textFrame) hear(frame.text);
    }
  });
  return {
    send(text) {
      const body = Buffer.from(text);
      const { length } = body;
      const size = length < 126 ? [length] : [126, length >> 8, length & 255];
      if (stream.writable) stream.write(Buffer.concat([Buffer.from([textFrame, ...size]), body]));
    },
    onText(run) {
      hear = run;
    },
    close,
    onClose: (run) => void stream.on('close', run),
  };
}

/** What a browser sends is masked. Nothing as long as part of the frame is missing. */
function firstFrame(data: Buffer) {
  if (data.length < 2) return undefined;
  const short = data[1] & 127;
  const start = short === 126 ? 8 : 6;
  if (data.length < start) return undefined;
  const end = start + (short === 126 ? data.readUInt16BE(2) : short);
  if (data.length < end) return undefined;
  const mask = data.subarray(start - 4, start);
  const body = data.subarray(start, end).map((byte, i) => byte ^ mask[i % 4]);
  return { kind: data[0], text: Buffer.from(body).toString(), end };
}
