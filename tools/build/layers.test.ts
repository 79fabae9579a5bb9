import { mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { expect, onTestFinished, test } from 'vitest';
import { bundleLayers } from './layers';

/** Bundles first.ts and then `second` as two scripts, and runs them on one page, the second twice. */
async function run(files: Record<string, string>, second: string[], release: boolean) {
  const root = realpathSync(mkdtempSync(join(tmpdir(), 'layers-')));
  onTestFinished(() => rmSync(root, { recursive: true }));
  for (const [name, text] of Object.entries({ 'package.json': '{"type":"module"}', ...files })) {
    writeFileSync(join(root, name), text);
  }
  const layers = [
    { name: 'first', modules: ['first.ts'] },
    { name: 'second', modules: second },
  ];
  const { value, problems } = await bundleLayers(layers, { release, root });
  const said: unknown[] = [];
  const page = createContext({
    say: (word: unknown) => said.push(word),
    console: { error: (line: string) => said.push(line) },
  });
  for (const script of [value.first, value.second, value.second]) runInContext(script, page);
  return { said, problems };
}

test.each([true, false])('a later script shares the live state of an earlier one (release: %s)', async (release) => {
  const files = {
    'counter.ts': 'say("made"); export let count = 0; export default function add() { count++; }',
    'first.ts': 'import add from "./counter"; add();',
    'second.ts': 'import add, { count } from "./counter"; add(); say(count);',
  };
  expect(await run(files, ['second.ts'], release)).toEqual({ said: ['made', 2], problems: [] });
});

test('unfinished files are named and left out, and the rest runs', async () => {
  const files = {
    'first.ts': 'import { later } from "./absent"; say(typeof later);',
    'garbled.ts': 'const = ;',
    'throws.ts': 'throw new Error("not yet");',
    'sound.ts': 'say("runs");',
  };
  const { said, problems } = await run(files, ['garbled.ts', 'throws.ts', 'sound.ts'], false);

  expect(said).toEqual(['undefined', 'throws.ts does not load:', 'runs']);
  expect(problems.toSorted()).toEqual([
    'first.ts:1: Could not resolve "./absent"',
    expect.stringMatching(/^garbled.ts:1: /),
  ]);
});
