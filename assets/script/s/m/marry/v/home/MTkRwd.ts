import type { Node } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';

/** The prize of one of the couple's tasks. */
export class MTkRwd extends WinSm {
  static Show(prize: string): void {
    UIMgr.I.showWindowFrameSmall<MTkRwd>(
      { prefabName: 'p/m/marry/MTkRwd', title: '任务奖励', btnType: MsgBoxBtnType.Close_Confirm },
      prize,
    );
  }

  items!: Node;

  override onShow([prize]: [string]): void {
    ShowItems(this.items, prize);
  }
}
