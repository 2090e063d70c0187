/**
 * A lesson that is nothing but one letter, in lowercase.
 */
export default { letter: 'b' };
