import { isValid } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import type { Keyed } from '#m/cfg/table';
import { MapData } from '#m/map/MapData';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { numbersOf } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import type { S2CAFKGetBuyInfo, S2CAllRank, S2CHistoryTaskInfo } from '#types/proto';
import { type Condition, conditionsOf } from './conditions';
import { type Roamer, Roamers } from './Roamers';
import { bossOf, placeOf } from './stageLine';

/** The items that stages yield. */
export const INCOME = { ingot: 2, silver: 3, experience: 4, essence: 7 } as const;

export const BOSSES_IN_ROW = 5;
const USUAL_TICK_SECONDS = 10;
const USUAL_STAGES_PER_DRAW = 10;

export interface StageInfo {
  /** Every stage is cleared. */
  MapTG: boolean;
  /** The stage is the last of its map; `Last` then holds the ids of its conditions. */
  ChangeM: boolean;
  Last?: string;
  MapId: number;
  /** The map's name, and the ids of its title and poem pictures. */
  SN: string;
  SRes: string;
  SPoe: string;
  /** The number of the stage to fight. */
  SS: number;
  /** The boss's fight value. */
  FV: number;
  /** Stages to clear before the next spin of the wheel. */
  PStage: number;
  SP: { DropItemId: number; DropNum: number }[];
  /** Idle silver and experience per minute, and what the next stage adds to each. */
  CDG: number;
  CDE: number;
  NDG: number;
  NDE: number;
  /** The functions that this stage opens. */
  Func: Row<'Cfg_Client_Func_Data'>[];
}

/** The stage model: which stage comes next, what it yields, and whether it may be fought. */
export class GKM extends ModBse {
  static get I(): GKM {
    return single(GKM);
  }

  readonly roamers = new Roamers();
  /** Views in which the player waits for a fight of his own. */
  private readonly waiting = new Set<CmpBse>();
  /** The wheel skips its spin. */
  jumpAniState = false;
  /** The activity for returning players runs; it sets this through `OnHook.HGActIng`. */
  isHomecoming = false;
  buyInfo: S2CAFKGetBuyInfo | null = null;
  rankData: S2CAllRank | null = null;
  mainTaskData: S2CHistoryTaskInfo | null = null;
  /** The prizes that the wheel has given since the login, by draw group. */
  private readonly drawn: Keyed<number[]> = {};

  /** No stage fight begins by itself while that view is open. */
  holdFor(view: CmpBse): void {
    this.waiting.add(view);
  }

  get isHeld(): boolean {
    for (const view of this.waiting) if (!isValid(view)) this.waiting.delete(view);
    return this.waiting.size > 0;
  }

  /** Undefined when the stage table is empty. */
  getStage(cleared: number): StageInfo | undefined {
    const place = placeOf(Config.I.Cfg_Stage_Data, cleared);
    if (!place) return undefined;
    const { row, stage, position } = place;
    const steps = position - 1;
    const ticks = 60 / (Number.parseInt(this.getIdleSetting('AFKPrizeTimeInternal'), 10) || USUAL_TICK_SECONDS);
    const amounts: Record<number, number | undefined> = {
      [INCOME.ingot]: row.BossCoin4,
      [INCOME.silver]: row.BossDropGold + steps * row.Level_6,
      [INCOME.experience]: row.BossDropExp + steps * row.Level_7,
    };
    const ChangeM = stage === place.last;
    return {
      MapTG: place.allCleared,
      ChangeM,
      Last: ChangeM ? row.LastCondition : undefined,
      MapId: row.MapId,
      SN: row.MapName,
      SRes: row.StageNameId,
      SPoe: row.StagePoemId,
      SS: stage,
      FV: Math.floor((this.getAttrM(row.AttrId_Boss, row.MonsterLevel) * (10_000 + position * row.Level_3)) / 10_000),
      PStage: this.stagesToNextDraw(cleared),
      SP: Config.I.getCfgDrop(row.ShowDropId).map(({ DropItemId }) => ({
        DropItemId,
        DropNum: amounts[DropItemId] ?? 0,
      })),
      CDG: (row.DropGold + steps * row.Level_4) * ticks,
      CDE: (row.DropExp + steps * row.Level_5) * ticks,
      NDG: row.Level_4 * ticks,
      NDE: row.Level_5 * ticks,
      Func: this.getFunOpen(stage),
    };
  }

  /** Undefined before the role is in. */
  getCurrStage(): StageInfo | undefined {
    return RoleM.I.firstMsg ? undefined : this.getStage(RoleM.I.d.CurrStage);
  }

  /** Whether automatic fighting may go on; an unmet condition is told in a toast. */
  getCanAuto(): boolean {
    const stage = this.getCurrStage();
    if (!stage) return Boolean(RoleM.I.d.FirstRechargeDate || RoleM.I.d.FirstRechargeGiftStateNew);
    if (stage.MapTG) return false;
    const unmet = this.getLimitCan(stage.Last)?.find(({ P3 }) => !P3);
    if (unmet) MsgToast.ShowWithColor(`闯关需要达到${unmet.P1}`);
    return !unmet;
  }

  /** All conditions of the list, or undefined when every one is met. */
  getLimitCan(ids = ''): Condition[] | undefined {
    const conditions = conditionsOf(ids);
    return conditions.every(({ P3 }) => P3) ? undefined : conditions;
  }

  /** The next monster to meet; undefined off the field maps. */
  getMapMonster(): Roamer | undefined {
    const stage = this.getCurrStage();
    const mapId = stage?.MapTG ? MapData.I.currentMap?.MapId : stage?.MapId;
    return this.roamers.next(Config.I.Cfg_Stage_Data[(mapId ?? 0) - 1]);
  }

  /** Whether the stage cleared last was the last of its map, and the map of the stage to fight. */
  getCanCMap(): { isChange: boolean; MapId: number } | undefined {
    const place = placeOf(Config.I.Cfg_Stage_Data, RoleM.I.d.CurrStage);
    if (!place) return undefined;
    return { isChange: place.allCleared || (place.stage > 1 && place.stage === place.first), MapId: place.row.MapId };
  }

  getStageDrawData(): { times: number; count: number } {
    const { StageDrawTimes, CurrStage } = RoleM.I.d;
    return { times: StageDrawTimes, count: this.stagesToNextDraw(CurrStage) };
  }

  /** The spins that wait for the player. */
  getDrawsWaiting(): number {
    return this.getStageDrawGroup() > 0 ? RoleM.I.d.StageDrawTimes : 0;
  }

  /** The wheel's prizes in the order of its slots. `getStatus` is 1 for one that has been won. */
  getStagePriceData(): { Id: number; Prize: string; getStatus: number }[] {
    const group = this.getStageDrawGroup();
    const won = [...numbersOf(RoleM.I.d.StageDrawGot), ...(this.drawn[group] ?? [])];
    const prizes = Config.I.Cfg_StageDraw_Data[group] ?? [];
    return prizes.map(({ Id, Prize }) => ({ Id, Prize, getStatus: Number(won.includes(Id)) }));
  }

  addDrawn(group: number, ids: readonly number[]): void {
    this.drawn[group] = [...(this.drawn[group] ?? []), ...ids];
  }

  /** 0 when all groups are over. */
  getStageDrawGroup(): number {
    return RoleM.I.d.StageDrawGroup;
  }

  /** Whether one spin uses all draws. */
  isCanTenDraw(stage: number): boolean {
    return stage > Number(Config.I.Cfg_Config_Data.StageDrawTenStage ?? Number.POSITIVE_INFINITY);
  }

  /** The run of five stages of its map in which the stage lies, with the figure of each boss. */
  getCurBossList({ SS }: StageInfo): { aid: number; levelNum: number }[] {
    const place = placeOf(Config.I.Cfg_Stage_Data, SS - 1);
    if (!place) return [];
    const start = place.stage - ((place.stage - place.first) % BOSSES_IN_ROW);
    const bosses = numbersOf(place.row.BossGroup);
    return Array.from({ length: Math.min(BOSSES_IN_ROW, place.last - start + 1) }, (_, index) => ({
      aid: Config.I.getCfgMonster(bossOf(bosses, start + index, place.last))?.AnimId ?? 0,
      levelNum: start + index,
    }));
  }

  getAFK(name: string): string {
    return String(Config.I.Cfg_Config_AFK_Data[name] ?? '');
  }

  /** An idle setting that has a second value for returning players. */
  getIdleSetting(name: 'AFKPrizeTimeInternal' | 'FastAFKPrizeTime'): string {
    return this.getAFK(this.isHomecoming ? `${name}2` : name);
  }

  /** A monster's base fight value. */
  getAttrM(attrId: number, level: number): number {
    return Math.floor(Config.I.Cfg_Attr_Monster_Data[attrId]?.[level]?.FightValue ?? 0);
  }

  getFunOpen(stage: number): StageInfo['Func'] {
    return rowsOf(Config.I.Cfg_Client_Func_Data).filter((row) => row.LimitStage === stage);
  }

  setBuyInfo(terms: S2CAFKGetBuyInfo): void {
    this.buyInfo = terms;
    E.I.onE(EId.On_AFK_BuyInfo, terms);
  }

  hasFreeQuickGain(): boolean {
    return this.buyInfo?.Coin === 0 && this.buyInfo.LeftTimes > 0;
  }

  setGetPrize(): void {
    E.I.onE(EId.On_AFK_Collected);
  }

  setRankData(ranking: S2CAllRank): void {
    this.rankData = ranking;
    E.I.onE(EId.On_GK_Rank);
  }

  setMainTaskData(task: S2CHistoryTaskInfo): void {
    this.mainTaskData = task;
  }

  private stagesToNextDraw(cleared: number): number {
    const perDraw = Number(Config.I.Cfg_Config_Data.StageDrawTImeGive) || USUAL_STAGES_PER_DRAW;
    return perDraw - (cleared % perDraw);
  }
}
