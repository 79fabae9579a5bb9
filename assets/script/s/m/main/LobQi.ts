import type { Label, Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { gtVpNl } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { checkAttrsChange } from '#m/uts/records';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { openFunction } from './doors';
import { FUNCTION } from './functionIds';

const LARGEST_IN_DIGITS = 99_999_999;

/** Under the top bar: the fight value, the VIP level, and the buttons for recharge, rankings and the growth guide. */
export class LobQi extends CmpBse {
  static I: LobQi | null = null;

  zhanLi!: Label;
  btnVip!: Node;
  vipTxt!: Label;
  btnBuff!: Node;
  /** Folds away in a fight. */
  cnt!: Node;
  BT_Recharge!: Node;
  rank!: Node;
  strong!: Node;

  override onLoad(): void {
    LobQi.I = this;
    this.BT_Recharge.active = this.btnVip.active = this.btnBuff.active = !Game.I.paymentsAreOff;
    E.I.addE(EId.On_RoleAttr_Change, this.uInfo, this);
    E.I.addE(EId.On_Telcop, this.Telcop, this);
    UIMgr.I.clk(this.btnVip, () => openFunction(FUNCTION.vip, UI_PH.VipP), this);
    UIMgr.I.clk(this.BT_Recharge, () => openBig(UI_PH.AllGft), this);
    UIMgr.I.clk(this.btnBuff, () => Views.Buff.Show(), this);
    UIMgr.I.clk(this.rank, () => Link.I.To(FUNCTION.rank), this);
    UIMgr.I.clk(this.strong, () => Link.I.To(FUNCTION.growthGuide), this);
    RedDot.Add(RId.VIP_Main, this.btnVip, { x: 45, y: 15 });
    RedDot.Add(RId.MainRk_Rank, this.rank, { x: 28, y: 23 });
    RedDot.Add(RId.Want_Btn, this.strong, { x: 28, y: 23 });
    this.uInfo();
  }

  override onDestroy(): void {
    if (LobQi.I === this) LobQi.I = null;
  }

  uInfo(changed?: Partial<RoleAttrs>): void {
    if (!checkAttrsChange(changed, ['FightValue', 'VipLevel'])) return;
    const { FightValue, VipLevel } = RoleM.I.d;
    const { N, L } = gtVpNl(VipLevel);
    this.zhanLi.string = FightValue > LARGEST_IN_DIGITS ? ConvertNum(FightValue) : String(FightValue);
    this.vipTxt.string = N + L;
  }

  private Telcop(fold: boolean): void {
    this.cnt.active = !fold;
  }
}
