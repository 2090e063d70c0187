import type { Reporter, TestModule } from 'vitest/node';

/** Ends the test run with one plain line: how many passed and how many failed. */
export class ClosingLine implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], errors: readonly unknown[]) {
    const count = { passed: 0, failed: errors.length, skipped: 0, pending: 0 };
    for (const module of modules) {
      for (const test of module.children.allTests()) count[test.result().state]++;
      if (module.errors().length) count.failed++;
    }
    console.log(`\n${count.passed} passed, ${count.failed} failed`);
  }
}
