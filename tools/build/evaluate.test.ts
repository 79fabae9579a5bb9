import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { ROOT, writeAtomically } from '../lib/files';
import { evaluate } from './evaluate';

test('a module that runs again gets the default export of one that ran before', async () => {
  const folder = `.cache/test-${randomUUID()}`;
  onTestFinished(() => rmSync(join(ROOT, folder), { recursive: true }));
  const [cell, list] = [`${folder}/cell.ts`, `${folder}/list.ts`];
  writeAtomically(join(ROOT, cell), `export default 'a cell';`);
  writeAtomically(join(ROOT, list), `import cell from './cell'; export default 'a list of ' + cell;`);
  const { modules } = await evaluate([cell, list]);
  const again = await evaluate([list], { ran: modules });
  expect(again.value.get(list)?.default).toBe('a list of a cell');
});
