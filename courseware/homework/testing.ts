import { onTestFinished, vi } from 'vitest';
import { device } from '#device';

/** A server that scores each take with the next answer; without one it never has a score. */
export function scoreTakes(...answers: object[]): void {
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  const server = vi
    .spyOn(window, 'fetch')
    .mockImplementation(async () => Response.json(answers.shift() ?? null));
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"evalId":"e"}' });
  onTestFinished(() => {
    server.mockRestore();
    window.applicationInfo = window.xyToken = undefined;
  });
}
