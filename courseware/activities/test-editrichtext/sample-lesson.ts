/**
 * Gives one text in markup, with a numbered blank and styled words.
 */
export default {
  text: '<p>My dog likes to <u><span data-index="0">________</span></u>.</p><p>He is <b>very</b> <font color="#e4572e">fast</font>!</p>',
};
