import { expect, test } from 'vitest';
import { withoutVersion } from '#page/hashedNames';
import { deploy } from './deploy';

const SITE = {
  '/src/main.js': 'main',
  '/src/page.js': 'page',
  '/Res2/e/glow.png': 'glow',
  '/Res2/import/sheet~e~glow.json': 'its frames',
  '/Res2/i/coin.png': 'coin',
};

const deployed = (site: Record<string, string>) =>
  deploy(new Map(Object.entries(site).map(([path, hash]) => [path, { source: { file: path }, hash }])));

test.each([
  ['/src/main.js', ['/src/main.js']],
  ['/Res2/import/sheet~e~glow.json', ['/Res2/e/glow.png', '/Res2/import/sheet~e~glow.json']],
  ['/Res2/i/gem.png', ['/Res2/i/coin.png', '/Res2/i/gem.png']],
])('a new %s renames %j, and the hash list does not grow', (path, renamed) => {
  const before = deployed(SITE);
  const after = deployed({ ...SITE, [path]: 'new' });
  expect([...after.files.keys()].filter((name) => !before.files.has(name)).map(withoutVersion)).toEqual(renamed);
  expect(Object.keys(after.hashes)).toEqual(Object.keys(before.hashes));
});
