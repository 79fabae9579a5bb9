import { type Label, type Node, type Toggle, v2 } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TempBagM } from '#s/m/bag/TempBagM';
import { TempBagN } from '#s/m/bag/TempBagN';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { Fold, type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import type { SRankList } from '#s/m/com/v/SRankList';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import type { ItemData, S2CStartFightZVPVE, S2CWareHouseAdd, S2CWareHouseGetInfo, S2CZVHurtRank } from '#types/proto';
import { BosAreM } from '../../../bosAre/BosAreM';
import { BosAreN } from '../../../bosAre/BosAreN';
import { DropN } from '../../../drops/DropN';
import { BossFn } from '../../../ids';
import { askToLeave, isDown, monsterOnMap } from '../../../roleInScene';
import { FieldBar, monsterEntry, readyFirst, TAP_TIP } from '../../field/FieldBar';

const TEAM_MATE = '不能挑战队伍中的成员!';
const LEAST_ROWS = 4;

/** The bar of a layer of the boss area: bosses, players, the teams' damage, power, income and team. */
export class BosABt extends FieldBar {
  bossList!: SRankList;
  userListInst!: SRankList;
  togAuto!: Toggle;
  labPwr!: Label;
  incomeBtn!: Node;

  /** Income that has not flown yet. What comes during a fight flies with the next that comes outside one. */
  private bagRwd: ItemData[] = [];

  protected get isKnown(): boolean {
    return BosAreM.I.fgtInsId > 0;
  }

  override onLoad(): void {
    this.begin(MapType.ZVTJ);
    const { warehouse } = BosAreM.I;
    this.addE(EId.On_C2SStartFightZV, this.fgtReq);
    this.addE(EId.On_UptZVBoss, this.whileHere(this.uptBossList));
    this.addE(EId.On_UptZVHurtRankList, this.uHurtRk);
    this.addE(RoleM.I.getAttrEId('ZVPower'), this.uptPower);
    this.addE(EId.On_CTeamFgt, this.whileHere(this.cTeamFgt));
    this.addE(EId.On_S2CJoinTeam, this.whileHere(this.joinTm));
    this.addE(EId.On_TempBag_Data, this.whileHere(this.tempBag));
    this.addE(EId.On_TempBag_AddItem, this.whileHere(this.tempBagRwd));
    this.addE(EId.On_NoPowerTip, this.whileHere(this.noPowerTip));
    this.addE(EId.On_S2CStartFightZVPVE, this.whileHere(this.setFgtBoss));
    this.addE(EId.On_AutoGameBackMap, this.whileHere(this.backoutMap));
    if (warehouse) RedDot.Add(warehouse.RedId, this.incomeBtn, v2(30, 25));
  }

  override start(): void {
    this.bossList.init(SRKItemType.Monster, '怪物信息', TAP_TIP, Fold.Open, LEAST_ROWS);
    this.setUpPlayers(this.userListInst);
    this.SHurtRank?.setTitle('队伍伤害排行');
    this.SHurtRank?.swtState(Fold.Fixed);
    this.BosBlgInst.setTitle(['挑战奖励', '击败奖励', '']);
    this.BosBlgInst.rwdPreTipActive = false;
    this.BosBlgInst.rule = '每次挑战获得挑战奖励\n参与击败首领另得击败奖励';
  }

  initUI(): void {
    const model = BosAreM.I;
    const { inviteTmId } = model;
    const hasTeam = this.checkTm(BossFn.area);
    model.dropTarget();
    this.bagRwd = [];
    this.uptHurtRK([]);
    this.uptMyHurt(0, 0);
    this.uptUI();
    // The page has asked for them already, but not after a login in the layer.
    BosAreN.I.c_BossList(model.fgtInsId);
    BosAreN.I.c_rankList(model.fgtInsId);
    this.setAutoFgt(!hasTeam && !inviteTmId);
    if (inviteTmId) CTeamN.I.c_JoinTm(inviteTmId);
    else if (hasTeam) this.showTeam();
    else this.goForBoss();
  }

  uptUI(): void {
    const { fgtType, fgtInsId, showNoPowerTip } = BosAreM.I;
    this.userListInst.node.active = Boolean(BosAreM.I.getInsCfgById(fgtType, fgtInsId)?.PVP);
    this.uptPower();
    this.uptBossList();
    this._playerMapUpt();
    this.uptBlg();
    if (showNoPowerTip) this.noPowerTip();
  }

  addPwr(): void {
    BosAreM.I.addPwr();
  }

  switchAuto(): void {
    BosAreM.I.setAutoAddPower(this.togAuto.isChecked);
  }

  askWarehouse(): void {
    TempBagN.I.cTmpBagInfo(BosAreM.I.warehouse?.WhId ?? 0);
  }

  showTeam(): void {
    this.openTm(BossFn.area, BosAreM.I.fgtType, BosAreM.I.fgtInsId);
  }

  /** An invitation that was accepted leads on only when the player leaves for it now. */
  override clkExit(forInvitation = false): void {
    const model = BosAreM.I;
    const { sceneType, sceneInsId, inviteTmId } = model;
    const hasIncome = RDM.I.getDataById(model.warehouse?.RedId ?? 0)?.isShow;
    model.dropTarget();
    const question = hasIncome ? '本次收益还未领取，是否确定离开？' : '是否确认离开当前场景？';
    const leave = () => {
      if (forInvitation) Object.assign(model, { sceneType, sceneInsId, inviteTmId });
      this.backoutMap();
    };
    askToLeave(question, leave, { btnType: MsgBoxBtnType.Cancel_Confirm });
  }

  protected override attack(): void {
    if (CTeamM.I.isCaptain1(BossFn.area) === 0 || !BosAreM.I.checkPower().enough) return;
    this.goForBoss();
  }

  protected uptBlg(): void {
    const info = this.infoOf(this.livingUnit());
    const { Reward1, Reward2 } = BosAreM.I.getBossByMstId(BosAreM.I.fgtInsId, info.BossId)?.cfg ?? {};
    this.uptBlgBos(info);
    this.setBlgRwd(DropN.I.listOf(Reward1), 1);
    this.setBlgRwd(DropN.I.listOf(Reward2), 2);
  }

  protected clkRKIt({ UserId, MonsterId }: SRKItemData): void {
    if (isDown()) MsgToast.Show('死亡状态下,不能挑战!');
    else if (UserId && BosAreM.I.isTmPartner(UserId)) MsgToast.Show(TEAM_MATE);
    else if (UserId) this.walkFgt(UserId);
    else if (MonsterId) this.walkFgt(0, false, MonsterId);
  }

  protected override _playerMapUpt(): void {
    if (this.userListInst.node.active) this.userListInst.uptDt(this.playerEntries());
  }

  private uptPower(): void {
    this.labPwr.string = String(RoleM.I.d.ZVPower);
    this.togAuto.setSilently(BosAreM.I.autoAddPower);
  }

  private uptBossList(): void {
    const entries = BosAreM.I.getBoss(BosAreM.I.fgtInsId).map(({ cfg, info }) =>
      monsterEntry(cfg.BossId, info?.State === 1, info?.Revive),
    );
    this.bossList.uptDt(entries.sort((a, b) => (a.MonsterId ?? 0) - (b.MonsterId ?? 0) || readyFirst(a, b)));
  }

  private uHurtRk({ Items, MyRank, MyDamage }: S2CZVHurtRank): void {
    this.uptHurtRK(Items.map(({ Nick, World, Damage }) => ({ Nick, World, RankValue: Damage })));
    this.uptMyHurt(MyRank, MyDamage);
  }

  private fgtReq(type: UNIT_TYPE, id: number): void {
    const model = BosAreM.I;
    if (this.waitsForLeader(BossFn.area)) return;
    if (type === UNIT_TYPE.Player) {
      if (model.isTmPartner(id)) MsgToast.Show(TEAM_MATE);
      else BosAreN.I.c_FgtPVP(model.fgtInsId, id);
    } else if (type === UNIT_TYPE.Monster) {
      const { enough, tip } = model.checkPower();
      const boss = model.getBossInfo(model.fgtInsId, MapMgr.I.mapAllMonster.get(id)?.roleModel.userTemplateID ?? 0);
      if (!enough) MsgToast.Show(tip);
      else if (boss) BosAreN.I.c_FgtPVE(model.fgtInsId, boss.Id);
    }
  }

  /** Also for a fight that the team's leader has begun. */
  private setFgtBoss({ Id }: S2CStartFightZVPVE): void {
    const boss = BosAreM.I.getBoss(BosAreM.I.fgtInsId).find(({ cfg }) => cfg.Id === Id);
    this.fgtBossId = (boss && monsterOnMap(boss.cfg.BossId)?.roleModel.userID) ?? 0;
    this.uptBlg();
  }

  private cTeamFgt(functionId: number): void {
    if (functionId !== BossFn.area || !BosAreM.I.fgtCheck(BosAreM.I.fgtInsId, true).fgt) return;
    this.controls.atFgt.switchTo(true);
  }

  private joinTm({ FuncId }: { FuncId: number }): void {
    if (FuncId !== BossFn.area) return;
    this.halt();
    if (!Views.CTMain.I) this.showTeam();
  }

  private tempBag({ WhId }: S2CWareHouseGetInfo): void {
    if (WhId === BosAreM.I.warehouse?.WhId && this.node.activeInHierarchy) Views.CurInc.Show(WhId);
  }

  private tempBagRwd({ WhId, Items }: S2CWareHouseAdd): void {
    if (WhId === BosAreM.I.warehouse?.WhId) this.bagRwd.push(...Items);
    if (RoleM.I.isFighting || !this.node.activeInHierarchy || !this.bagRwd.length) return;
    TempBagM.I.addRwdAni(this.incomeBtn.toWorld({ x: 0, y: 0 }), this.bagRwd.splice(0), this.node);
  }

  /** Waits for the end of a fight. Hosting is not asked: it moves on. */
  private noPowerTip(): void {
    if (!this.node.activeInHierarchy) return;
    if (!SetM.I.AutoHelperState) {
      BosAreM.I.noPowerTip();
      return;
    }
    BosAreM.I.showNoPowerTip = false;
    this.backoutMap();
    SetN.I.s_helpNext();
  }

  private backoutMap(): void {
    this.reset();
    BosAreM.I.outFB();
  }
}
