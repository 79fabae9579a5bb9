import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { str2Timestamp } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { RewardM } from '#s/com/model/RewardM';
import type * as proto from '#types/proto';
import { type CdCost, cdCostOf, collectSeconds } from './warRules';

export { CWLayerNumb, MonsterIID } from './ids';

/** The war of the families for the cities. */
export class CtyM extends ModBse {
  static get I(): CtyM {
    return single(CtyM);
  }

  readonly cityMap = new Map<number, proto.CityRecord>();
  State = 0;
  CurrCity = 0;
  decList: readonly number[] = [];
  /** The two questions that the player has switched off. */
  clearCDCheckState = false;
  outSenState = false;
  selCrysId = 0;
  NearPlayerData: proto.S2CCityWNearby | null = null;
  MyScoreData: proto.S2CCityWarMyScore | null = null;
  CrystalData: proto.S2CCityWarCrystal | null = null;

  private war: proto.S2CCityWarData | null = null;
  private rank: proto.S2CCityWarRank | null = null;

  get curSceData(): proto.S2CCityWarData | null {
    return this.war;
  }

  set curSceData(war: proto.S2CCityWarData) {
    this.war = war;
    this.State = war.ActState;
    for (const city of war.CityData) this.cityMap.set(city.CityId, city);
  }

  gCityData(cityId: number): proto.CityRecord | undefined {
    return this.cityMap.get(cityId);
  }

  sRank(rank: proto.S2CCityWarRank): void {
    this.rank = rank;
  }

  gRank(): proto.S2CCityWarRank | null {
    return this.rank;
  }

  /** Kind 0 is the kills ranking; 1 to 3 are the sect war's. */
  gRankPrize(rank: number, kind = 0): string {
    const holds = ({ RankMin, RankMax }: { RankMin: number; RankMax: number }) => RankMin <= rank && rank <= RankMax;
    const sectBand = Config.I.Cfg_SWRankPrize.find(holds);
    const groups = [
      Config.I.Cfg_CityWarKillPrize.find(holds)?.Prize,
      sectBand?.Prize1,
      sectBand?.Prize2,
      sectBand?.Prize3,
    ];
    return groups[kind] ? RewardM.I.gReward(groups[kind]) : '';
  }

  /** A copy of the row, with its times in seconds. */
  getCurLayerData(layer: number) {
    const row = Config.I.Cfg_CityWarLayer[layer];
    return row && { ...row, StartStrTime: str2Timestamp(row.StartTime), EndStrTime: str2Timestamp(row.EndTime) };
  }

  getCWCleanCDCost(): CdCost {
    return cdCostOf(Config.I.Cfg_Config_CityWar.CWFightCleanCDCost);
  }

  getBoxColTime(templateId: number): number {
    return collectSeconds(templateId);
  }

  gDonList(stage: number) {
    return Config.I.Cfg_CityWarGive.filter(({ Id }) => Id === stage - 1);
  }

  gCityCfg(cityId: number) {
    return Config.I.Cfg_CityWarMap[cityId];
  }

  gCityName(cityId: number): string {
    return this.gCityCfg(cityId)?.Name ?? '';
  }

  gCityDesc(cityId: number): string {
    return Config.I.Cfg_CityWarLayer[this.gCityCfg(cityId)?.Layer ?? 0]?.Desc ?? '';
  }
}
