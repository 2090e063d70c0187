import { ref } from 'vue';
import { getTags } from '#shell/lib/api/video';
import { globalData } from '#shell/store';

/** The names of all topics by their id. */
export function useTopicNames() {
  const names = ref<Record<string, string>>({ ...globalData.studentShowTags });
  void getTags(0).then((answer) => {
    if (answer.ok) names.value = Object.fromEntries(answer.result.map(({ id, tagName }) => [id, tagName]));
  });
  return names;
}

/** The ids of a work's topics. */
export const topicsOf = ({ tagIds }: { tagIds?: string }): string[] =>
  tagIds?.split(',').filter(Boolean) ?? [];
