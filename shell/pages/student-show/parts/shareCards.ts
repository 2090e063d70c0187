import type { Share } from '#device';
import { settings } from '#settings';
import type { Work } from '#shell/lib/api/video';
import { BASE_URL_SHARE, MINIPROGRAM, SHARE_TYPE } from '#shell/lib/config';
import { address } from '#shell/page';

type Card = Omit<Share, 'scene'>;

/** A show work goes to a chat as a card of the mini program, and to the moments as a poster. */
export const showCard = ({ videoId, videoCover }: Work, scene: string): Card | undefined =>
  scene === SHARE_TYPE.friend
    ? {
        type: 5,
        imageUrl: videoCover,
        miniProgram: {
          id: MINIPROGRAM.id,
          path: address(MINIPROGRAM.videoPage, { id: videoId }),
          type: 0,
          webUrl: settings.makerPage,
        },
      }
    : undefined;

/** A dubbing is shared as a link to its page. */
export const dubbingCard = ({ videoId, fullName }: Work, title: string, more: Card): Card => ({
  type: 0,
  title: `${fullName}的配音作品——${title}`,
  href: address(`${BASE_URL_SHARE}/pages/student-show/work-detail/work-detail`, { videoId }),
  ...more,
});
