/*
 * Checks that trouble written into the app's address, which reaches the server as the referer,
 * hits the calls it names and spares the others.
 */
import { expect, test } from 'vitest';
import { answer } from './index';

const ask = (trouble: string, path: string) =>
  answer(
    new Request(`http://localhost/api/${path}`, {
      headers: { referer: `http://localhost/?trouble=${encodeURIComponent(trouble)}` },
    }),
  );

test('the address of the app can ask for trouble with one call or all', async () => {
  const wish = 'mall.getMallIndexData:refuse=商城正在维护,home.getIndex:lost';
  expect(await (await ask(wish, 'xy/mall/index')).json()).toEqual({ code: 400, message: '商城正在维护' });
  expect((await ask(wish, 'xy/index?0.1')).type).toBe('error');
  expect(await (await ask(wish, 'xy/index/config')).json()).toMatchObject({ code: 200 });
  // The star matches whatever call is made; without `refuse` the message is empty, so only the
  // code is compared.
  expect(await (await ask('*:code=500', 'xy/index/config')).json()).toMatchObject({ code: 500 });
});
