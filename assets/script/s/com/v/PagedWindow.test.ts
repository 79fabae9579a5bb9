import { beforeAll, expect, test } from 'vitest';
import { Node } from '#engine';
import { WinFrm } from '#m/ui/WinFrm';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { PagedWindow } from './PagedWindow';

beforeAll(loadGameData);

class Draws extends PagedWindow<[tab?: number, prize?: number]> {
  filled: unknown[] = [];

  protected readonly pages = [
    { prefabName: 'p/m/newAct/zxsy/com/XYPTNd', isBuiltAnew: true },
    { prefabName: 'p/m/newAct/zxsy/com/Turn2' },
  ];

  protected override fill(
    { name }: Node,
    tab: number,
    [, prize]: [tab?: number, prize?: number],
    isNew: boolean,
  ): void {
    this.filled.push([name, tab, prize, isNew]);
  }
}

test('a page that comes late is told the last wish, or goes when its tab has been left', async () => {
  const root = await showRoot();
  const node = new Node('Draws');
  root.defaultUI.addChild(node);
  const window = Object.assign(node.addComponent(Draws), { winframe: new WinFrm() });
  window.changeTab(0, [0, 7]);
  window.changeTab(1, [1, 8]);
  window.changeTab(1, [1, 9]);
  await settle();
  window.changeTab(1);
  expect(window.filled).toEqual([
    ['Turn', 1, 9, true],
    ['Turn', 1, undefined, false],
  ]);
  expect(window.tabs.map(({ active, childrenCount }) => [active, childrenCount])).toEqual([
    [false, 0],
    [true, 1],
  ]);
});
