/*
 * Requests the drops each time it is enabled, then lists them newest first with up to five picked
 * ones on top.
 */
import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import type { GoodDrop } from '#types/proto';
import { BossN } from '../../BossN';
import { DrpItm } from './DrpItm';

const MOST_PINNED = 5;

function deservesPin({ Item }: GoodDrop): boolean {
  const { Quality = 0, Star = 0 } = Config.I.GetCfgItem(Item) ?? {};
  // The rules are grouped by quality. One with `Up` 1 and `Star` 2 pins an item of 3 stars but not
  // one of 1; a quality without rules pins nothing.
  return (Config.I.Cfg_Boss_GoodDrop_Data[Quality] ?? []).some((rule) => rule.Up === 1 && rule.Star <= Star);
}

/** The tab of the valuable things that bosses have left, the best on top. */
export class ItmDrp extends CmpBse {
  list!: List;
  empty!: Node;

  private records: readonly GoodDrop[] = [];
  private pinned = 0;

  override onEnable(): void {
    BossN.I.c2sGD();
  }

  updateUI(oldestFirst: readonly GoodDrop[]): void {
    // `filter` makes a new array, so `reverse` leaves the caller's order intact.
    const known = oldestFirst.filter(({ Item }) => Config.I.GetCfgItem(Item)).reverse();
    const pinned = known.filter(deservesPin).slice(0, MOST_PINNED);
    this.pinned = pinned.length;
    // A record is moved, not repeated: `includes` compares the objects themselves. The sixth that
    // deserves a pin stays in its place by time.
    this.records = [...pinned, ...known.filter((record) => !pinned.includes(record))];
    this.list.numItems = known.length;
    this.list.scrollTo(0, 0);
    this.empty.active = known.length === 0;
  }

  onListVRender(row: Node, index: number): void {
    row.need('', DrpItm).showI(this.records[index], index < this.pinned);
  }
}
