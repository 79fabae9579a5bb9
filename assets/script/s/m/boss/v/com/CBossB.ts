import type { Label, Node } from '#engine';
import { BosCfg, WorldBossState } from '#m/cfg/BosCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import { NodeAlive } from '#s/m/com/v/NodeAlive';
import type { S2CBattlefieldReport } from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossText, REALM_MAP, WORLD_BOSS_ACT } from '../../ids';
import { BosFbnM } from '../../realm/BosFbnM';
import { BosFbnN } from '../../realm/BosFbnN';
import { offerLifeCard } from '../../realm/offerLifeCard';
import {
  askToLeave,
  fightPlayer,
  goForMonster,
  instanceType,
  isDown,
  LOSES_OWNERSHIP,
  monsterOnMap,
} from '../../roleInScene';
import type { SceneBossInfo } from '../../SceneBossInfo';
import type { BosBlg } from './BosBlg';
import type { SceneControls } from './SceneControls';

const HOME_FIGHTS: readonly number[] = [BATTLE_TYPE.homeBoss_PVE, BATTLE_TYPE.homeBoss_PVP];

/** The bar that world boss, boss home and secret realm share. It listens only while it shows. */
export class CBossB extends CmpBse {
  controls!: SceneControls;
  /** The world boss's goals. */
  right_Node!: Node;
  fgtNum!: Label;
  rwdTip!: Label;
  rdNod!: Node;
  BosBlgInst: BosBlg | null = null;

  private _sbf: SceneBossInfo | null = null;

  get _autoFgt(): boolean {
    return this.controls.atFgt.isOn;
  }

  override onLoad(): void {
    const { atFgt, revive, cureBtn, revBox } = this.controls;
    this.controls.setup({ attack: () => this.fgtBos(), leave: () => this.askToLeave(), isOver: () => this.wbOver() });
    revBox.need('', NodeAlive).digits = 2;
    atFgt.set(true);
    atFgt.asksHosting = () => instanceType() !== REALM_MAP;
    atFgt.onSwitch = (on) => (instanceType() === REALM_MAP ? this.switchInRealm(on) : atFgt.switchTo(on));
    revive.onChange = (on) => (BossM.I.autoRev = on);
    revive.onLack = () => revive.set(false);
    cureBtn.onChange = (on) => (BossM.I.isAutoCue = on);
  }

  override onEnable(): void {
    this.addE(EId.On_WorldBossReachGoalPrize, this.uRNode);
    this.addE(EId.On_FightResult_Close, this.fgtEnd);
    this.addE(EId.On_ClickSceneBossInfoHead, this.fgtBos);
    this.addE(EId.On_ClickFightForBossMaster, this.fForMst);
    this.addE(EId.On_Click_Ground, this.clkGrd);
    this.addEach([EId.On_BossRefreshTime, EId.On_UpBossTimeOut, EId.On_WorldBossEnd], this.upTit);
    this.addE(EId.On_InitMonsterToMap, this.onInitMap);
    this.addE(EId.On_MonsterEnterMap, this.onMstEtr);
    this.addE(EId.On_AutoGameBackMap, this.backoutMap);
    this.controls.revive.set(BossM.I.autoRev);
    this.controls.cureBtn._autoCureState = BossM.I.isAutoCue;
    this.onInitMap();
  }

  /** By now the scene has handed over its panel. */
  override start(): void {
    this.upTit();
  }

  override onDisable(): void {
    E.I.remAll(this);
    // The field keeps the bar, and the next visit begins anew.
    if (instanceType() === MapType.Default) this.setAutoFgt(true);
  }

  /** The boss to walk to. */
  setSbf(info: SceneBossInfo): void {
    this._sbf = info;
  }

  setAutoFgt(on: boolean): void {
    this.controls.atFgt.set(on);
  }

  checkAutoFight(): void {
    if (this._autoFgt && MapCfg.I.isLoadMapComplete) this.fgtBos();
  }

  /** A monster's template, or a player; without an id, the bar's boss. */
  fgtBos(id = 0, isPlayer = false): void {
    const target = id || this._sbf?.BossId;
    if (!target || this.wbOver() || RoleM.I.isFighting || isDown()) return;
    if (isPlayer) fightPlayer(target);
    else goForMonster(target);
  }

  /** The player takes over. */
  clkGrd(): void {
    if (instanceType() === REALM_MAP) BosFbnM.I.setAutoFgt(false);
    this.setAutoFgt(false);
  }

  wbOver(): boolean {
    return instanceType() === MapType.JJBOSS && BosCfg.I.wbActS >= WorldBossState.over;
  }

  backoutMap(): void {
    if (instanceType() === REALM_MAP) BosFbnN.I.leave();
    else BossN.I.leaveScene();
  }

  claimGoal(): void {
    const { goal, isReached, isDone } = nextGoal();
    if (isDone) MsgToast.Show(Config.I.getMsgC(BossText.allClaimed));
    else if (goal && isReached) BossN.I.cWBRGP(goal.Id);
    else MsgToast.Show(Config.I.getMsgC(BossText.tooFew, '挑战次数'));
  }

  showGoals(): void {
    Views.TagRwd.Show();
  }

  upTit(): void {
    const type = instanceType();
    if (type === MapType.JJBOSS) this.countForWorldBoss();
    else if (type === MapType.BOSHOME) this.BosBlgInst?.setTimeOut('体力重置倒计时', TodayTimestamp_bj() + DAY);
    else this.BosBlgInst?.setTimeOut('', 0);
  }

  private fForMst(userId: number, _areaId?: number): void {
    this.fgtBos(userId, true);
  }

  private onMstEtr(): void {
    if (instanceType() === MapType.BOSHOME) this.controls.atFgt.goOn();
  }

  private onInitMap(): void {
    this.uRNode();
    this.upTit();
  }

  private fgtEnd(report?: S2CBattlefieldReport | null): void {
    if (instanceType() === MapType.BOSHOME) this.setAutoFgt(!report || HOME_FIGHTS.includes(report.T));
    this.controls.atFgt.rest();
    E.I.onE(EId.On_BossChangeTarget, false);
  }

  private switchInRealm(on: boolean): void {
    if (RoleM.I.d.LifeCard) {
      this.setAutoFgt(on);
      BosFbnM.I.setAutoFgt(on);
      BosFbnM.I.checkAutoFight();
      return;
    }
    offerLifeCard();
  }

  private askToLeave(): void {
    askToLeave(leaveQuestion(), () => this.backoutMap());
  }

  private uRNode(): void {
    const { goal, isReached, isDone } = nextGoal();
    this.right_Node.active = instanceType() === MapType.JJBOSS && Boolean(goal);
    this.rdNod.active = isReached && !isDone;
    this.fgtNum.string = `${BossM.I.WldFTimes}/${goal?.FightTimes ?? 0}`;
    this.rwdTip.string = isDone ? '已领取全部目标奖励' : isReached ? '点击领取' : '挑战次数不足';
    this.fgtNum.node.color = this.rwdTip.node.color = isReached ? '#12A710' : '#ff3e40';
  }

  private countForWorldBoss(): void {
    const { BRTime, BEndTime, isWorldOver } = BossM.I;
    const round = ActComM.I.getRunningAct(WORLD_BOSS_ACT);
    const count = (title: string, end: number, state: WorldBossState) => {
      BosCfg.I.wbActS = state;
      this.BosBlgInst?.setTimeOut(title, end);
    };
    if (BRTime > Now()) count('世界BOSS入侵倒计时', BRTime, WorldBossState.default);
    else if (isWorldOver) count('场景关闭倒计时', BEndTime, WorldBossState.over);
    else if (round) count('世界BOSS活动倒计时', round.OT, WorldBossState.open);
    else count('', 0, BosCfg.I.wbActS);
  }
}

function nextGoal() {
  const model = BossM.I;
  const goal = Config.I.Cfg_Act_WorldBoss_RGPrize_Data[model.getWRGPMix()];
  return { goal, isReached: model.WldFTimes >= (goal?.FightTimes ?? Infinity), isDone: model.checkRed() };
}

function leaveQuestion(): string {
  const { wbOwner, HBLData } = BossM.I;
  const isOwn = (owner?: { UserId: number } | null) => owner?.UserId === RoleM.I.d.UserId;
  if (instanceType() === MapType.JJBOSS) {
    const costs = isOwn(wbOwner) && monsterOnMap();
    return costs ? `世界BOSS当前归属于你，${LOSES_OWNERSHIP}` : '是否确认离开世界BOSS场景？';
  }
  if (instanceType() !== MapType.BOSHOME) return '是否确认离开BOSS禁地场景？';
  const fought = BossM.I.gBInfoF(HBLData.HomeId)?.[HBLData.BossId];
  return isOwn(fought?.BossOwner) ? `当前拥有BOSS归属，${LOSES_OWNERSHIP}` : '是否确认离开BOSS之家场景？';
}
