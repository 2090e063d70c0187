import ContextClues from '../context-clues/context-clues';
import table from '../context-clues/static-resource';

/** The same with a shorter way: the first miss shows the clues, the second one the answer. */
export default class ContextCluesCopy extends ContextClues {
  protected override readonly afterNewWord = table.letsusecontexttofindout;
  protected override readonly rereads = false;

  protected override meaningOf() {
    return [table.lookthisword, table.whatdoesmeans];
  }
}
