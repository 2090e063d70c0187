import { getActivityDetail, type TalentShow } from '#shell/lib/api/activity';
import { toast } from '#shell/lib/messages';
import { useFetched } from '#shell/use';

/** How the annual show stands. Nobody else tells the user when that can't be read. */
export const useTalentShow = () =>
  useFetched<TalentShow>(async () => {
    const answer = await getActivityDetail();
    if (!answer.ok) toast('网络无响应，请稍后重试');
    return answer;
  });
