import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { numbersOf } from '#m/uts/itemTexts';
import { percentFormat } from '#m/uts/placeholders';
import { UtilsCC } from '#m/uts/UtilsCC';
import { BgItem } from '#s/com/item/BgItem';
import { floorOf } from '../rows';

const CORE_GROUP = 1;

/** The guide: which souls each floor of the tower unlocks. */
export class SwrdTJ extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/sword/SwrdTJ' });
  }

  list!: List;

  private groups: { ids: number[]; desc: string }[] = [];

  override onShow(): void {
    const rows = Config.I.Cfg_SwordSoul_TuJian_Data;
    const free = rows.filter(({ LimitConditionId }) => !LimitConditionId).reverse();
    free.sort((a, b) => Number(b.Id === CORE_GROUP) - Number(a.Id === CORE_GROUP));
    this.groups = [...free, ...rows.filter(({ LimitConditionId }) => LimitConditionId)].map((row) => ({
      ids: numbersOf(row.SwordSoulId),
      desc: percentFormat(row.Desc, floorOf(row.LimitConditionId)),
    }));
    this.list.numItems = this.groups.length;
  }

  renderGroup(row: Node, index: number): void {
    const { ids, desc } = this.groups[index];
    const cells = row.need('cells');
    row.need('heading/Label', Label).string = desc;
    UtilsCC.I.ensureListableChildren(cells, ids.length);
    for (const [at, IId] of ids.entries()) BgItem.of(cells.children[at])?.fill({ IId });
  }
}
