import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SYTrIt } from './SYTrIt';

/** The levels with a big prize. */
export class SYTrSt extends WinSm<WinFS1> {
  static Show(): void {
    const prefabName = 'p/m/newAct/shenYu/main/SYTrSt';
    UIMgr.I.showWinFSmall1<SYTrSt>({ prefabName, size: { width: 700, height: 640 }, title: '大奖一览' });
  }

  list!: List;

  private readonly positions = Config.I.Cfg_SY_PassCheckLevel.flatMap(({ Big }, position) => (Big ? position : []));

  override onShow(): void {
    this.addE(EId.On_SYAct_Pass_UpdateReward, () => this.list.updateAll());
    this.list.numItems = this.positions.length;
  }

  renderLevel(item: Node, index: number): void {
    item.need('', SYTrIt).setData(this.positions[index]);
  }
}
