import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CGetYJFBGuanQiaData, YJFBGrid, YJFBStage } from '#types/proto';
import { DungeonBadge, DungeonFn } from '../ids';
import { CELL_SIZE, cellKey, diamondPos, STAGES, StageState } from './ids';

export interface StageRecord extends YJFBStage {
  /** The cells that the role has seen. */
  Grids: YJFBGrid[];
  PlayerGrid: { X: number; Y: number };
}

/** The grid exploration: the state of its chapters, and the known cells of the stage being explored. */
export class MJTXM extends ModBse {
  static get I(): MJTXM {
    return single(MJTXM);
  }

  readonly FuncId = DungeonFn.grid;
  /** The events of the open stage that the role has failed or can't reach; the automatic search leaves them alone. */
  failEventPos: { X: number; Y: number }[] = [];
  mjOver = false;
  hasIncome = false;

  private readonly stages: Partial<Record<string, StageRecord>> = {};

  get whId(): number {
    return Number.parseInt(Config.I.Cfg_YJFB_Cfg_Data.YJFBWareHouseId, 10);
  }

  setState(Fb: readonly YJFBStage[]): void {
    for (const stage of Fb) Object.assign(this.recordOf(stage.FuBenId, stage.GuanQiaId), stage);
  }

  setMapData({ FuBenId, GuanQiaId, Grids, PlayerGrid, TriEventNum, AllEventNum }: S2CGetYJFBGuanQiaData): void {
    Object.assign(this.recordOf(FuBenId, GuanQiaId), { Grids: [...Grids], PlayerGrid, TriEventNum, AllEventNum });
    this.failEventPos = [];
  }

  setNewMapData(chapter: number, stage: number, cells: readonly YJFBGrid[]): void {
    const { Grids } = this.recordOf(chapter, stage);
    for (const cell of cells) {
      const known = Grids.findIndex(({ X, Y }) => X === cell.X && Y === cell.Y);
      Grids[known < 0 ? Grids.length : known] = cell;
    }
    E.I.onE(EId.On_YJFB_GridData);
  }

  setFbEventNum(chapter: number, stage: number, count: number): void {
    this.recordOf(chapter, stage).TriEventNum = count;
  }

  setFailed({ X, Y }: { X: number; Y: number }, hasFailed: boolean): void {
    const others = this.failEventPos.filter((cell) => cell.X !== X || cell.Y !== Y);
    this.failEventPos = hasFailed ? [...others, { X, Y }] : others;
  }

  setAutoFind(flag: number): void {
    E.I.onE(EId.On_YJFB_AutoFind, flag);
  }

  gData(chapter: number, stage: number): StageRecord | undefined {
    return this.stages[cellKey(chapter, stage)];
  }

  gList() {
    return this.stages;
  }

  gCfg(chapter: number) {
    return Config.I.Cfg_YanJiaFuBen_Data.find(({ Id }) => Id === chapter);
  }

  gGQCfg(chapter: number, stage: number) {
    return Config.I.Cfg_YJFB_GuanQia_Data[chapter]?.[stage];
  }

  gFPPrize(chapter: number, stage: number): string {
    return this.gGQCfg(chapter, stage)?.FirstPrize ?? '';
  }

  gEventCfg(eventId: number) {
    return Config.I.Cfg_YJFB_Event_Data[eventId];
  }

  gCellData(record: StageRecord | undefined, x: number, y: number): YJFBGrid | undefined {
    return record?.Grids.find(({ X, Y }) => X === x && Y === y);
  }

  isCellShow(record: StageRecord | undefined, x: number, y: number): boolean {
    return this.gCellData(record, x, y) !== undefined;
  }

  gRealPos(x: number, y: number): Vec2 {
    return diamondPos(x, y, CELL_SIZE);
  }

  /** What keeps a chapter locked; empty for an open one. */
  lockOf(chapter: number): string {
    const { LimitFBId = 0, LimitStage = 0 } = this.gCfg(chapter) ?? {};
    if (RoleM.I.d.CurrStage < LimitStage) return `通关${LimitStage}关`;
    const isHeldUp = STAGES.some((stage) => this.gData(LimitFBId, stage)?.FirstPass === false);
    return isHeldUp ? `通关${this.gCfg(LimitFBId)?.Name ?? ''}` : '';
  }

  /** The last chapter that is open. */
  gDefFBId(): number {
    const chapters = Config.I.Cfg_YanJiaFuBen_Data;
    return (chapters.findLast(({ Id }) => !this.lockOf(Id)) ?? chapters[0])?.Id ?? 0;
  }

  /** A chapter's first stage waits to be swept. */
  get canSweep(): boolean {
    return Config.I.Cfg_YanJiaFuBen_Data.some(({ Id }) => this.gData(Id, 1)?.GuanQiaState === StageState.sweepable);
  }

  /** The stage has something to give today. */
  isDue(chapter: number, stage: number): boolean {
    const state = this.gData(chapter, stage)?.GuanQiaState;
    return state === StageState.fresh || state === StageState.sweepable;
  }

  gTempBagRedId(): number {
    return DungeonBadge.FuBen_GridBag;
  }

  private recordOf(FuBenId: number, GuanQiaId: number): StageRecord {
    const key = cellKey(FuBenId, GuanQiaId);
    this.stages[key] ??= {
      FuBenId,
      GuanQiaId,
      FirstPass: false,
      GuanQiaState: StageState.fresh,
      TriEventNum: 0,
      AllEventNum: 0,
      Grids: [],
      PlayerGrid: { X: 1, Y: 1 },
    };
    return this.stages[key];
  }
}
