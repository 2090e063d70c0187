import { computed } from 'vue';
import type { Id } from '#shell/lib/api/calls';
import { getVideoDetail, getVideoDetailList, getVideoNext, type Work } from '#shell/lib/api/video';
import { useFetched, usePager } from '#shell/use';

/** What the list showed from which the user came. */
interface Selection {
  QueryType: Id;
  SortType: Id;
  Keywords: string;
  TagId: string;
  StudentId: string;
  InstitutionId: string;
}

/** A work and those that follow it: first the others of the selection, then what the server goes on with. */
export function useWorks(videoId: string, selection: Selection) {
  const first = useFetched(() => getVideoDetail(videoId));
  /** So many pages the selection had; nothing until its end is known. */
  let pagesOfSelection: number | undefined;

  const following = usePager<Work>({
    key: 'videoId',
    size: 10,
    end: 'empty',
    async load(page, PageSize) {
      const query = { ...selection, VideoId: videoId, VideoType: first.value?.videoType, PageSize };
      if (pagesOfSelection === undefined) {
        const more = { TagIds: selection.TagId, Function: 2, PageIndex: page };
        const answer = await getVideoDetailList({ ...query, ...more });
        if (!answer.ok || answer.result.length) return answer;
        pagesOfSelection = page - 1;
      }
      return getVideoNext({ ...query, PageIndex: page - pagesOfSelection });
    },
  });

  const works = computed(() => {
    const { value } = first;
    return value ? [value, ...following.rows.filter((work) => work.videoId !== value.videoId)] : [];
  });
  /** Gives the first work; the others follow. */
  async function open() {
    const work = await first.fetch();
    if (work) void following.restart();
    return work;
  }
  return { first, following, works, open };
}
