import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { ActComM } from '#s/com/actCom/ActComM';
import { ShowItems } from '#s/com/item/itemLists';
import { leaveWhenEnded } from '#s/m/activy/leaveEnded';
import { payFor } from '#s/m/exChag/payFor';
import { PrizeTask } from '../kinds';
import { QlxrM } from '../QlxrM';

/** Offers the activation of the search. */
export class XRDJ extends CmpBse {
  /** `isNeeded`: the player has just tried what only an activation allows. */
  static Show(isNeeded: boolean): void {
    if (isNeeded) MsgToast.Show('激活后即可使用');
    UIMgr.I.showPrefab('p/m/newAct/qlxr/XRDJ', GmMgr.I.topUI);
  }

  items!: Node;
  price!: Label;
  discount!: Node;

  override start(): void {
    this.addE(EId.On_ActTheme3Data, this.onData);
    leaveWhenEnded(this, () => QlxrM.I.ActId);
    const grand = ActComM.I.gTaskInf(QlxrM.I.ActId).find(({ AniId }) => AniId === PrizeTask.grand);
    ShowItems(this.items, grand?.Prize ?? '');
    this.price.string = `${QlxrM.I.numShw()}元激活`;
    this.discount.active = QlxrM.I.hasDiscounts && QlxrM.I.isDis();
  }

  buy(): void {
    payFor(QlxrM.I.idShw());
  }

  private onData(): void {
    if (QlxrM.I.isActJH) this.colse();
  }
}
