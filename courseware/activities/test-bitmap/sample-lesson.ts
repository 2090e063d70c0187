/**
 * An empty lesson, since the pictures come from the activity's table.
 */
export default {};
