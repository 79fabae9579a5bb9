import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { RDM } from '#s/m/redDot/RDM';
import { loopOn } from '#s/uts/loopingSheet';
import { floorBadge, floorTitle } from '../ids';
import { MlTrLt } from './MlTrLt';
import { TreIcn } from './TreIcn';

const MOST_ICONS = 4;

/** The entry of one floor: its first cards and how many are activated. */
export class MlTrIt extends CmpBse {
  nodCnt!: Node;
  nodWat!: Node;
  titLbl!: Label;
  treLit!: Node;
  lblPrg!: Label;
  nodAni!: Node;
  nodRed!: Node;

  private _idx = 0;

  override onLoad(): void {
    this.addE(EId.On_RedDot_State_Change, this.drawBadge);
  }

  stData(cardClass: number): void {
    const cards = HdBoM.I.gtBookL(cardClass);
    const shown = cards.slice(0, MOST_ICONS);
    this._idx = cardClass;
    this.titLbl.string = floorTitle(cardClass);
    this.nodCnt.active = cards.length > 0;
    this.nodWat.active = cards.length === 0;
    this.lblPrg.string = `${cards.filter(({ act }) => act).length}/${cards.length}`;
    showEach(this.treLit, shown, (cell, card) => cell.need('TreIcn', TreIcn).stData(card));
    this.drawBadge();
  }

  onTap(): void {
    if (this.nodCnt.active) MlTrLt.Show(this._idx);
    else MsgToast.Show('敬请期待！');
  }

  private drawBadge(): void {
    this.nodRed.active = this.nodAni.active = this.nodCnt.active && RDM.I.isRed(floorBadge(this._idx));
    if (this.nodAni.active) loopOn(this.nodAni, 'e/mulTre/geloutishi');
  }
}
