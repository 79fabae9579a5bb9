import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY, HOUR } from '#m/uts/timeUnits';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { PetM } from '#s/m/pet/PetM';
import { type JhFightHpData, Msg, type S2CJungleData, type S2CJungleTeam } from '#types/proto';
import { CpState, FULL_LIFE, OfferState, PET_POSITIONS } from './ids';
import { XLSLN } from './XLSLN';

const settings = () => Config.I.Cfg_JungleHuntCfg;

/** The forest trial: its chain of checkpoints, the own team, the daily rest and the price of a reset. */
export class XLSLM extends ModBse {
  static get I(): XLSLM {
    return single(XLSLM);
  }

  XLData: S2CJungleData | null = null;
  /** The all-clear is still to be shown. */
  showPassAni = false;
  autoFgt = false;
  /** The checkpoint just won, until the page has offered its blessings. */
  fgtSucId = 0;

  private _RTeamData: S2CJungleTeam | null = null;

  get checkpoints() {
    return (this.XLData?.Items ?? []).toSorted((a, b) => a.CpId - b.CpId);
  }

  get passState(): boolean {
    return this.checkpoints.at(-1)?.CpState === CpState.passed;
  }

  get CanOpenBoxNum(): number {
    return this.checkpoints.filter(({ BoxState }) => BoxState === OfferState.open).length;
  }

  get RTeamData(): S2CJungleTeam | null {
    return this._RTeamData;
  }

  /** Every open pet position gets an entry. The units are put in order of kind, and pets by position, too. */
  set RTeamData(team: S2CJungleTeam) {
    const pets = team.Items.filter(({ UnitType }) => UnitType === UNIT_TYPE.Pet);
    const open = PET_POSITIONS.filter((position) => PetM.I.gFlOpen(position).b);
    const empty = open
      .filter((position) => !pets.some(({ Pos }) => Pos === position))
      .slice(0, Math.max(0, open.length - pets.length))
      .map((Pos) => new Msg.JhFightHpData({ UnitType: UNIT_TYPE.Pet, Pos }));
    const others = team.Items.filter((unit) => !pets.includes(unit));
    const inOrder = [...pets, ...empty].sort((a, b) => a.Pos - b.Pos);
    this._RTeamData = { ...team, Items: [...inOrder, ...others].sort((a, b) => a.UnitType - b.UnitType) };
  }

  get units(): readonly JhFightHpData[] {
    return this._RTeamData?.Items ?? [];
  }

  get resetLimitId(): number {
    return Number.parseInt(settings().JungleResetTmsLimitId, 10);
  }

  getFgtId(): number {
    return this.checkpoints.findLast((point) => point.CpState === CpState.current)?.CpId ?? 0;
  }

  /** A checkpoint's place in the chain, from 1; 0 when it isn't there. */
  placeOf(checkpointId: number): number {
    return this.checkpoints.findIndex(({ CpId }) => CpId === checkpointId) + 1;
  }

  hadEmptyPos(): boolean {
    return this.units.some(({ Id }) => !Id);
  }

  canCure(): boolean {
    return this.units.some(({ Id, HpPercent }) => Id && HpPercent < FULL_LIFE);
  }

  cureTip(cancelText = '取 消', confirmText = '确 定', onCancel?: () => void): void {
    const { id, num } = String2Item(settings().JungleCureCostItemInfo);
    const name = Config.I.GetCfgItemName(id);
    if (!this.canCure()) MsgToast.ShowWithColor('没有需要复活的伙伴');
    else if (!id || !num) return;
    else if (ensure({ id, num }, sayLacking))
      MsgBox.Ask(`<color=#8d5d2c>是否花费${inGreen(`${num}${name}`)}复活全体,补满生命?</c>`, () => XLSLN.I.cure(), {
        cross: true,
        btnCancel: { text: cancelText, func: onCancel },
        yes: confirmText,
      });
  }

  /** `vipLimit` is the VIP level that allows the next reset; 0 when none does. */
  getResetCost(used: number) {
    const { itemType: itemId, itemNum } = Config.I.getBuyTmsCfg(this.resetLimitId, used + 1);
    const byVip = numbersOf(Config.I.Cfg_LimitTimes_Data[this.resetLimitId]?.VipBuyTimes);
    const vip = RoleM.I.d.VipLevel;
    const allowed = vip < byVip.length ? byVip[Math.max(0, vip - 1)] : 0;
    return { itemId, itemNum, vipLimit: used < allowed ? vip : byVip.findIndex((times) => times > allowed) + 1 };
  }

  /** The trial is open while `closeStartS` is above 0. */
  getRestTimeInfo() {
    const period = settings().JungleResetTime.replace(':', '-');
    const [from, until] = period.split('-').map((hour) => TodayTimestamp_bj() + Number(hour) * HOUR - Now());
    if (from <= 0 && until >= 0) return { period, closeStartS: 0, openStartS: Math.floor(until) };
    return { period, closeStartS: Math.ceil(from > 0 ? from : from + DAY), openStartS: 0 };
  }
}
