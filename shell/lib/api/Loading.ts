import { hideLoading, loading } from '../messages.ts';

/** The loading indicator of the server client: it comes late and goes late, so that it does not flicker. */
export class Loading {
  private openTimer?: ReturnType<typeof setTimeout>;
  private hideTimer?: ReturnType<typeof setTimeout>;
  private waiting: ((hidden: true) => void)[] = [];

  show(): void {
    clearTimeout(this.openTimer);
    this.openTimer = setTimeout(() => loading('加载中...'), 300);
  }

  /** Resolves when the indicator is hidden, one that a page has shown included. */
  hide(): Promise<true> {
    clearTimeout(this.hideTimer);
    this.hideTimer = setTimeout(() => {
      hideLoading();
      for (const resolve of this.waiting.splice(0)) resolve(true);
    }, 1000);
    return new Promise((resolve) => this.waiting.push(resolve));
  }
}
