import { globalData } from './globalData.ts';

/** Counts the seconds that the user stays on a page. The app pauses it while it is in the background. */
export class StayTimeCalculate {
  static state: 'unset' | 'started' | 'paused' = 'unset';
  private static stayTimer?: ReturnType<typeof setInterval>;

  static start(): void {
    clearInterval(this.stayTimer);
    this.state = 'started';
    this.stayTimer = setInterval(() => globalData.pageLogData.stayTime++, 1000);
  }

  static pause(): void {
    clearInterval(this.stayTimer);
    this.state = 'paused';
  }

  static resetStayTime(): void {
    globalData.pageLogData.stayTime = 0;
    this.state = 'unset';
  }

  static getStayTime(): number {
    return globalData.pageLogData.stayTime;
  }
}
