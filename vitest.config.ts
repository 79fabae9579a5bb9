import { defineConfig } from 'vitest/config';
import { leaveOutBroken } from './tests/support/leaveOutBroken';

export default defineConfig({
  test: {
    projects: [
      {
        plugins: process.env.RELEASE ? [] : [leaveOutBroken()],
        test: {
          name: 'unit',
          include: ['{engine,assets,sandbox,tools}/**/*.test.{ts,tsx}'],
          // A headless game imports the whole client, on a machine that may be busy.
          testTimeout: 120_000,
          experimental: { fsModuleCache: true },
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/**/*.test.{ts,tsx}'],
          globalSetup: 'tests/support/startJourneys.ts',
          // One process for all files, so that they share one sandbox as they share one browser.
          isolate: false,
          maxWorkers: 1,
          sequence: { groupOrder: 1 },
          // The game runs on the real clock, and a stalled machine can let a countdown end before its button is tapped.
          retry: 1,
          testTimeout: 180_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
