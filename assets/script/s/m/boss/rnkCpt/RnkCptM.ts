import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { str2Array } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { HOUR } from '#m/uts/timeUnits';
import { type BangDanJJData, type BangDanJJUnitData, Msg } from '#types/proto';
import { PARTNER_SEATS, PET_SEATS, Period } from './ids';
import { RnkCptN } from './RnkCptN';

/** The bosses of the rank challenge, and the player's line-up for each. */
export class RnkCptM extends ModBse {
  static get I(): RnkCptM {
    return single(RnkCptM);
  }

  datas: BangDanJJData[] = [];
  /** The boss that the tab returns to after a fight, and whether that was a replay from its ranking. */
  openAgainJJID = 0;
  openAgainJJIDRank = false;
  openAgainPeriod = Period.present;
  /** The bosses that were looked at, by `roundOf`. */
  private readonly checked = new Set<string>();

  getDatas(): BangDanJJData[] {
    return this.datas;
  }

  getData(jjId: number): BangDanJJData | undefined {
    return this.datas.find(({ JJId }) => JJId === jjId);
  }

  lineUp(jjId: number): BangDanJJUnitData {
    return this.getData(jjId)?.UnitData ?? new Msg.BangDanJJUnitData();
  }

  /** The boss that the activity of this function is about; 0 for the function of all. */
  bossOf(functionId?: number): number {
    const { Cfg_BangDanJJ_Boss, Cfg_Active_Data } = Config.I;
    const boss = rowsOf(Cfg_BangDanJJ_Boss).find(({ ActId }) => Cfg_Active_Data[ActId]?.ClientFuncId === functionId);
    return boss?.JJId ?? 0;
  }

  getMonsterConfigByJJId(jjId: number) {
    return Config.I.Cfg_Monster_Data[Config.I.Cfg_BangDanJJ_Boss[jjId]?.MonsterId ?? 0];
  }

  isFullPos(jjId: number): boolean {
    return [...PET_SEATS, ...PARTNER_SEATS].every((seat) => this.lineUp(jjId)[seat]);
  }

  getResetTimes(): number {
    return Config.I.Cfg_BangDanJJ.ResetHour;
  }

  getAddTimes(): number {
    return Config.I.Cfg_BangDanJJ.AddHour;
  }

  getRankAwardId(jjId: number, rank: number): number | undefined {
    return str2Array(Config.I.Cfg_BangDanJJ_Boss[jjId]?.RankAwards).find(({ a }) => rank > 0 && rank <= a)?.b;
  }

  /** The challenges that are left and still rewarded. */
  awardsLeft(jjId: number): number {
    const { State = 0, LeftTimes = 0, PrizeTimes = 0 } = this.getData(jjId) ?? {};
    const rewarded = Config.I.Cfg_BangDanJJ_Boss[jjId]?.DailyPrizeTimes ?? 0;
    return State ? Math.max(0, Math.min(LeftTimes, rewarded - PrizeTimes)) : 0;
  }

  isShowRedDotByJJID(jjId: number): boolean {
    return !this.checked.has(this.roundOf(jjId)) && this.awardsLeft(jjId) > 0;
  }

  setRedChecked(jjId: number): void {
    if (!this.isShowRedDotByJJID(jjId)) return;
    this.checked.add(this.roundOf(jjId));
    E.I.onE(EId.On_BangDanJJChecked);
  }

  getPetFightingBdjjIds(petId: string): number[] {
    return this.datas
      .filter(({ UnitData }) => PET_SEATS.some((seat) => UnitData?.[seat] === petId))
      .map(({ JJId }) => JJId);
  }

  /** Without the pet, wherever it stands. */
  lineUpWithout(jjId: number, petId: string): BangDanJJUnitData {
    const lineUp = { ...this.lineUp(jjId) };
    for (const seat of PET_SEATS) if (lineUp[seat] === petId) lineUp[seat] = '';
    return lineUp;
  }

  fightDownByPet(petId: string): void {
    for (const jjId of this.getPetFightingBdjjIds(petId))
      RnkCptN.I.c_C2SBangDanJJSetPartnerPos(jjId, this.lineUpWithout(jjId, petId));
  }

  /** Its rewards come back with each period, and each day at the hour of the reset. */
  private roundOf(jjId: number): string {
    return `${jjId}/${this.getData(jjId)?.ETime}/${TodayTimestamp_bj(Now() - this.getResetTimes() * HOUR)}`;
  }
}
