/**
 * An empty lesson: the activity takes its sound from its own table.
 */
export default {};
