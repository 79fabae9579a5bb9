import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CGetSignActPlayerData } from '#types/proto';

/** The records of the sign-in activities. */
export class FYYLM extends ModBse {
  static get I(): FYYLM {
    return single(FYYLM);
  }

  private readonly accepted = new Set<number>();
  private readonly records = new Map<number, S2CGetSignActPlayerData>();

  listenerActId(actId: number): void {
    this.accepted.add(actId);
  }

  isValidActId(actId: number): boolean {
    return this.accepted.has(actId);
  }

  setActData(record: S2CGetSignActPlayerData): void {
    if (this.isValidActId(record.ActId)) this.records.set(record.ActId, record);
  }

  setActRewardData(actId: number, claimed: number[]): void {
    const record = this.getActData(actId);
    if (record) record.Reward = claimed;
  }

  getActData(actId: number): S2CGetSignActPlayerData | undefined {
    return this.records.get(actId);
  }

  getActCfg(actId: number): readonly Row<'Cfg_ActReachReward'>[] {
    return Config.I.Cfg_ActReachReward[actId] ?? [];
  }

  getRewardCfgByDay(day: number, actId: number): Row<'Cfg_ActReachReward'> | undefined {
    return this.getActCfg(actId)[day - 1];
  }

  /** The last day whose reward waits, or else the day reached. */
  getAutoSelId(actId: number): number {
    const { PlayerScore = 0, Reward = [] } = this.getActData(actId) ?? {};
    return (
      this.getActCfg(actId).findLastIndex(({ Id }, at) => at < PlayerScore && !Reward.includes(Id)) + 1 || PlayerScore
    );
  }
}
