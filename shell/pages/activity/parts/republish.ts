import { modal } from '#shell/lib/messages';

/** A work takes the place of the one before it, and of all that it has won. */
export const confirmRepublish = (): Promise<boolean> =>
  modal({
    content:
      '您已发布了一个视频，再次发布将覆盖原先的视频，且原先视频的点赞、评论和热力值将清空，确定要重新发布视频吗？',
    cancel: '取消',
  });
