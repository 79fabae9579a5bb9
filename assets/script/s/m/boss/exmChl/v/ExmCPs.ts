import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ECPRIt } from './ECPRIt';

/** What each layer of the extreme challenge brings. */
export class ExmCPs extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<ExmCPs>({ prefabName: 'p/m/boss/exmChl/ExmCPs', title: '通关奖励预览' });
  }

  list!: List;

  private readonly layers = rowsOf(Config.I.Cfg_LimitFightMoster);

  override onShow(): void {
    this.list.numItems = this.layers.length;
  }

  renderLayer(item: Node, index: number): void {
    item.need('', ECPRIt).setDt(this.layers[index]);
  }
}
