import { device } from '#device';
import { pages } from '#shell/page';
import { uploadAvatar } from './api/user.ts';

/** Lets the user cut an avatar out of a picture. The page hears of it by `uAvatarCropper`. */
export const cropAvatar = (temPath: string): Promise<boolean> =>
  pages.push('/pages/avatar-cropper/AvatarCropper', {
    destWidth: 300,
    rectWidth: device.screen.size.width,
    fileType: 'jpg',
    temPath,
  });

/** Gives the address of the picture once the server has it, or nothing when it was not taken. */
export async function sendAvatar(path: string): Promise<string | undefined> {
  const picture = await device.files.asDataUrl(path);
  const answer = picture && (await uploadAvatar(picture));
  return answer && answer.ok ? answer.result : undefined;
}
