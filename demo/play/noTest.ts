/** Stands in for Vitest where the tools of the tests play a lesson outside of a test. */
export const onTestFinished = () => {};
export const vi = { fn: <Run>(run: Run): Run => run };
