import { randomUUID } from 'node:crypto';
import { rmSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { ROOT, writeAtomically } from '../lib/files';
import { CACHE, cached } from './cached';

test('a step runs again exactly when its request or an input changed, or when its last result was unsound', async () => {
  const name = `test-${randomUUID()}`;
  const input = `.cache/${name}.txt`;
  onTestFinished(() => {
    for (const file of [join(ROOT, input), join(CACHE, name)]) rmSync(file, { force: true });
  });
  const save = (text: string, secondsAgo = 5) => {
    writeAtomically(join(ROOT, input), text);
    utimesSync(join(ROOT, input), new Date(), new Date(Date.now() - secondsAgo * 1000));
  };
  let runs = 0;
  const step = async (request: string, problems: string[] = []) =>
    (await cached(name, request, async () => ({ value: ++runs, inputs: [input], problems }))).value;

  save('one');
  expect([await step('a'), await step('a'), await step('b')]).toEqual([1, 1, 2]);
  save('one', 1);
  expect(await step('b')).toBe(2);
  save('two');
  expect([await step('b', ['broken']), await step('b'), await step('b')]).toEqual([3, 4, 4]);
  save('saved while the step ran', -5);
  expect([await step('b'), await step('b')]).toEqual([5, 6]);
});
