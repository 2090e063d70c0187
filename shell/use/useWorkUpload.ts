import { reactive } from 'vue';
import { device, type PickFrom } from '#device';
import type { UploadTicket } from '#shell/lib/api/video';
import { modal, toast } from '#shell/lib/messages';
import { onAppEvent, pages } from '#shell/page';
import { useStore } from '#shell/store';

interface Options {
  from?: PickFrom;
  /** The largest film. */
  megabytes?: number;
}

const megabyte = 1024 * 1024;
const largestPicture = 2 * megabyte;
const coverWidth = 674;
const coverHeight = 380;

export type WorkUpload = ReturnType<typeof useWorkUpload>;

/**
 * The film and the cover of a work, and their way to the server. One object: taken apart, it no longer changes.
 * Whatever goes wrong, both stay chosen, and `upload` can be tried again.
 */
export function useWorkUpload({
  from = 'both',
  megabytes = device.app.info.platform === 'ios' ? 200 : 180,
}: Options = {}) {
  const store = useStore();
  const work = reactive({
    /** Path of the film, or the address of one that is published already. */
    video: '',
    cover: '',
    /** The new cover as a data address; empty until one is cut. */
    imageInfo: '',
    uploading: false,
    chooseVideo,
    chooseCover,
    upload,
  });

  async function chooseVideo() {
    if (work.uploading) return;
    const video = await device.media.pickVideo(from);
    if (!video || work.uploading) return;
    if (video.size <= megabytes * megabyte) work.video = video.path;
    else await modal({ content: '视频过大，无法上传，您可以剪辑后重新上传，或者重新拍摄' });
  }

  /** The cropper page cuts it. */
  async function chooseCover() {
    if (work.uploading) return;
    const picture = await device.media.pickPicture();
    if (!picture || work.uploading) return;
    if (picture.size > largestPicture) {
      await modal({ content: '图片大小必须在2M以内，请重新选择' });
      return;
    }
    await pages.push('/pages/avatar-cropper/AvatarCropper', {
      destWidth: coverWidth,
      destHeight: coverHeight,
      rectWidth: device.screen.size.width,
      videoCover: picture.path,
      fileType: 'jpg',
      temPath: picture.path,
    });
  }
  onAppEvent(
    'uAvatarCropper',
    async (path) => {
      work.cover = path;
      work.imageInfo = (await device.files.asDataUrl(path)) ?? '';
    },
    'loaded',
  );

  /** Tells whether the server has taken the work. The user has seen it when not. */
  async function upload(ticket: UploadTicket, texts: { videoTitle?: string; description: string }) {
    work.uploading = true;
    const { video, cover, imageInfo } = work;
    const { text } = await device.transfer.upload(ticket.url, {
      file: { key: 'file', path: video },
      fields: textsOf({ ...ticket, ...texts, videoUrl: video, coverUrl: cover, imageInfo }),
      headers: { Authorization: `Bearer ${store.tokenInfo.accessToken}` },
    });
    work.uploading = false;
    const accepted = isAccepted(text);
    if (!accepted) toast('视频发布失败');
    return accepted;
  }

  return work;
}

const textsOf = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]));

function isAccepted(text: string): boolean {
  try {
    return JSON.parse(text)?.code === 1;
  } catch {
    return false;
  }
}
