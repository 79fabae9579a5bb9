import { beforeAll, expect, test } from 'vitest';
import { Node } from '#engine';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { showOnly } from './showOnly';

beforeAll(loadGameData);

test('of two pages that are asked for in a row only the last one comes', async () => {
  const root = await showRoot();
  const holder = new Node('holder');
  root.defaultUI.addChild(holder);
  const filled: string[] = [];
  for (const name of ['XYPTNd', 'Turn2'])
    showOnly(holder, `p/m/newAct/zxsy/com/${name}`, (page) => filled.push(page.name));
  await settle();
  expect([filled, holder.childrenCount]).toEqual([['Turn'], 1]);
});
