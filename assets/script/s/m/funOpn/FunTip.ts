import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { DailyTab } from '#s/m/daily/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { FunOpnM } from './FunOpnM';

/** The lobby's tip of the function that opens next. */
export class FunTip extends CmpBse {
  nodeTm!: Node;
  node_anim!: Sprite;
  lbl_name1!: Label;
  redNd!: Node;

  override start(): void {
    this.addEach([EId.On_RoleAttr_Change, EId.On_Entrance_ReceiveGift], this.refresh);
    this.refresh();
  }

  onTap(): void {
    Views.Daily.Show(DailyTab.preview);
  }

  private refresh(): void {
    this.nodeTm.active = OpenLmtM.canShow(FUNCTION.openingTip) && !OpenLmtM.canShow(FUNCTION.calendar);
    if (!this.nodeTm.active) return;
    const next = Config.I.Cfg_Client_Fn[FunOpnM.I.showFn()];
    if (!next) {
      this.colse();
      return;
    }
    setSprite(this.node_anim, `i/m/funOpn/${next.PicId}`);
    this.redNd.active = FunOpnM.I.opnArr.length > 0;
    this.lbl_name1.string = next.Decs;
  }
}
