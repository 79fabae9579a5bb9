import type { EditBox, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { RHead } from '#s/com/RHead';
import { BagM } from '#s/m/bag/BagM';
import { RENAME_CARD } from '#s/m/set/ids';
import { ChgNet } from '../ChgNet';

/** Changes the name alone: free the first time, then for a card or for jade. */
export class ChgNam extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/plymsg/ChgNam', GmMgr.I.topUI);
  }

  head!: RHead;
  EditBox!: EditBox;
  txt_First!: Node;
  ChangeNameCar!: Node;
  Xianyu!: Node;

  override start(): void {
    const isFirst = RoleM.I.d.ChangeNickTimes === 0;
    const hasCard = BagM.I.getNumByIId(RENAME_CARD) > 0;
    this.head.draw();
    this.txt_First.active = isFirst;
    this.ChangeNameCar.active = !isFirst && hasCard;
    this.Xianyu.active = !isFirst && !hasCard;
  }

  submit(): void {
    const Nick = this.EditBox.string;
    if (!Nick) {
      MsgToast.Show('请输入玩家名字');
      return;
    }
    ChgNet.I().C2SChangeNick({ Nick });
    this.colse();
  }
}
