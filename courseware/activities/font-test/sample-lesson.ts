/**
 * An empty lesson, with no settings of its own.
 */
export default {};
