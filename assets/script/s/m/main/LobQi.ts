import { act, type Label, type Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { isWeChatGame } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { gtSVIP, gtVpNl } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { checkAttrsChange } from '#m/uts/records';
import { setSprite } from '#m/uts/sprites';
import { AllGftM } from '#s/m/newAct/gftAct/AllGftM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { Sound } from '#s/m/set/ids';
import { loopOn } from '#s/uts/loopingSheet';
import { openBig } from '#s/uts/openBig';
import { openFunction } from './doors';
import { FUNCTION } from './functionIds';

const LARGEST_IN_DIGITS = 99_999_999;
const FOLD_SECONDS = 0.2;

const isAtDemonGate = () => MapCfg.I.currentMap?.InstanceType === MapType.YJYM;

/** Under the top bar: fight value, VIP, buffs and sound, and the column of recharge, guide and rankings that folds away. */
export class LobQi extends CmpBse {
  declare static readonly I: LobQi | null;

  zhanLi!: Label;
  /** VIP, buffs, sound and the one that folds the column. */
  buttons!: Node;
  btnVip!: Node;
  vipTxt!: Label;
  vipGlint!: Node;
  /** Tells a player who has just become SVIP of the new privileges. */
  svipQPNode!: Node;
  gmMark!: Node;
  btnBuff!: Node;
  soundB!: Node;
  BT_Open!: Node;
  foldDot!: Node;
  cnt!: Node;
  BT_Recharge!: Node;
  rank!: Node;
  strong!: Node;

  /** Unfolded. */
  isHS = true;
  private isFighting = false;

  override onLoad(): void {
    // There the currencies stand lower, and the platform has two buttons of its own at the right.
    if (isWeChatGame()) {
      this.buttons.scale = 0.82;
      this.buttons.x = -7;
      this.buttons.y = 147;
    }
    this.btnVip.active = this.btnBuff.active = !Game.I.paymentsAreOff;
    this.addE(EId.On_RoleAttr_Change, this.uInfo);
    this.addE(EId.On_RoleAttr_Change1, this.vipLvUp);
    this.addE(EId.On_InitMonsterToMap, this.onChangeMap);
    this.addE(EId.On_LobAreaSwitch, this.aniUp);
    this.addE(EId.On_YJYMFB_HIDE_LOBQI, this.aniUp);
    this.addE(EId.On_Telcop, this.Telcop);
    this.addE(EId.On_ShowLobQi, this.showNode);
    UIMgr.I.clk(this.btnVip, this.openVip, this);
    UIMgr.I.clk(this.svipQPNode, this.hideBubble, this);
    UIMgr.I.clk(this.BT_Recharge, () => openBig(UI_PH.AllGft), this);
    UIMgr.I.clk(this.btnBuff, () => Views.Buff.Show(), this);
    UIMgr.I.clk(this.rank, () => Views.MainRk.Show(), this);
    UIMgr.I.clk(this.strong, () => Views.WantUI.Show(), this);
    UIMgr.I.clk(this.soundB, () => E.I.onE(EId.On_Change_Music_State, RoleM.I.d.SheZhi_Sound !== Sound.off), this);
    UIMgr.I.clk(this.BT_Open, () => this.aniUp(!this.isHS), this);
    loopOn(this.vipGlint, 'e/plymsg/ui_8035');
    RedDot.Add(RId.VIP_Main, this.btnVip, { x: 45, y: 15 });
    RedDot.Add(RId.MainRk_Rank, this.rank, { x: 28, y: 23 });
    RedDot.Add(RId.Want_Btn, this.strong, { x: 28, y: 23 });
    RedDot.Add(RId.On_Head_SSBtn, this.foldDot, { x: 20, y: 16 });
    this.addE(EId.On_RedDot_State_Change, this.upBtnRechargeRed);
    this.upBtnRechargeRed();
    this.onChangeMap();
    this.uInfo();
  }

  uInfo(changed?: Partial<RoleAttrs>): void {
    if (!checkAttrsChange(changed, ['GM', 'FightValue', 'VipLevel', 'SheZhi_Sound'])) return;
    const { FightValue, VipLevel, GM, SheZhi_Sound } = RoleM.I.d;
    const { N, L } = gtVpNl(VipLevel);
    this.gmMark.active = GM > 0;
    this.zhanLi.string = FightValue > LARGEST_IN_DIGITS ? ConvertNum(FightValue) : String(FightValue);
    this.vipTxt.string = N + L;
    setSprite(this.soundB.need('icon').$Sprite, SheZhi_Sound === Sound.off ? 'i/m/set/sound-off' : 'i/m/set/sound-on');
  }

  aniUp(open: boolean): void {
    this.isHS = open;
    const { cnt } = this;
    const arrow = this.BT_Open.need('SpriteArrow');
    this.foldDot.active = !open;
    arrow.stopAllActions();
    arrow.runAction(act.rotateTo(FOLD_SECONDS, open ? 90 : -90));
    cnt.stopAllActions();
    cnt.active = !this.isFighting;
    const fold = act.parallel(act.scaleTo(FOLD_SECONDS, [1, open ? 1 : 0]), act.fadeTo(FOLD_SECONDS, open ? 255 : 0));
    cnt.runAction(
      act.sequence(
        fold,
        act.call(() => this.Telcop(this.isFighting)),
      ),
    );
    E.I.onE(EId.On_LobQiBtnAnim);
  }

  private upBtnRechargeRed(): void {
    RedDot.add1(this.BT_Recharge, { x: 28, y: 23 }, AllGftM.I.getAllRed());
  }

  private openVip(): void {
    if (openFunction(FUNCTION.vip, UI_PH.VipP)) this.hideBubble();
  }

  private vipLvUp(before: RoleAttrs): void {
    if (gtSVIP(RoleM.I.d.VipLevel) > 0 && gtSVIP(before.VipLevel) <= 0) this.svipQPNode.active = true;
  }

  private hideBubble(): void {
    this.svipQPNode.active = false;
  }

  private onChangeMap(): void {
    this.BT_Open.active = !isAtDemonGate();
    this.BT_Recharge.active = !isAtDemonGate() && !Game.I.paymentsAreOff;
  }

  private showNode(shown: boolean): void {
    this.node.active = shown;
  }

  private Telcop(fold: boolean): void {
    this.isFighting = fold;
    this.cnt.active = this.isHS && !fold;
  }
}
