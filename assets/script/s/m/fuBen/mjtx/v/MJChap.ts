import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { GRID_ART, gridBadge } from '../ids';
import { MJTXM } from '../MJTXM';

/** The button of a chapter. */
export class MJChap extends CmpBse {
  nSel!: Node;
  iIcon!: Sprite;
  tName!: Label;
  tLimit!: Label;
  nLock!: Node;

  private FBid = 0;

  setData({ Id, Icon, Name }: Row<'Cfg_YanJiaFuBen_Data'>, selected = false): void {
    this.FBid = Id;
    const lock = MJTXM.I.lockOf(Id);
    this.tName.string = Name;
    this.tLimit.string = lock;
    this.nLock.active = lock !== '';
    setSprite(this.iIcon, GRID_ART + Icon, null, 'jpg');
    SetGrey(this.iIcon.node, this.nLock.active);
    RedDot.Add(gridBadge(Id), this.node, { x: 90, y: 65 });
    this.nSel.active = selected;
  }

  choose(): void {
    if (this.nLock.active) MsgToast.ShowWithColor('此副本尚未解锁');
    else E.I.onE(EId.On_Select_YJ_FB, this.FBid);
  }
}
