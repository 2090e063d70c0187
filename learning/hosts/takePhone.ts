import { device } from '#device';
import { modal } from '#shell/lib/messages';

/** Gives the web app the phone's whole screen and its back key, and asks for the microphone. */
export async function takePhone(): Promise<void> {
  await device.ready;
  if (!device.native) return; // a browser does all this by itself
  device.screen.fullScreen(true);
  device.keys.onBack(() => device.webview.goBack() || device.app.quit());
  if (device.app.info.platform !== 'android') return;
  const consent = await device.permissions.ask('microphone');
  if (consent === 'denied') await modal({ content: '请在设置里面打开星芽乐园的录音权限' });
  if (consent === 'undecided') await modal({ content: '录音权限获取失败' });
}
