import type { Vec2 } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CTowerFight } from '#types/proto';
import { ToweN } from './ToweN';
import { isTower, TOWERS, TOWERTYPE } from './towers';

export { TOWERTYPE };

export type Floor = Row<'Cfg_Instance_Tower_Data'>;

/** The five towers: their floors and prizes, and the run that the role is in. */
export class ToweM extends ModBse {
  static get I(): ToweM {
    return single(ToweM);
  }

  /** The tower whose ranking is shown. */
  TowerType: TOWERTYPE | 0 = 0;
  /** The tower that the role is in. */
  TowerMapID: TOWERTYPE | 0 = 0;
  /** The last fight's result, until the scene's controls have used it. */
  Fitend: S2CTowerFight | null = null;
  /** The scene's controls have taken this run up. */
  sceQuit = false;
  /** The tower that the window shows when it opens. */
  wanted = TOWERTYPE.BAOSHI;

  getLastStage(type: number): number {
    return isTower(type) ? RoleM.I.d[TOWERS[type].best] : 0;
  }

  getTowerList(type: number): readonly Floor[] {
    return Config.I.Cfg_Instance_Tower_Data[type] ?? [];
  }

  getCurStageD(floor: number, type: number) {
    const row: Floor | undefined = this.getTowerList(type)[floor - 1];
    return row && { ...row, B_Info: Config.I.Cfg_Monster_Data[row.BossId] };
  }

  /** The floor to fight next; the top one when all are cleared. */
  currentFloor(type: number) {
    return this.getCurStageD(Math.min(this.getLastStage(type) + 1, this.getTowerList(type).length), type);
  }

  isCleared(type: number): boolean {
    return this.getLastStage(type) >= this.getTowerList(type).length;
  }

  hasLevelFor(type: number): boolean {
    return RoleM.I.getLevel() >= (this.currentFloor(type)?.NeedLv ?? 0);
  }

  /** The role has the level and the fight value that the next floor asks for. */
  isWorthTrying(type: TOWERTYPE): boolean {
    const needed = this.currentFloor(type)?.Re_Fv ?? 0;
    return !this.isCleared(type) && this.hasLevelFor(type) && RoleM.I.d.FightValue >= needed;
  }

  getTowerCfg(mapId: number) {
    return Config.I.Cfg_Instance_TowerCfg_Data[mapId];
  }

  getToweJoinP(mapId: number): Vec2 {
    const { JoinX: x = 0, JoinY: y = 0 } = this.getTowerCfg(mapId) ?? {};
    return { x, y };
  }

  getEWaiStage(mapId: number): number {
    return this.Fitend?.MapId === mapId ? this.Fitend.Milestone : 0;
  }

  getEWaiCfg(floor: number, mapId: number) {
    return Config.I.Cfg_Instance_TowerPrize_Data[mapId]?.[floor];
  }

  gtMapinfoByID(mapId: number): string {
    return Config.I.Cfg_Map_Data[mapId]?.Name ?? '';
  }

  setRun(tower: TOWERTYPE | 0): void {
    this.TowerMapID = tower;
    this.Fitend = null;
    this.sceQuit = false;
  }

  /** A run that has `ended` by itself leads back to its page, or on to hosting's next step. */
  sendLeaveS(ended: boolean): void {
    ToweN.I.CSTowerLeave(ended);
  }
}
