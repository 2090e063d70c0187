/*
 * Starts a real HTTP server on a free port, opens a web socket to it and plays the child's side of
 * the push channel. It answers the first question and leaves the second unanswered, so both
 * outcomes of the server's check are seen.
 */
import { once } from 'node:events';
import { createServer, type IncomingMessage, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { expect, onTestFinished, test, vi } from 'vitest';
import { answerSocket } from './sockets';

/**
 * A masked text frame whose mask is all zero, which leaves the text readable. The length must stay
 * below 126 to fit its seven bits.
 */
const frame = (text: string) =>
  Buffer.concat([Buffer.from([0x81, 0x80 | text.length, 0, 0, 0, 0]), Buffer.from(text)]);

test('the push channel stays open for whom its question reaches', async () => {
  // Only the interval is faked; the short waits below need a real setTimeout.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  const server = createServer().on('upgrade', answerSocket).listen(0);
  onTestFinished(() => {
    vi.useRealTimers();
    server.close();
  });
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  const headers = {
    connection: 'Upgrade',
    upgrade: 'websocket',
    'sec-websocket-key': 'dGhlIHNhbXBsZSBub25jZQ==',
  };
  const call = request({ port, path: '/api/push/20001', headers }).end();
  const [response, socket, head] = await new Promise<[IncomingMessage, Duplex, Buffer]>((resolve) =>
    call.on('upgrade', (...opened) => resolve(opened)),
  );
  expect(response.headers).toMatchObject({ 'sec-websocket-accept': 's3pPLMBiTxaQ9kYGzzhZRbK+xOo=' });

  // Bytes that came along with the handshake count too. As latin1, each byte is one character.
  let heard = head.toString('latin1');
  socket.on('data', (data: Buffer) => (heard += data.toString('latin1')));
  const question = '\x81\x0520001';
  await vi.waitFor(() => expect(heard).toBe(question));
  const answer = frame('20001');
  // Four bytes end in the middle of the mask, so the server has to wait for more.
  socket.write(answer.subarray(0, 4)); // it may come in parts
  await new Promise((resolve) => setTimeout(resolve, 20));
  socket.write(answer.subarray(4));
  await new Promise((resolve) => setTimeout(resolve, 20));
  vi.advanceTimersByTime(30_000);
  await vi.waitFor(() => expect(heard).toBe(question + question));
  // The second question got no answer, so this tick ends the connection instead of asking again.
  vi.advanceTimersByTime(30_000);
  await once(socket, 'end');
});
