/** The account that the demo server knows from the start. */
export const account = { userName: '13800000001', password: 'xingya123', code: '1234' };
