/** The activity brings all its pictures and stories itself. */
export default { title: 'Compare and contrast' };
