import { type Label, loader, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { FUNCTION } from '#s/m/main/functionIds';
import { FunOpnM } from '../FunOpnM';

const OPENING_TAB = 4;

/** The lobby's tip of the function that opens next. */
export class FunTip extends CmpBse {
  nodeTm!: Node;
  node_anim!: Sprite;
  lbl_name1!: Label;
  condition!: Label;

  override start(): void {
    E.I.addE(EId.On_RoleAttr_Change, this.refresh, this);
    this.refresh();
  }

  onTap(): void {
    if (loader.has('prefab', UI_PH.RiChang)) UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.RiChang }, OPENING_TAB);
    else OpenLmtM.CalcLimit(FunOpnM.I.showFn());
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
    this.lbl_name1.string = next.Decs;
    this.condition.string = OpenLmtM.getLimitMsg(next.ID);
  }
}
