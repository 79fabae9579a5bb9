import type { Label, Node, Prefab, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { showNum } from '#m/uts/labels';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { CostRow } from '#s/com/v/CostRow';
import { BagM } from '#s/m/bag/BagM';
import { RebitM } from '../../RebitM';
import { RebitN } from '../../RebitN';
import { type StepTask, TaskUse, TskItm } from '../TskItm';

type Order = [row?: Row<'_Cfg_Reborn'>, tasks?: readonly StepTask[]];

/** Finishes all tasks of the present rebirth step for a price in pills. */
export class RebMed extends WinSm<WinFS1> {
  static Show(...order: Order): void {
    UIMgr.I.showWinFSmall1<RebMed>(
      { prefabName: 'p/m/xiuXan/rebirt/RebMed', title: '转生丹', size: { width: 650, height: 822 } },
      ...order,
    );
  }

  contet!: Node;
  propSp!: Sprite;
  numRih!: Label;
  rdImg!: Node;
  shardNd!: Node;
  shards!: CostRow;
  taskRow!: Prefab;

  private _cfgRb!: Row<'_Cfg_Reborn'>;

  override onShow([row, tasks = []]: Order): void {
    if (!row) return void this.colse();
    const shards = String2Item(row.Shards);
    this._cfgRb = row;
    setItemIcon(this.propSp, row.NeedItemId);
    TskItm.ShowList(this.contet, this.taskRow, tasks, TaskUse.shown);
    this.shardNd.active = row.Shards !== '';
    if (row.Shards) this.shards.setData(shards.id, shards.num);
    this.addE(EId.On_Bag_Item_Change, this.showPills);
    this.showPills();
  }

  use(): void {
    const { NeedItemId, NeedItemCount } = this._cfgRb;
    const item = Config.I.GetCfgItem(NeedItemId);
    if (!item) return;
    if (!RebitM.I.hasPills(this._cfgRb)) return void MsgToast.ShowWithColor(`缺少${item.Name}`);
    const func = () => {
      RebitN.I.cRbPill();
      if (this.isValid) this.colse();
    };
    MsgBox.Ask(`是否消耗${NeedItemCount}个${item.Name}直接完成当前全部任务？`, func, { cross: true });
  }

  combine(): void {
    if (this.shards.ensure()) RebitN.I.cPillStk(this._cfgRb.NeedItemId);
  }

  openSources(): void {
    showSources(this._cfgRb.NeedItemId);
  }

  private showPills(): void {
    showNum(this.numRih, BagM.I.getNumByIId(this._cfgRb.NeedItemId), this._cfgRb.NeedItemCount);
    this.rdImg.active = RebitM.I.hasPills(this._cfgRb);
  }
}
