import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { MINUTE } from '#m/uts/timeUnits';
import { ActComM, ReWardType } from '#s/com/actCom/ActComM';
import { ActM } from '#s/m/activy/ActM';
import { groupItems, placesUpTo } from '#s/m/activy/rankPrizes';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import type { S2CGetSSBossData, S2CReceiveActReachReward } from '#types/proto';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The beast boss: the player's tries, and the times of its periods. */
export class SSBOSSM extends ModBse {
  static get I(): SSBOSSM {
    return single(SSBOSSM);
  }

  private readonly _ActData = new Map<number, S2CGetSSBossData>();
  private readonly _listenerActIds = new Set<number>();

  /** Data of an activity that was not named here is dropped. */
  listenerActId(actId: number): void {
    this._listenerActIds.add(actId);
    this.addE(EId.On_S2CReceiveActReachReward, this.setActRewardData);
  }

  isValidActId(actId: number): boolean {
    return this._listenerActIds.has(actId);
  }

  setActData(data: S2CGetSSBossData): void {
    if (!this.isValidActId(data.ActId)) return;
    this._ActData.set(data.ActId, data);
    E.I.onE(EId.On_Act_SSBOSS_DATAUP, data.ActId);
  }

  getActData(actId: number): S2CGetSSBossData | undefined {
    return this._ActData.get(actId);
  }

  setActRewardData({ ActId, RewardId }: S2CReceiveActReachReward): void {
    const data = this.getActData(ActId);
    if (data) this.setActData(Object.assign(data, { Rewards: RewardId }));
  }

  getCfgData(actId: number) {
    return Config.I.Cfg_ZhuShen_SSBoss_Data[actId];
  }

  getCfgRewards(actId: number): string {
    return groupItems(actId, this.getCfgData(actId)?.RewardId ?? 0);
  }

  showBossModel(actId: number, holder: Node): void {
    const [monsterId] = numbersOf(Config.I.Cfg_Refresh_Data[this.getCfgData(actId)?.RefreshId ?? 0]?.MonsterIds);
    const figureId = Config.I.Cfg_Monster_Data[monsterId]?.AnimId;
    holder.clearChildren();
    if (figureId)
      holder.addChild(Object.assign(new AiaCom(figureId, ACTION_RES_TYPE.PET), { name: 'ssboss', scale: 1.5 }));
  }

  getActRewardCfg(actId: number) {
    return ActComM.I.getCfg(actId);
  }

  sendRankData(periodId: number): void {
    const settings = Config.I.Cfg_ActRank_Data[periodId];
    if (settings) XBActN.I.c_actRk(periodId, [], placesUpTo(settings.RankAll));
  }

  /** The beast's health as the bar shows it: it drains with the time, in whole steps. */
  getBossHpBarVal(actId: number, periodId: number): number {
    const step = MINUTE * (this.getCfgData(actId)?.BossHpTimes || 1);
    const stop = this.fleesAt(actId, periodId);
    const all = Math.floor((stop - ActM.I().getAcvitityData(periodId).StartTime) / step);
    const left = Math.ceil((stop - Now()) / step);
    return left > 0 ? Math.min(1, left / Math.max(all, 1)) : 0;
  }

  isCanBattleTime(actId: number, periodId: number): boolean {
    return Now() < this.fleesAt(actId, periodId);
  }

  fleesAt(actId: number, periodId: number): number {
    return ActM.I().getAcvitityData(periodId).EndTime - MINUTE * (this.getCfgData(actId)?.NoFightTimes ?? 0);
  }

  /** The time until the period's end. */
  getBossTime(periodId: number) {
    const time = Math.max(0, ActM.I().getAcvitityData(periodId).EndTime - Now());
    const m = Math.floor(time / MINUTE);
    const s = time % MINUTE;
    return { m, s, m_str: twoDigits(m), s_str: twoDigits(s), time };
  }

  getTaskRwdRed(actId: number): boolean {
    const { Rewards, UseTimes = 0 } = this.getActData(actId) ?? {};
    return ActComM.I.getDBReward(actId, Rewards, UseTimes, ReWardType.Ty_Self).some(({ reddot }) => reddot);
  }

  isEndRankAct(actId: number, periodId: number): boolean {
    return numbersOf(this.getCfgData(actId)?.RankId).at(-1) === periodId;
  }

  getJumpIds(actId: number): number[] {
    return numbersOf(Config.I.Cfg_Activity_Data[actId]?.FuncId1);
  }
}
