import type { Label, Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { TimeLimit } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { PriceTag } from '#s/com/v/PriceTag';
import { goFor } from '#s/com/v/sceneTargets';
import { ensure } from '#s/m/bag/costs';
import { BossN } from '#s/m/boss/BossN';
import { isDown, reviveCost } from '#s/m/boss/roleInScene';
import type { NearbyTarget } from '#types/proto';
import { NBAActId } from '../../ids';
import { TopCpM } from '../../TopCpM';
import { TCBHed } from './TCBHed';

const RESUME_SECONDS = 1.5;
const RETRY_SECONDS = 2;
/** After standing this long beside no fight, the role has gone for its target in vain. */
const PATIENCE_SECONDS = 2;

/** The controls over the map of the peak contest's preliminaries. The lobby hides them during every fight. */
export class TCBat extends CmpBse {
  QUSpr!: Node;
  AutoAnim!: Node;
  /** The left panel, and the tab that is left of it when it is folded. */
  panel!: Node;
  Btn_Left2!: Node;
  LabJF!: Label;
  LabPm!: Label;
  NearPlay1!: Node;
  NearPlay2!: Node;
  Cnt!: List;
  time_T!: TimeDw;
  revBox!: Node;
  revT!: Label;
  reCost!: Label;
  reSprite!: Sprite;
  _revT = 0;

  private nearby: readonly NearbyTarget[] = [];
  /** Null while the role goes for nobody. */
  private idleSeconds: number | null = null;

  override onEnable(): void {
    this.addE(EId.On_NBAPreScore, this.scorePreS);
    this.addE(EId.On_S2CNearbyTarget, this.nearbyTarget);
    this.addE(EId.On_RoleAttr_Change, this.uRAttr);
    this.addE(EId.On_NearbyTarget, this.anginTarget);
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.clkGrd());
    this.addE(EId.On_SevtLeaveEnd, this.LeaveEnd);
    this.addE(EId.On_FaildFight, this.faildFit);
    this.idleSeconds = null;
    this.setAuto(TopCpM.I.AutoFit);
    showOnlyEffect(this.AutoAnim.need('NodeAni'), 'e/boss/ui_6121');
    this.scorePreS();
    this.scheduleOnce(this.resume, 0);
    const end = ActComM.I.ATime[NBAActId.Act_NBA_2]?.timeE ?? 0;
    if (end > 0) this.time_T.stTime(Now(), end);
  }

  override onDisable(): void {
    this._revT = 0;
    this.revBox.active = false;
    this.unscheduleAllCallbacks();
    E.I.remAll(this);
    E.I.onE(EId.On_LobyUIBgActive, false);
  }

  override uptPerS(): void {
    if (this._revT) this.uRevT();
    if (this.idleSeconds === null) return;
    this.idleSeconds = MapMove.I.isMove || RoleM.I.isFighting ? 0 : this.idleSeconds + 1;
    if (this.idleSeconds < PATIENCE_SECONDS) return;
    this.idleSeconds = null;
    E.I.onE(EId.On_FaildFight);
  }

  switchAuto(): void {
    if (TopCpM.I.AutoFit) this.CelAut();
    else if (RoleM.I.d.LifeState) MsgToast.Show('复活中,不可自动挑战');
    else this.Aut();
  }

  Aut(): void {
    this.setAuto(true);
    this.autoFit();
  }

  CelAut(): void {
    this.setAuto(false);
  }

  foldPanel(): void {
    this.Btn_Left2.active = this.panel.active;
    this.panel.active = !this.panel.active;
  }

  foldNearby(): void {
    this.NearPlay2.active = this.NearPlay1.active;
    this.NearPlay1.active = !this.NearPlay1.active;
  }

  leave(): void {
    this.clkGrd();
    MsgBox.Ask('确定离开巅峰竞技-预选赛场景么？', () => ActComN.I.C2SLeaveActive(NBAActId.Act_NBA_2));
  }

  revive(): void {
    const cost = reviveCost();
    if (RoleM.I.d.LifeState !== 1 || !cost) return;
    if (ensure(cost, showSources)) BossN.I.cRevLife(1);
  }

  renderHead(item: Node, index: number): void {
    item.need('', TCBHed).setdata(this.nearby[index]);
  }

  clkGrd(): void {
    this.CelAut();
    MapMgr.I.approach.resetAutoFightAimID();
  }

  autoFit(): void {
    this.unschedule(this.autoFit);
    if (!TopCpM.I.AutoFit) return;
    const isFree = ({ LifeState, FightSign, UserId }: RoleAttrs) =>
      !LifeState && !FightSign && UserId !== RoleM.I.userID;
    const target = isDown()
      ? undefined
      : [...MapMgr.I.mapAllRole.values()].find(({ roleModel }) => isFree(roleModel.d));
    if (!target) return void this.scheduleOnce(this.autoFit, RETRY_SECONDS);
    this.idleSeconds = 0;
    goFor(target);
  }

  faildFit(): void {
    MapMgr.I.approach.resetAutoFightAimID();
    this.autoFit();
  }

  anginTarget({ Id }: NearbyTarget): void {
    this.CelAut();
    const target = MapMgr.I.getCharacter(Id);
    const { LifeState = 0, FightSign = 0 } = target?.roleModel.d ?? {};
    if (LifeState && FightSign) MsgToast.Show('该玩家正在复活中...');
    else if (target) goFor(target);
  }

  nearbyTarget(): void {
    const list = TopCpM.I.NearByTarget;
    this.nearby = list?.State === 1 ? list.Items : [];
    this.Cnt.numItems = this.nearby.length;
  }

  scorePreS(): void {
    this.LabJF.string = String(TopCpM.I.Scroce);
    this.LabPm.string = String(TopCpM.I.Rank);
  }

  LeaveEnd(actId: number): void {
    if (actId === NBAActId.Act_NBA_2) this.colse();
  }

  uRAttr(): void {
    const { ReviveTime } = RoleM.I.d;
    if (RoleM.I.isFighting || ReviveTime === this._revT) return;
    this._revT = ReviveTime;
    E.I.onE(EId.On_LobyUIBgActive, ReviveTime > 0);
    this.uRevT();
    if (!isDown()) E.I.onE(EId.On_BossChangeTarget, false);
  }

  /** The time is kept until the server has raised the role, which may be a moment after it has run out. */
  uRevT(): void {
    const cost = reviveCost();
    this.revBox.active = this._revT > Now();
    if (!this.revBox.active) return void this.autoFit();
    this.revT.string = TimeLimit(this._revT - Now());
    PriceTag.Show(this.reCost, cost?.id ?? 0, cost?.num ?? 0, cost?.num ?? '');
    if (cost) setItemIcon(this.reSprite, cost.id, true);
  }

  private resume(): void {
    this.nearbyTarget();
    this.uRAttr();
    this.scheduleOnce(this.autoFit, RESUME_SECONDS);
  }

  private setAuto(on: boolean): void {
    TopCpM.I.AutoFit = this.AutoAnim.active = on;
    this.QUSpr.active = !on;
  }
}
