import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config';
import { FailureReporter } from './tests/support/FailureReporter';
import { leaveOutBroken } from './tests/support/leaveOutBroken';
import { listTests, ROOT, TESTED } from './tools/lib/files';
import { GAME_FLAGS } from './tools/lib/gameFlags';

/** The test files that play the headless game. */
function roads(): string[] {
  return listTests().filter((path) => readFileSync(join(ROOT, path), 'utf8').includes('#tests/support/headless'));
}

function project(name: string, test: TestProjectInlineConfiguration['test']): TestProjectInlineConfiguration {
  return {
    plugins: process.env.RELEASE ? [] : [leaveOutBroken()],
    test: {
      name,
      include: [`{${TESTED}}/**/*.test.{ts,tsx}`],
      // Only against hanging: a headless game gives up by its own clock, and the machine may be busy.
      testTimeout: 600_000,
      hookTimeout: 600_000,
      execArgv: GAME_FLAGS,
      // Every headless game is watched for what costs a player something (`tools/laws`).
      env: { LAWS: process.env.LAWS ?? '1' },
      experimental: { fsModuleCache: true },
      ...test,
    },
  };
}

/** Importing and warming up the whole client costs more than most roads do, so these files share their processes. */
function sharing(): TestProjectInlineConfiguration[] {
  const files = roads();
  return [
    project('unit', { exclude: files, execArgv: [] }),
    project('roads', { include: files, isolate: false, restoreMocks: true, sequence: { groupOrder: 1 } }),
  ];
}

// `npm run unit` runs in the mode "all". Otherwise "unit" holds every file, each in a process of its own.
export default defineConfig(({ mode }) => ({
  test: {
    reporters: ['default', ...(process.env.FAILURES ? [new FailureReporter()] : [])],
    projects: [
      ...(mode === 'all' ? sharing() : [project('unit', {})]),
      {
        test: {
          name: 'journeys',
          include: ['tests/**/*.test.{ts,tsx}'],
          globalSetup: 'tests/support/startJourneys.ts',
          // One process for all files, so that they share one sandbox as they share one browser.
          isolate: false,
          maxWorkers: 1,
          sequence: { groupOrder: 2 },
          // The game runs on the real clock, and a stalled machine can let a countdown end before its button is tapped.
          retry: 1,
          testTimeout: 180_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
}));
