import type { Label, Node, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { upStar } from '#m/uts/badges';
import { BagM } from '#s/m/bag/BagM';
import type { BookDat } from '#s/m/hdBook/BookDat';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type { TreIcn } from './TreIcn';

/** + quality. */
const EFFECTS = 8106;

/** One treasure on its floor: stars, and the items held for the next. */
export class MlTItm extends CmpBse {
  nodPrp!: TreIcn;
  redDot!: Node;
  bar!: ProgressBar;
  barLbl!: Label;
  mask!: Node;
  nodAtv!: Node;
  nodAni!: Node;
  nodSta!: Node;
  lvLbl!: Label;

  private _mData: BookDat | undefined;

  override onLoad(): void {
    this.addE(
      EId.On_Bag_Item_Change,
      (changed) => this._mData && changed[this._mData.UnlockItem] && this.stData(this._mData),
    );
  }

  stData(card: BookDat): void {
    const held = BagM.I.getNumByIId(card.UnlockItem);
    this._mData = card;
    this.nodPrp.stData(card);
    this.lvLbl.string = card.act ? `Lv.${card.L}` : '';
    upStar(this.nodSta, card.L);
    this.bar.progress = Math.min(held / card.ItemNum, 1);
    this.barLbl.string = `${held}/${card.ItemNum}`;
    this.mask.active = !card.act;
    this.nodAtv.active = card.cAct;
    this.redDot.active = card.canStar;
    if (card.canStar) loopOn(this.nodAni, `e/mulTre/ui_${EFFECTS + card.q}`);
    else emptyHolder(this.nodAni);
  }

  onTap(): void {
    if (this._mData) UIMgr.I.showWinFSmall1({ prefabName: 'p/m/mulTre/MlTrDt' }, this._mData.id);
  }
}
