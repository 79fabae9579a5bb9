import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import type { NumSel } from '#s/com/NumSel';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ShenYN } from '#s/m/newAct/shenYu/ShenYN';
import { BagM } from '../../BagM';
import { BagN } from '../../BagN';
import { OpnItm } from './OpnItm';

/** Opens a box of which the player chooses one content. */
export class ItOpen extends WinSm<WinFS1> {
  /** Without an instance it takes the first that the bag has. */
  static Show(itemId: number, instanceId = ''): void {
    UIMgr.I.showWinFSmall1<ItOpen>(
      { prefabName: 'p/m/bag/ItOpen', title: Config.I.GetCfgItemName(itemId) },
      itemId,
      instanceId,
    );
  }

  entries!: Node;
  amount!: NumSel;

  private chosen = 0;
  private instanceId = '';

  override onShow([itemId, instanceId]: [number, string]): void {
    const box = BagM.I.getItemDataById(instanceId) ?? BagM.I.getItemDataByIId(itemId).at(0);
    const contents = BgItem.getDropByDropId(BgItem.getDropIdByItemId(itemId));
    this.instanceId = box?.itemData.Id ?? '';
    this.amount.upTo(box?.itemData.N ?? 0);
    showEach(this.entries, contents, (entry, { id, num }) => {
      entry.name = `entry${id}`;
      entry.need('', OpnItm).setData(`${id}:${num}`, contents.length > 1 ? 1 : 0, itemId, this);
    });
  }

  setChose(itemId: number): void {
    this.chosen = itemId;
    for (const entry of this.entries.children.map((node) => node.need('', OpnItm)))
      entry.chosenMark.active = entry.itemId === itemId;
  }

  take(): void {
    if (!this.chosen) {
      MsgToast.Show('请先选择一项奖励');
      return;
    }
    const request = { ItemID: this.instanceId, Count: this.amount.count, Param1: this.chosen };
    if (ShenYM.I.isShow) ShenYN.I.c_C2JSZExchange(request);
    else BagN.I.C2SExchange(request);
    this.colse();
  }
}
