import { expect, test, vi } from 'vitest';
import { openPage } from './page.fixture';

const VERSION = 'ClientVer={"codeVersion":5,"dataVersion":3,"createTime":1700000000000};\n';

test.each([
  ['the same build', VERSION, false],
  ['a later build', VERSION.replace('17', '18'), true],
  ['a host that does not answer', 503, false],
  ['a page in its place', '<html>', false],
])('%s answers whether the open page is outdated', async (_, answer, outdated) => {
  await openPage('http://h/game/index.html', ({ pathname }) => (pathname === '/game/version.js' ? answer : 404));
  vi.stubGlobal('ClientVer', { codeVersion: 5, dataVersion: 3, createTime: 1_700_000_000_000 });
  const { isOutdated } = await import('./release');
  expect(await isOutdated()).toBe(outdated);
});
