import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { UIMgr } from '#m/ui/UIMgr';
import { numbersOf } from '#m/uts/itemTexts';
import { decimalAdjust } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { rowOfFunction } from '#s/m/actNte/slots';
import { FuncType } from '#s/m/grade/FuncType';
import type * as proto from '#types/proto';
import { METRE, PROP_ITEM, RaceStage } from './ids';
import type { YjBoss } from './v/race/YjBoss';

const WEEK = '一二三四五六日';
const [COVERED, UNCOVERED] = [1, 2] as const;

interface SectName {
  WorldName: string;
  SectName: string;
}

/** The sects' flying sword race. */
export class YJFXM extends ModBse {
  static get I(): YJFXM {
    return single(YJFXM);
  }

  static readonly useItemId = PROP_ITEM;
  /** By place on the course: x, y, scale, and its depth, which is also where the sword stands on the finish line. */
  static readonly SwordPos: Record<number, readonly [x: number, y: number, scale: number, depth: number]> = {
    1: [-30, -156, 0.9, 40],
    2: [90, 4, 0.55, 90],
    3: [70, -330, 0.6, 10],
    4: [120, 160, 0.48, 120],
  };

  static metres(hundredths: number): string {
    return `${decimalAdjust(hundredths / METRE, 2)}米`;
  }

  static nameOf({ WorldName, SectName }: SectName): string {
    return WorldStrFormat(WorldName) + SectName;
  }

  stageData: proto.S2CYJFXStage | null = null;
  dengJianInfo: proto.S2CYJFXDengJianInfo | null = null;
  matchData: proto.S2CYJFXMatch | null = null;
  rankData: proto.S2CYJFXRank | null = null;
  matchAttackData: proto.S2CYJFXGetCanAttackList | null = null;
  /** The open panel of the boss that holds up the own sword. */
  matchBoss: YjBoss | null = null;
  /** What was last told of a boss, for a panel that opens later. */
  bossData: proto.S2CYJFXBoss | null = null;
  /** By prop. */
  itemMap: Partial<Record<number, { N: number }>> = {};
  itemUseAllMap: Partial<Record<number, boolean>> = {};
  /** The role is at the race, whether the course is shown or not. */
  isInside = false;
  /** The own sect's result has been shown. */
  showResult = false;

  /** One that runs comes first; 0 without any. */
  getActId(): number {
    return rowOfFunction(FuncType.YJFX)?.ActId ?? 0;
  }

  getWeek(actId: number): string {
    const days = numbersOf(Config.I.Cfg_Active_Data[actId]?.WeekDays);
    return days.length ? `周${days.map((day) => WEEK[day - 1]).join('、')}` : '每日';
  }

  getRkRwdId(rank: number): number {
    const groups = numbersOf(Config.I.Cfg_Config_YJFX.RankReward);
    return groups.at(Math.min(rank, groups.length) - 1) ?? 0;
  }

  matchInfoById(sectId: number): proto.ShowYJFXMatchData | undefined {
    return this.matchData?.ShowMatchInfo.find(({ SectId }) => SectId === sectId);
  }

  ownMatch(): proto.ShowYJFXMatchData | undefined {
    return this.matchInfoById(RoleM.I.d.SectId);
  }

  bossRow(id: number) {
    return Config.I.Cfg_YJFX_Boss.find(({ Id }) => Id === id);
  }

  setStage(stage: proto.S2CYJFXStage): void {
    this.stageData = stage;
    if (stage.State === RaceStage.signUp) {
      this.matchData = this.bossData = null;
      this.showResult = false;
    } else this.dengJianInfo = null;
  }

  setMatch(match: proto.S2CYJFXMatch): void {
    this.matchData = match;
    // Whoever was away during the sign-up has not seen this race's result either.
    if (this.ownMatch()?.JieSuan === false) this.showResult = false;
  }

  setBoss(boss: proto.S2CYJFXBoss): void {
    this.bossData = boss;
    this.matchBoss?.setData(boss);
  }

  /** The lobby gives way to the course, and comes back. A fight rules the map's layers itself. */
  changeUI(showsLobby: boolean, withMap: boolean): void {
    UIMgr.I.SSceneOpenState = !showsLobby;
    if (withMap) UIMgr.I.sceneCondition(showsLobby ? UNCOVERED : COVERED);
  }
}
