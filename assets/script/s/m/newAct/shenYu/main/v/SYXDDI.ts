import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { showRainBowStr } from '#m/uts/rainbow';
import { BgItem } from '#s/com/item/BgItem';
import type { XingDonItem } from '../../ActionPoints';
import { ShenYN } from '../../ShenYN';
import { SYBagM } from '../../SYBagM';

/** An item that restores action points: one is used at a time, and without any the player is told where to get them. */
export class SYXDDI extends CmpBse {
  lab_iconDes!: RichText;
  lab_name!: Label;
  lab_num!: Label;
  nod_icon!: Node;
  btn_use!: Node;
  useText!: Label;

  private item: XingDonItem | null = null;

  override onLoad(): void {
    UIMgr.I.clk(this.btn_use, this.use, this);
  }

  setDt(item: XingDonItem): void {
    this.item = item;
    [this.lab_iconDes.string] = item.desc.split('<');
    showRainBowStr(item.name, this.lab_name, item.qulity);
    this.lab_num.string = item.xdNum;
    this.useText.string = item.xdNum > 0 ? '使用' : '获取';
    BgItem.fillSlot(this.nod_icon, { IId: item.id, N: 0 }, { needName: false });
  }

  private use(): void {
    const { item } = this;
    if (!item) return;
    const ItemID = SYBagM.I.bagPlieItems[item.id]?.itemData.Id;
    if (item.xdNum > 0 && ItemID) {
      ShenYN.I.c_C2JSZExchange({ ItemID, Count: 1, Param1: 0 }, () => MsgToast.Show('使用成功'));
    } else showSources(item.id);
  }
}
