import { act, type Label, type Node, type Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { SceneMap } from '#m/map/SceneMap';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { str2Array } from '#m/uts/itemTexts';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { BgItem } from '#s/com/item/BgItem';
import { showEntries } from '#s/com/item/itemLists';
import { BatRtN } from '#s/m/result/BatRtN';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { flash } from '#s/uts/flash';
import { loopOn } from '#s/uts/loopingSheet';
import type { S2CBattlefieldReport } from '#types/proto';
import { ToweM } from '../../ToweM';
import { ToweN } from '../../ToweN';
import { TOWERS, type TOWERTYPE } from '../../towers';

enum Stage {
  /** No run, or one that only waits to be left. */
  off,
  arriving,
  searching,
  toMonster,
  fighting,
  toStairs,
  climbing,
  askingNext,
}

const FRAME_RATE = 11;
const ENTRY_MS = 1000;
const SEARCH_MS = 1000;
const CLOUDS_AFTER_MS = 1500;
const CLAIM_SECONDS = 3;
const OFF_SCREEN = 800;
const CLOUD_REST = 1080;

const walkTo = (cell: Vec2) => E.I.onE(EId.On_SET_ROLE_MOVE, cell);

function allowTaps(allowed: boolean): void {
  if (SceneMap.I) SceneMap.I.CanClickMap = allowed;
}

function showRole(shown: boolean): void {
  MapMove.I.meRole?.showHide(shown);
}

/** The controls on a tower's map, and the climb: arrive, walk to the boss, fight, walk up, ask for the next floor. */
export class TowBat extends CmpBse {
  GK_nd!: Node;
  Tow_GK!: Label;
  TC_Nd!: Node;
  TC_NM!: Label;
  TC_Bg!: Node;
  downtime!: Label;
  AnIGk!: Node;
  AnINd!: Node;
  n_LCloud!: Node;
  n_RCloud!: Node;
  QUSpr!: Node;
  AutoAnim!: Node;
  floorName!: Label;
  CengCount!: Label;
  ItemName!: Label;
  ItemBg!: BgItem;

  private tower = 0;
  private curstage = Stage.off;
  private zidong = true;
  private target: Vec2 | null = null;
  /** The stage's one pending step. */
  private timer: TimerHandle | undefined;
  private claimTimer: TimerHandle | undefined;

  override start(): void {
    this.addE(EId.On_MOVE_END, this.walkEnded);
    this.addE(EId.On_Tower_SendFit, this.challenge);
    this.addE(EId.On_Tower_NexLayer, this.goUp);
    this.addE(EId.On_Tower_Leave, this.endRun);
    this.addE(EId.On_FightResult_Close, this.useResult);
    this.addE(EId.On_Click_Ground, () => this.isRunning && this.setAuto(false));
    this.addE(EId.On_AutoGameBackMap, () => this.isRunning && ToweM.I.sendLeaveS(false));
    loopOn(this.AnIGk, 'e/fuben/ui_6422', FRAME_RATE);
    loopOn(this.AutoAnim, 'e/boss/ui_6121', FRAME_RATE);
  }

  /** The lobby keeps the controls between runs and hides them in fights, so no hook of theirs marks a run's start. */
  override update(): void {
    const model = ToweM.I;
    if (model.sceQuit || model.TowerMapID !== MapCfg.I.currentMap?.MapId) return;
    model.sceQuit = true;
    BatRtN.I.CurFunkLinkiD = 0;
    this.tower = model.TowerMapID;
    this.goTo(Stage.arriving, ENTRY_MS, this.AnS);
    this.setAuto(true);
    this.InfoS();
  }

  override onDestroy(): void {
    if (this.isRunning) this.freeRole();
  }

  leave(): void {
    const func = () => ToweM.I.sendLeaveS(false);
    const question = `<color=#8d5d2c>确定离开${ToweM.I.gtMapinfoByID(this.tower)}副本吗？</c>`;
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Stopping) func();
      else if (answer === HostingAnswer.WasOff) MsgBox.Ask(question, func);
    }, true);
  }

  toggleAuto(): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      if (this.zidong && this.curstage === Stage.toMonster) MapMove.I.moveStop();
      this.setAuto(!this.zidong);
    });
  }

  closeMilestone(): void {
    this.cancel(this.claimTimer);
    this.TC_Nd.active = false;
  }

  private get isRunning(): boolean {
    return this.curstage !== Stage.off;
  }

  private goTo(stage: Stage, ms = 0, step?: () => void): void {
    this.curstage = stage;
    this.cancel(this.timer);
    if (step) this.timer = this.after(ms, step);
  }

  private setAuto(on: boolean): void {
    this.zidong = this.AutoAnim.active = on;
    this.QUSpr.active = !on;
    if (this.curstage === Stage.searching || this.curstage === Stage.toMonster) this.XGLJ();
  }

  private InfoS(): void {
    const floor = ToweM.I.currentFloor(this.tower);
    const [{ a: IId, b: N } = { a: 0, b: 0 }] = str2Array(floor?.Sp_P);
    this.Tow_GK.string = `第${ToweM.I.getLastStage(this.tower) + 1}层`;
    this.floorName.string = `${ToweM.I.gtMapinfoByID(this.tower)} ${this.Tow_GK.string}`;
    this.CengCount.string = `${floor?.Sp_S ?? 0}层`;
    this.ItemName.string = Config.I.Cfg_Item_Data[IId]?.Name ?? '';
    this.ItemBg.fill({ IId, N }, { needName: false });
  }

  private AnS(): void {
    this.goTo(Stage.arriving, ENTRY_MS, this.XGLJ);
    this.freeRole();
    this.InfoS();
    const role = MapMove.I.meRole;
    if (role) this.AnINd.position = this.node.toLocal(role.toWorld({ x: 0, y: 0 }));
    flash(this.AnINd, 'e/fuben/ui_6421', FRAME_RATE);
    const banner = this.GK_nd;
    banner.stopAllActions();
    banner.x = -OFF_SCREEN;
    banner.active = true;
    const hide = act.call(() => {
      banner.active = false;
    });
    const slide = (x: number) => act.moveTo(0.5, x, banner.y, 'sineIn');
    banner.runAction(act.sequence(slide(0), act.wait(1), slide(OFF_SCREEN), hide));
  }

  private XGLJ(): void {
    const monster = [...MapMgr.I.mapAllMonster.values()].at(-1);
    const target = monster?.roleCellSerial ?? null;
    this.target = target;
    if (!target || !this.zidong || RoleM.I.isFighting) {
      this.goTo(Stage.searching, SEARCH_MS, this.XGLJ);
      return;
    }
    this.goTo(Stage.toMonster);
    const walk = () => this.curstage === Stage.toMonster && this.target && walkTo(this.target);
    if (SetM.I.AutoHelperState) SetM.I.delayAutoFt(this.node, walk);
    walk();
  }

  private walkEnded(): void {
    const { x, y } = MapMove.I.roleCellSerial;
    if (this.curstage === Stage.toMonster && this.target) {
      if (x === this.target.x && y === this.target.y) this.challenge();
      else walkTo(this.target);
    } else if (this.curstage === Stage.toStairs) {
      this.climb();
    } else if (this.curstage === Stage.climbing) {
      this.reachTop();
    }
  }

  private challenge(): void {
    if (![Stage.arriving, Stage.searching, Stage.toMonster].includes(this.curstage)) return;
    const searchOn = () => {
      allowTaps(true);
      this.goTo(Stage.searching, SEARCH_MS, this.XGLJ);
    };
    // A team's fight has taken the role away: the server would refuse.
    if (RoleM.I.isFighting) {
      searchOn();
      return;
    }
    this.goTo(Stage.fighting);
    allowTaps(false);
    MsgBox.I?.colse();
    ToweN.I.CSTowerFight(this.tower, searchOn);
  }

  /** A couple's run may end here, too, while the tower's own fight waits. */
  private useResult(report?: S2CBattlefieldReport | null): void {
    const model = ToweM.I;
    const result = model.Fitend;
    if (!result || this.curstage !== Stage.fighting) return;
    if (report?.T !== TOWERS[result.MapId as TOWERTYPE]?.kind) return;
    const milestone = model.getEWaiCfg(model.getEWaiStage(this.tower), this.tower);
    const way = model.getTowerCfg(this.tower);
    model.Fitend = null;
    if (!result.Win) {
      model.sendLeaveS(true);
      return;
    }
    if (milestone) this.showMilestone(milestone.Id, milestone.SepPrize);
    this.goTo(Stage.toStairs);
    if (way) walkTo({ x: way.NextLayerX1, y: way.NextLayerY1 });
    else this.reachTop();
  }

  private showMilestone(floor: number, prize: string): void {
    let downt = CLAIM_SECONDS;
    const tick = () => {
      if (downt === 0) this.closeMilestone();
      this.downtime.string = `领取奖励(${downt--}s)`;
    };
    this.closeMilestone();
    this.TC_Nd.active = true;
    this.TC_NM.string = String(floor);
    showEntries(this.TC_Bg, prize, { needName: true });
    this.claimTimer = this.every(1000, tick);
    tick();
  }

  private climb(): void {
    const way = ToweM.I.getTowerCfg(this.tower);
    this.goTo(Stage.climbing);
    this.after(CLOUDS_AFTER_MS, () => this.passClouds());
    if (way) walkTo({ x: way.NextLayerX2, y: way.NextLayerY2 });
  }

  private passClouds(): void {
    if (this.curstage !== Stage.climbing && this.curstage !== Stage.askingNext) return;
    for (const [cloud, side] of [
      [this.n_LCloud, -1],
      [this.n_RCloud, 1],
    ] as const) {
      cloud.stopAllActions();
      cloud.x = side * CLOUD_REST;
      cloud.active = true;
      const hide = act.call(() => {
        cloud.active = false;
      });
      cloud.runAction(act.sequence(act.moveTo(1.2, -side * CLOUD_REST, 0, 'sineIn'), hide));
    }
  }

  private reachTop(): void {
    const model = ToweM.I;
    const isHosted = SetM.I.AutoHelperState;
    this.goTo(Stage.askingNext);
    if (model.isCleared(this.tower) && isHosted) {
      allowTaps(true);
      SetN.I.s_helpNext();
    } else if (model.isCleared(this.tower) || (!model.hasLevelFor(this.tower) && !isHosted)) {
      model.sendLeaveS(true);
    } else {
      ToweN.I.CSTowerNextLayer(this.tower);
    }
  }

  private goUp(): void {
    if (this.curstage !== Stage.askingNext) return;
    const { x, y } = ToweM.I.getToweJoinP(this.tower);
    MapMove.I.init(x, y);
    showRole(false);
    this.goTo(Stage.askingNext, 700, this.AnS);
  }

  private endRun(): void {
    if (!this.isRunning) return;
    this.goTo(Stage.off);
    this.closeMilestone();
    this.freeRole();
  }

  private freeRole(): void {
    allowTaps(true);
    showRole(true);
  }
}
