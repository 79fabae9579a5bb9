import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { str2Timestamp } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { CtyM } from '#s/m/ctyWar/CtyM';
import { type CdCost, cdCostOf, collectSeconds } from '#s/m/ctyWar/warRules';
import * as proto from '#types/proto';

const RANKED = 20;

const corners = (...points: [x: number, y: number][]): Vec2[] => points.map(([x, y]) => ({ x, y }));

/** Where each team contests the statue, in pixels of the map. */
const STATUE_ZONES = {
  first: corners([5792, 2240], [4320, 1504], [2464, 2432], [3936, 3168]),
  second: corners([-3872, -2624], [-5728, -1664], [-4256, -928], [-2400, -1856]),
};

/** The war of the sects for the cities. */
export class SctM extends ModBse {
  static get I(): SctM {
    return single(SctM);
  }

  CurrCity = 0;
  LeaveState: boolean | null = false;
  /** The player has switched the question off. */
  clearCDCheckState = false;
  /** The player whom the map marks. */
  DisPlayerId = 0;
  SectWarWarrior: proto.S2CSectWarWarrior | null = null;
  MyScoreData: proto.S2CSectWarMyScore | null = null;
  SctMapData: proto.S2CSectWarMapData | null = null;
  /** The layers whose city prize is claimed. */
  GetWarPrizeLI: readonly number[] = [];

  private war: proto.S2CSectWarData | null = null;

  /** Both wars share that message, and only one can be on. */
  get NearPlayerData(): proto.S2CCityWNearby | null {
    return CtyM.I.NearPlayerData;
  }

  set NearPlayerData(nearby: proto.S2CCityWNearby | null) {
    CtyM.I.NearPlayerData = nearby;
  }

  get gWarData(): proto.S2CSectWarData | null {
    return this.war;
  }

  sWarData(war: proto.S2CSectWarData): void {
    this.war = war;
  }

  get gSctWarMaps() {
    return Config.I.Cfg_SectWarMap;
  }

  get gCurCityInfo(): proto.SectCity | undefined {
    return this.war?.CityData.find(({ CityId }) => CityId === this.CurrCity);
  }

  gSctCfgByMap(cityId: number) {
    return this.gSctWarMaps.find(({ Id }) => Id === cityId);
  }

  gSctWarCfg<Key extends keyof typeof Config.I.Cfg_Config_SectWar>(key: Key) {
    return Config.I.Cfg_Config_SectWar[key];
  }

  /** A copy of the row, with its times in seconds. */
  getCurLayerData(layer: number) {
    const row = Config.I.Cfg_SectWarLayer[layer];
    return row && { ...row, STime: str2Timestamp(row.StartTime), ETime: str2Timestamp(row.EndTime) };
  }

  get gUserCDCfg(): CdCost {
    return cdCostOf(this.gSctWarCfg('SWFightCleanCDCost'));
  }

  getBoxColTime(templateId: number): number {
    return collectSeconds(templateId);
  }

  get gFightNearDis(): number {
    return Number(this.gSctWarCfg('SWFightNearDis'));
  }

  gSWWarXY(team: number): readonly Vec2[] {
    return team === 1 ? STATUE_ZONES.first : STATUE_ZONES.second;
  }

  /** Whether the point lies in the team's zone. */
  findRolePoint({ x, y }: Vec2, team = 1): boolean {
    const zone = this.gSWWarXY(team);
    const crosses = (a: Vec2, b: Vec2) => a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x;
    return zone.filter((corner, at) => crosses(corner, zone.at(at - 1)!)).length % 2 === 1;
  }

  /** The threshold of the personal score to show next; 0 without any. */
  gMapScoPri(score: number): number {
    const thresholds = Config.I.Cfg_SWScorePrize;
    return (thresholds.find((each) => score < each.Score) ?? thresholds.at(-1))?.Score ?? 0;
  }

  formatWarPrize(list: readonly proto.SectCityPlayer[]): readonly proto.SectCityPlayer[] {
    const vacant = (_: unknown, at: number) =>
      new proto.Msg.SectCityPlayer({ Rank: list.length + at + 1, Nick: '虚位以待' });
    return list.length >= RANKED ? list : [...list, ...Array.from({ length: RANKED - list.length }, vacant)];
  }

  gSctWarBuffD(buffId: number) {
    return Config.I.Cfg_SectWarBuff[buffId];
  }
}
