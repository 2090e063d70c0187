/** What counts as punctuation in lesson texts. None is global: `test` keeps no state, `split` cuts at every match. */
export const CommonRegex = {
  /**
   * A mark that closes what stands before it. An opening quote or bracket belongs to the next word, a mark
   * right before a digit to a number ("10:30", "3.5"), an apostrophe and a hyphen to a word. Alone, each is a mark.
   */
  textFilter: /([.,:](?!\d)|"(?!\w)|[;!?”…)\]–—，。：；！？、）]|^[-'‘’“([（]$)/,
  /** A piece with punctuation that is read aloud all the same: "10:30", "cat." */
  textFilterTime: /[\p{L}\p{N}]/u,
  /** A piece that ends a sentence. */
  sentenceFilter: /[.!?…。！？]["”'’)）]*$/,
};
