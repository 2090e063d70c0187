/*
 * Joins the sentences from the server with the takes kept in the store. `load` has to come first,
 * as it fills the list that the other functions work on; `keep` and `startAfresh` then change the
 * list and write the progress back.
 */
import { computed, ref } from 'vue';
import { getDubSentence, type SentenceScore } from '#shell/lib/api/dubbing';
import { wordColour, wordTokens } from '#shell/lib/speech';
import { cancatResourcePath } from '#shell/lib/utils';
import { type DubSentence, useStore } from '#shell/store';
import { useFetched } from '#shell/use';

const plainWords = (sentence: string) => wordTokens(sentence).map((word) => ({ word }));
/** Below the first score a word is red, below the second one orange. */
const limits = [30, 60] as const;

/** The sentences of a dubbing, and how far the child has come with them. That outlives the page. */
export function useDubbing(id: string) {
  const store = useStore();
  const key = `id_${id}`;
  const resource = useFetched(() => getDubSentence(id));
  const list = ref<DubSentence[]>([]);
  const current = ref(0);
  const sentence = computed(() => list.value[current.value]);
  const isLast = computed(() => current.value === list.value.length - 1);
  /** What the store holds of this dubbing. */
  const hasProgress = () => Boolean(store.dub.record_list[key]?.length);

  // Copies the record list, so the progress of other dubbings stays. An empty string forgets this
  // one.
  function save(progress: DubSentence[] | '') {
    const { dub } = store;
    store.setDub({ ...dub, record_list: { ...dub.record_list, [key]: progress } });
  }

  /** Goes on where the child has stopped. Tells whether it had begun. */
  async function load(): Promise<boolean> {
    const found = await resource.fetch();
    // False also stands for a failed fetch, which `resource` tells apart from a fresh start.
    if (!found) return false;
    const saved = new Map((store.dub.record_list[key] || []).map((one) => [one.sentenceId, one]));
    list.value = found.sentences.map((fresh) => {
      const { recordUrl, score, wordList } = saved.get(fresh.sentenceId) ?? {};
      return {
        ...fresh,
        cover: cancatResourcePath(fresh.cover) ?? '',
        resourceUrl: cancatResourcePath(fresh.resourceUrl) ?? '',
        audioUrl: cancatResourcePath(fresh.audioUrl) ?? '',
        ...{ recordUrl, score, wordList: wordList ?? plainWords(fresh.sentenceContent) },
      };
    });
    const begun = list.value.some(({ recordUrl }) => recordUrl);
    const next = list.value.findIndex(({ recordUrl }) => !recordUrl);
    // Goes to the first sentence without a take: with two of three recorded that is index 2. With
    // all recorded, `next` is -1 and the last one is chosen; an empty list gives 0.
    current.value = begun && next < 0 ? list.value.length - 1 : Math.max(next, 0);
    return begun;
  }

  function startAfresh() {
    save('');
    current.value = 0;
    for (const one of list.value)
      Object.assign(one, {
        recordUrl: '',
        score: undefined,
        wordList: plainWords(one.sentenceContent),
      });
  }

  // `read` has to be an entry of `list`, because `save` takes the progress from there.
  function keep(read: DubSentence, { audioSrc, score, result }: NonNullable<SentenceScore['result']>) {
    read.recordUrl = audioSrc;
    read.score = String(score);
    read.wordList = wordTokens(read.sentenceContent).map((word) => {
      // A word that occurs twice gets the score of its first match both times; one without a match
      // stays uncoloured.
      const scored = result.details.find(({ char }) => char === word);
      return { word, color: scored && wordColour(scored.score, limits) };
    });
    save(list.value.filter((one) => one.score || one.recordUrl));
  }

  return { resource, list, current, sentence, isLast, load, startAfresh, keep, hasProgress };
}
