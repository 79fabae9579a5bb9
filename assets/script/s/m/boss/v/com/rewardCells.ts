import { instantiate, type Node, type Prefab } from '#engine';
import { String2ItemsPlus } from '#m/uts/itemTexts';
import { BosRwd } from '#s/com/v/BosRwd';

/** Fills a row with `BosRwd` cells, from entries of item, mark and count. The cells that it has are used again. */
export function showRewards(row: Node, cell: Prefab, text: string, scale = 1, most = Infinity): void {
  const rewards = String2ItemsPlus(text).slice(0, most);
  for (const spare of row.children.slice(rewards.length)) spare.active = false;
  rewards.forEach((reward, index) => {
    if (!row.children[index]) row.addChild(Object.assign(instantiate(cell), { scale }));
    row.children[index].need('', BosRwd).setD(reward);
  });
}
