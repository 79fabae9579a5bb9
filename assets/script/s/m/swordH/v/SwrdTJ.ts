import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { numbersOf } from '#m/uts/itemTexts';
import { percentFormat } from '#m/uts/placeholders';
import { floorOf } from '../rows';
import { type GuideEntry, SdJhTj } from './SdJhTj';

const CORE_GROUP = 1;

/** The guide: which souls each floor of the tower unlocks. */
export class SwrdTJ extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SwrdTJ>({ prefabName: 'p/m/sword/SwrdTJ' });
  }

  list!: List;

  private groups: GuideEntry[] = [];

  override onShow(): void {
    this.groups = this.getSwordSoulTJData();
    this.list.numItems = this.groups.length;
  }

  /** The core souls, the other groups without a floor from the last to the first, then the floors. */
  getSwordSoulTJData(): GuideEntry[] {
    const rows = Config.I.Cfg_SwordSoul_TuJian_Data;
    const free = rows.filter(({ LimitConditionId }) => !LimitConditionId).reverse();
    free.sort((a, b) => Number(b.Id === CORE_GROUP) - Number(a.Id === CORE_GROUP));
    return [...free, ...rows.filter(({ LimitConditionId }) => LimitConditionId)].map((row) => ({
      ids: numbersOf(row.SwordSoulId),
      desc: percentFormat(row.Desc, floorOf(row.LimitConditionId)),
    }));
  }

  renderGroup(row: Node, index: number): void {
    row.need('', SdJhTj).updateShow(this.groups[index]);
  }
}
