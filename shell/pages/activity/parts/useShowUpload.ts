import { ref } from 'vue';
import type { PickFrom } from '#device';
import { getUploadUrl } from '#shell/lib/api/activity';
import { getLegalText } from '#shell/lib/api/legalText';
import type { UploadTicket } from '#shell/lib/api/video';
import { toast } from '#shell/lib/messages';
import { onShow } from '#shell/page';
import { useFetched, useWorkUpload } from '#shell/use';
import { confirmRepublish } from './republish.ts';

interface Options {
  /** The stage. Without one the server chooses. */
  tagId?: number;
  /** The learner has a work there already. */
  replaces: boolean;
  /** The server has to agree with the description first. */
  checksText?: boolean;
  videoTitle?: string;
  from?: PickFrom;
  megabytes?: number;
}

/** The film that a learner publishes for a talent show. */
export function useShowUpload({ tagId, replaces, checksText, videoTitle, ...film }: Options) {
  const work = useWorkUpload(film);
  const description = ref('');

  const ticket = useFetched<UploadTicket>(async () => {
    const answer = await getUploadUrl(tagId);
    if (answer.ok && answer.message) toast(answer.message);
    return answer;
  });
  onShow(() => ticket.fetch());

  /** Tells whether the server has taken it. All that was chosen and written stays when not. */
  async function publish(): Promise<boolean> {
    if (replaces && !(await confirmRepublish())) return false;
    if (checksText && !(await getLegalText(description.value)).ok) return false;
    const found = ticket.value ?? (await ticket.fetch());
    if (!found) return false;
    const texts = { description: description.value, videoTitle: videoTitle ?? found.videoTitle };
    return work.upload(found, texts);
  }
  return { work, description, publish };
}
