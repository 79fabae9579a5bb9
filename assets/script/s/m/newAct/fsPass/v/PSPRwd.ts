import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { ActM } from '#s/m/activy/ActM';
import { payFor } from '#s/m/exChag/payFor';
import { editionOf } from './editions';
import { FsPassM } from './FsPassM';

/** The big prizes of the pass, paid and free. */
export class PSPRwd extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const size = { width: 650, height: 750 };
    const options = { prefabName: 'p/m/newAct/fsPass/PSPRwd', size, title: '大奖预览' };
    UIMgr.I.showWinFSmall1<PSPRwd>(options, actId);
  }

  tTips!: Label;
  nItemList!: Node;
  nItemList1!: Node;
  bActive!: Node;
  nGot!: Node;

  private actId = 0;

  override onShow([actId]: [actId: number]): void {
    this.actId = actId;
    ShowItems(this.nItemList, FsPassM.I.gStageAward(true));
    ShowItems(this.nItemList1, FsPassM.I.gStageAward(false));
    this.addE(EId.On_FsPassData, this.showState);
    this.showState();
  }

  buy(): void {
    payFor(Config.I.Cfg_ActPassCheck[this.actId]?.GoodsId ?? 0);
  }

  private showState(): void {
    const { isUnlocked } = FsPassM.I;
    const { title } = editionOf(ActM.I().gActTypeById(this.actId));
    this.nGot.active = isUnlocked;
    this.bActive.active = !isUnlocked;
    this.tTips.string = `${isUnlocked ? '已激活' : '激活'}${title}，升级必得以下大奖`;
  }
}
