import type { Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { FUNCTION } from './functionIds';

const BUTTONS = [
  ['bBoss', FUNCTION.bosses, RId.BOSS],
  ['bFBen', FUNCTION.dungeons, RId.FuBen],
  ['bkFu', FUNCTION.crossServer, RId.KuaFu],
  ['bJinJi', FUNCTION.arena, RId.Arena],
  ['bRiCh', FUNCTION.daily, RId.Daily_Btn],
] as const;

/** The lobby's five menu buttons: bosses, dungeons, cross-server, arena, daily. */
export class MenuUI extends CmpBse {
  bBoss!: Node;
  bFBen!: Node;
  bkFu!: Node;
  bJinJi!: Node;
  bRiCh!: Node;

  override start(): void {
    for (const [button, functionId, badge] of BUTTONS) {
      RedDot.Add(badge, this[button], { x: 25, y: 28 });
      UIMgr.I.clk(this[button], () => Link.I.enter(functionId), this);
    }
    this.addE(EId.On_RoleAttr_Change, this.showButtons);
    this.showButtons();
  }

  private showButtons(): void {
    for (const [button, functionId] of BUTTONS) this[button].active = OpenLmtM.canShow(functionId);
  }
}
