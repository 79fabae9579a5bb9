import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { Now } from '#m/uts/serverClock';
import { isUnasked, setUnasked } from '#s/com/unasked';
import { ensure } from '#s/m/bag/costs';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import type { ItemData, S2CBossKickOut } from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossText, OUT_OF_STAMINA } from '../../ids';
import { offerStamina } from '../../pills';
import { instanceType, isDown, monsterOnMap } from '../../roleInScene';
import type { BosBlg } from '../com/BosBlg';
import type { CBossB } from '../com/CBossB';
import { flyRewards } from '../com/flyRewards';
import { BosLst } from './BosLst';

/**
 * Base of the bars of boss home and secret realm: stamina, the warehouse and the first walk to the boss.
 * It listens all its life, since much of this is announced while a fight hides it.
 */
export abstract class StaminaBar extends CmpBse {
  BosBlgInst!: BosBlg;
  CBossBInst!: CBossB;
  labLeft!: Label;
  togBuy!: Toggle;
  btn_Cur!: Node;
  nde_award!: Node;

  /** The walk to the chosen boss has begun. */
  protected hadHdl = false;
  protected abstract readonly instType: number;
  private _power = 0;
  /** From the arrival until the leave reply, which comes when the map is another already. */
  private isStaying = false;

  protected abstract get storeBadge(): number;
  /** What waits to be flown to the warehouse. */
  protected abstract get awards(): ItemData[];

  protected get isHere(): boolean {
    return instanceType() === this.instType;
  }

  /** The player wants no question before a pill keeps him from being put out of this scene. */
  private get autoBuyKey(): string {
    return `AutoBuyPow${this.instType}`;
  }

  override onLoad(): void {
    this.CBossBInst.BosBlgInst = this.BosBlgInst;
    RedDot.Add(this.storeBadge, this.btn_Cur, { x: 30, y: 30 });
    this.addE(EId.On_KickOutTimestamp, this.onKOutTime);
    this.addE(EId.On_BossOutScene, this.outSce);
    this.addE(EId.On_OutBossScene, this.outScee);
    this.addE(RoleM.I.getAttrEId('BossHome_BodyPower'), this.uRAttr);
    // After a login the warning comes before this bar.
    const { kickOut, hasStamina } = BossM.I;
    if (kickOut && kickOut.KickOutTimestamp > Now() && !hasStamina) this.onKOutTime(kickOut);
  }

  override onEnable(): void {
    this.isStaying = true;
    this.showStamina();
    this.togBuy.isChecked = isUnasked(this.autoBuyKey);
    this.scheduleOnce(this.plyAddItm, 0);
  }

  abstract openWarehouse(): void;

  onAuto({ isChecked }: { isChecked: boolean }): void {
    setUnasked(this.autoBuyKey, isChecked);
  }

  buyAdd(): void {
    offerStamina();
  }

  showBossList(): void {
    BosLst.Show();
  }

  /** Once in a stay. */
  protected walkTo(monsterId = 0): void {
    if (this.hadHdl || !this.node.activeInHierarchy || !monsterId || !monsterOnMap(monsterId) || isDown()) return;
    this.hadHdl = true;
    this.CBossBInst.fgtBos(monsterId);
  }

  protected plyAddItm(): void {
    if (!this.isHere || RoleM.I.isFighting || !this.node.activeInHierarchy || !this.awards.length) return;
    flyRewards(this.nde_award, this.awards.splice(0), this.btn_Cur);
  }

  protected outSce(): void {
    if (this.isHere) this.CBossBInst.backoutMap();
  }

  protected giveUp(): void {
    E.I.onE(EId.On_BossOutScene);
  }

  private onKOutTime(notice: S2CBossKickOut): void {
    if (!this.isHere) return;
    offerStamina({
      notice,
      unasked: isUnasked(this.autoBuyKey),
      noTipCall: (isChecked) => {
        this.togBuy.isChecked = isChecked;
        this.onAuto({ isChecked });
      },
      autoBuyCall: () => BossN.I.cHBAB(0),
      giveUpCall: () => this.giveUp(),
    });
  }

  private uRAttr(): void {
    const hasFallen = RoleM.I.d.BossHome_BodyPower < this._power;
    this.showStamina();
    if (hasFallen && this.isHere) this.buyPow();
  }

  /** Before the last kill. */
  private buyPow(): void {
    const model = BossM.I;
    const { KillDeductBP, CostItemId } = Config.I.Cfg_Boss_Home_Cfg_Data;
    if (this._power !== KillDeductBP) return;
    if (ensure({ id: CostItemId, num: 1 }))
      offerStamina({ unasked: model.aBuyPow, noTipCall: (ticked) => (model.aBuyPow = ticked) });
  }

  private showStamina(): void {
    this._power = RoleM.I.d.BossHome_BodyPower;
    this.labLeft.string = String(this._power);
  }

  private outScee(tag?: number): void {
    if (!this.isStaying) return;
    this.isStaying = this.hadHdl = false;
    E.I.onE(EId.On_LobyUIBgActive, false);
    this.nde_award.clearChildren();
    if (tag !== OUT_OF_STAMINA) return;
    const func = () => RDM.I.getDataById(this.storeBadge)?.isShow && this.openWarehouse();
    const options = { btnType: MsgBoxBtnType.Close_Confirm, title: '提示', btnConfirm: { text: '确定', func } };
    MsgBox.ShowWithColor(Config.I.getMsgC(BossText.putOut), options);
  }
}
