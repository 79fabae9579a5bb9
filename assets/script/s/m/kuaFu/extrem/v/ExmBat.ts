import type { Label, Node, ProgressBar, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE, MONSTER_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { GmMgr } from '#m/mgr/GmMgr';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { Tool } from '#m/uts/Tool';
import type { TimeDw } from '#s/com/TimeDw';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { goFor, isInReach, unitsByDistance } from '#s/com/v/sceneTargets';
import { isDown, standStill } from '#s/m/boss/roleInScene';
import { collectSeconds } from '#s/m/ctyWar/warRules';
import type { LayerResult } from '#s/m/result/v/ranked/BatExm';
import type * as proto from '#types/proto';
import { RULES } from '../../ids';
import { JXSCM, JXSCState } from '../JXSCM';
import { JXSCN } from '../JXSCN';

const { SignUp, Layer1, Layer1End, Layer2, Layer2End, Layer3, Layer3End } = JXSCState;
/** The picture of a stage's tip, and its seconds; 0 until the next stage. */
const TIPS: Partial<Record<JXSCState, [picture: number, seconds: number]>> = {
  [SignUp]: [1, 0],
  [Layer1]: [2, 2],
  [Layer2]: [3, 2],
  [Layer3]: [5, 10],
};
const PICK_REACH = 2;
const ROLE_FRAMES = 10;

/** The controls over the three layers of the extreme survival. */
export class ExmBat extends SceneOverlay {
  body!: Node;
  ksTips!: Sprite;
  tmKsLb!: TimeDw;
  tmLb!: TimeDw;
  tmTitl!: Label;
  xzNd!: Node;
  progXz!: ProgressBar;
  lbl_Xz!: Label;
  left1!: Node;
  left2!: Node;
  rankNd!: Node;
  keyLb!: Label;
  scoreLb!: Label;
  rankLb!: Label;
  thdDsNd!: Node;
  btnMsk!: Node;
  mskFil!: Label;
  autoN!: Node;
  autoNd!: Node;
  noAtNd!: Node;
  deadNd!: Node;
  tmDead!: TimeDw;

  protected readonly instanceType = MapType.JXSC;

  private _at = false;
  private _targetId = 0;
  private opponentId = 0;
  private _curD: proto.S2CJXSCStageChange | null = null;
  private _iRank = 0;
  /** When the disguise can be changed again. */
  private nextChange = 0;
  /** The box that is being opened, the seconds that it takes, and those that have passed. */
  private nowMAi: AiaPly | null = null;
  private intT = 0;
  private cns = 0;
  private rIndex = 0;
  private isFolded = false;
  /** The stage that has ended, once its result was shown; else 0. */
  private resultOf = 0;
  private tipTimer: ReturnType<ExmBat['after']> | null = null;

  private get stage(): JXSCState {
    return this._curD?.Stage ?? JXSCState.NotOpen;
  }

  override start(): void {
    const bus = E.I;
    this.addE(EId.On_Join_Jxsc, this.startAt);
    bus.addEach([EId.On_Exit_Jxsc, EId.On_AKFJoin], () => this.exitAt(), this);
    bus.onE(EId.On_Join_Jxsc);
    AiaCfg.I.showEffect('e/boss/ui_6121', this.noAtNd.need('NodeAni'), 'loop');
    this.addE(EId.On_S2CJXSCStageChange, this.stUiD);
    bus.addE(EId.On_S2CJXSCKeyNum, this.stKeyL, this);
    bus.addE(EId.On_S2CJXSCMyScore, this.stRank, this);
    this.addE(EId.On_RoleAttr_Change, this.uiD);
    bus.addE(EId.On_S2CJXSCLeave, this.hideUi, this);
    this.addE(EId.On_Nearby_Fight, this.nearFt);
    this.addE(EId.On_JXSCWalkEnd, this.fwalkEnd);
    bus.addE(EId.On_S2CJXSCSkinChange, this.skinCh, this);
    this.addEach([EId.On_InitMonsterToMap, EId.On_MonsterEnterMap], this.checkAutoFight);
    this.addE(EId.On_MonsterLeaveMap, this.monLeav);
    this.addE(EId.On_MAP_DATA_COMPLETE, this.startAt);
    this.addE(EId.On_FIGHT_STAR, this.fightStart);
    this.addE(EId.On_FIGHT_REAL_END, this.fightEnd);
    this.addE(EId.On_CLICK_CHACTER, (_, { userID }) => this.aimAt(userID));
    this.addE(EId.On_Click_Ground, () => this.aimAt(0));
  }

  override update(dt: number): void {
    super.update(dt);
    if (++this.rIndex % ROLE_FRAMES === 0 && this.isHere) this.stRole();
    const box = this.nowMAi;
    if (!box) return;
    if (!box.isValid || MapMgr.I.mapAllMonster.get(box.roleModel.userID) !== box) {
      this.endOpening();
      return;
    }
    this.cns += dt;
    this.showOpening(Math.min(1, this.cns / this.intT));
    if (this.cns <= this.intT) return;
    JXSCN.I.openBox(box.roleModel.userID);
    this.endOpening();
  }

  override uptPerS(): void {
    this.stChg();
    if (this.isHere) this.checkAutoFight();
  }

  changeSkin(): void {
    if (this.nextChange > Now()) MsgToast.Show('功能CD中');
    else if (isDown()) MsgToast.Show('复活中');
    else {
      JXSCN.I.skinUp();
      this.nextChange = Now() + Config.I.Cfg_Config_JXSC.JXSCSkinCD;
      this.stChg();
    }
  }

  askToLeave(): void {
    this.endOpening();
    MsgBox.Ask('是否退出当前活动场景？\n(退出后进入次数-1)', () => JXSCN.I.leaveScene(), { cross: true });
  }

  flipAuto(): void {
    this.autoFgt(!this._at);
  }

  showRules(): void {
    if (this._curD) Views.Resume.ShowId(RULES.survival);
  }

  packUp(): void {
    this.isFolded = !this.isFolded;
    this.showPanels();
  }

  private startAt(): void {
    this.body.active = true;
    this.aimAt(0);
    this.stUiD();
    this.uiD();
  }

  private exitAt(): void {
    this.endOpening();
    this.showAuto(false);
  }

  private hideUi(): void {
    this.hideRevUI();
    this.body.active = false;
  }

  /** With the message that has changed the stage; without one it only redraws. */
  private stUiD(message?: proto.S2CJXSCStageChange): void {
    this._curD = JXSCM.I.stateData;
    if (!this._curD) return;
    const { Stage, EndTimestamp } = this._curD;
    const isHunting = Stage === Layer1 || Stage === Layer2;
    this.tmTitl.string = Stage === SignUp ? '活动开启' : '剩余时间';
    this.tmLb.stTime(Now(), EndTimestamp);
    this.tmKsLb.node.active = Stage === SignUp;
    if (Stage === SignUp) this.tmKsLb.stTime(Now(), EndTimestamp);
    if (Stage < Layer1 || Stage >= Layer3) {
      this.stKeyL();
      this.stRank();
    }
    this.thdDsNd.active = Stage === Layer3;
    this.autoN.active = isHunting;
    this.showTip(TIPS[Stage as JXSCState]);
    if (Stage >= Layer1) this.autoFgt(isHunting);
    if (isHunting) this.rtRtIf();
    if (Stage === Layer3) E.I.onE(EId.On_Nearby_Show, false);
    if (Stage === Layer1End || Stage === Layer2End || Stage === Layer3End) this.endLayer(Stage, Boolean(message));
    else this.resultOf = 0;
  }

  private endLayer(Stage: JXSCState, isNews: boolean): void {
    this.endOpening();
    this.hideRevUI();
    E.I.onE(EId.On_STOP_FIGHT, false);
    if (this.resultOf === Stage || !(isNews || Stage === Layer3End)) return;
    this.resultOf = Stage;
    const stage = Stage === Layer1End ? 1 : 2;
    const keys = stage === 1 ? RoleM.I.d.JXSC_Have_Silverkey : RoleM.I.d.JXSC_Have_Goldenkey;
    if (Stage === Layer3End) this.openBt({ win: 1, stage: 3 });
    else this.openBt({ win: Number(keys > 0), stage, a: JXSCM.I.gGift(this._iRank, stage) });
  }

  private openBt(result: LayerResult): void {
    const callFunc = (node: Node) => Views.BatExm.of(node)?.stData(result);
    UIMgr.I.createUi({ prefabName: 'p/com/batRst/BatExm', parent: GmMgr.I.topUI, callFunc });
  }

  private rtRtIf(): void {
    JXSCN.I.gKeyNum();
    JXSCN.I.gRankScore();
  }

  private showTip([picture, seconds]: readonly number[] = []): void {
    this.cancel(this.tipTimer);
    this.ksTips.node.active = Boolean(picture);
    if (picture) setSprite(this.ksTips, `i/m/kuafu/extrem/img_jixianshengcun_ts${picture}`);
    if (seconds) this.tipTimer = this.after(seconds * 1000, () => (this.ksTips.node.active = false));
  }

  private stKeyL(keys?: proto.S2CJXSCKeyNum): void {
    this.keyLb.string = keys ? `剩余${this.stage < Layer2 ? '银' : '金'}钥匙：${keys.Num}` : '';
  }

  private stRank(score?: proto.S2CJXSCMyScore): void {
    const shown = this.stage >= Layer1 && this.stage <= Layer2End ? score : undefined;
    this._iRank = shown?.MyRank ?? 0;
    this.rankNd.active = Boolean(shown);
    this.scoreLb.string = String(shown?.MyScore ?? 0);
    this.rankLb.string = this._iRank > 0 ? String(this._iRank) : '未上榜';
  }

  private stChg(): void {
    const left = this.nextChange - Now();
    this.btnMsk.active = left > 0;
    if (left > 0) this.mskFil.string = String(left);
  }

  private skinCh({ Tag }: proto.S2CJXSCSkinChange): void {
    if (Tag) this.nextChange = 0;
    this.stChg();
  }

  private uiD(): void {
    if (isDown() && RoleM.I.d.FightSign) return;
    this.stRole();
    this.checkLife();
    this.checkAutoFight();
  }

  /** The map dresses the own figure anew now and then. */
  private stRole(): void {
    const own = MapMove.I.meRole;
    const { JXSC_Have_Silverkey, JXSC_Have_Goldenkey } = RoleM.I.d;
    own?.plates.showHideTitle(false);
    own?.marks.showHideChou(false);
    if (this.stage === Layer1 && JXSC_Have_Silverkey) own?.marks.SJxKey(0);
    else if (this.stage === Layer2 && JXSC_Have_Goldenkey) own?.marks.SJxKey(1);
    else own?.marks.HJxKey();
  }

  private checkLife(): void {
    const { LifeState, ReviveTime } = RoleM.I.d;
    if (LifeState !== 1 || !ReviveTime || RoleM.I.isFighting) {
      this.hideRevUI();
      return;
    }
    E.I.onE(EId.On_LobyUIBgActive, true);
    this.deadNd.active = true;
    this.showPanels();
    this.tmDead.stTime(Now(), ReviveTime, () => this.hideRevUI());
  }

  private hideRevUI(): void {
    if (this.deadNd.active) E.I.onE(EId.On_LobyUIBgActive, false);
    this.deadNd.active = false;
    this.showPanels();
  }

  private showPanels(): void {
    this.left1.active = !this.deadNd.active && !this.isFolded;
    this.left2.active = !this.deadNd.active && this.isFolded;
  }

  private fightStart(): void {
    this.opponentId = this._targetId;
    this.aimAt(0);
  }

  private fightEnd(win: number, { T }: proto.S2CBattlefieldReport): void {
    const monster = T === BATTLE_TYPE.JXSC_PVE && MapMgr.I.mapAllMonster.get(this.opponentId);
    // The server tells it only after the next one has been chosen.
    if (monster && win > 0) monster.roleModel.Hp = 0;
    const { LifeState, ReviveTime } = RoleM.I.d;
    Tool.I.log(`jxsc  战斗结束:生命状态=${LifeState}, 复活时间=${ReviveTime}`);
    this.scheduleOnce(this.uiD, 0);
  }

  private showAuto(on: boolean): void {
    this._at = this.noAtNd.active = on;
    this.autoNd.active = !on;
  }

  private autoFgt(on: boolean): void {
    this.showAuto(on);
    if (on) this.checkAutoFight();
    else standStill();
  }

  private checkAutoFight(): void {
    const isBusy = RoleM.I.d.FightSign || BtlCfg.I.isFight || isDown() || MapMove.I.isMove;
    if (!this._at || !MapCfg.I.isLoadMapComplete || isBusy) return;
    const monsters = unitsByDistance(({ unitType }) => unitType === MONSTER_TYPE.Monster);
    const target = monsters.find(({ roleModel }) => roleModel.userID === this._targetId) ?? monsters.at(0);
    if (!target) return;
    this.aimAt(target.roleModel.userID);
    goFor(target);
  }

  private aimAt(targetId: number): void {
    if (targetId !== this._targetId || !targetId) this.endOpening();
    this._targetId = targetId;
  }

  private monLeav(unitId: number): void {
    if (unitId === this._targetId) this.aimAt(0);
  }

  private nearFt(targetId: number): void {
    if (!MapCfg.I.isLoadMapComplete) return;
    E.I.onE(EId.On_Click_Ground, false);
    if (isDown() || ![Layer1, Layer2, Layer3].includes(this.stage)) return;
    const monster = MapMgr.I.mapAllMonster.get(targetId);
    const figure = monster ?? MapMgr.I.getCharacter(targetId);
    if (!figure) return;
    this.aimAt(targetId);
    if (isInReach(figure, PICK_REACH) && this.stage !== Layer3) {
      MapMgr.I.approach.fightNet({ Type: monster ? UNIT_TYPE.Monster : UNIT_TYPE.Player, Id: targetId });
    } else {
      E.I.onE(EId.On_CHACT_CLICK, figure.role.resourceType, figure.roleModel, true);
    }
  }

  private fwalkEnd(request: proto.C2SStartFight | null, target: AiaPly): void {
    if (request) {
      MapMgr.I.approach.fightNet(request);
    } else if (this.nowMAi !== target) {
      this.nowMAi = target;
      this.intT = collectSeconds(target.roleModel.userTemplateID) || 1;
      this.cns = 0;
      this.xzNd.active = true;
      this.showOpening(0);
    }
  }

  private showOpening(share: number): void {
    this.progXz.progress = share;
    this.lbl_Xz.string = `${Math.ceil(100 * share)}%`;
  }

  private endOpening(): void {
    this.nowMAi = null;
    this.xzNd.active = false;
  }
}
