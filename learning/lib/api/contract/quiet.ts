/** For calls that the child has not asked for: no loading indicator covers the screen. */
export const quiet = { background: true } as const;
