export type { Click } from './analytics.ts';
export { globalData, resetGlobalData } from './globalData.ts';
export { StayTimeCalculate } from './StayTimeCalculate.ts';
export { getStored, removeStored, setStored } from './storage.ts';
export { type DubSentence, type FirstTimeCache, type SystemInfo, type UserInfo, useStore } from './store.ts';
