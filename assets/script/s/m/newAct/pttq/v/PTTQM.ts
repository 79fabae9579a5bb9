import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import type { PTTQDay, S2CGetPuTianTongQingData } from '#types/proto';
import { GiftState, GiftType, PTTQItData } from '../kinds';

const stateIn = (list: readonly PTTQDay[] | undefined, day: number): GiftState =>
  list?.findLast(({ Day }) => Day === day)?.State ?? GiftState.notDue;

/** The records of the daily-gift celebrations. */
export class PTTQM extends ModBse {
  static get I(): PTTQM {
    return single(PTTQM);
  }

  private readonly _ActData = new Map<number, S2CGetPuTianTongQingData>();
  private readonly _listenerActIds = new Set<number>();

  listenerActId(actId: number): void {
    this._listenerActIds.add(actId);
  }

  isValidActId(actId: number): boolean {
    return this._listenerActIds.has(actId);
  }

  setActData(record: S2CGetPuTianTongQingData): void {
    if (this.isValidActId(record.ActId)) this._ActData.set(record.ActId, record);
  }

  getActData(actId: number): S2CGetPuTianTongQingData | null {
    return this._ActData.get(actId) ?? null;
  }

  getRecDayState(actId: number, day: number): GiftState {
    return stateIn(this.getActData(actId)?.RecDays, day);
  }

  getRecCumDayState(actId: number, days: number): GiftState {
    return stateIn(this.getActData(actId)?.RecCumDays, days);
  }

  /** Those that hold for the server's age when the activity began. */
  getConfigsByType(actId: number, type: GiftType): Row<'Cfg_PuTianTongQing'>[] | null {
    const age = ActM.I().getActUnionStartDay(actId);
    return (
      Config.I.Cfg_PuTianTongQing[actId]?.[type]?.filter(({ MinDay, MaxDay }) => MinDay <= age && age <= MaxDay) ?? null
    );
  }

  /** Days and gifts are paired by position. Mode 1 adds what a make-up needs, and takes back the days that were missed. */
  getItemDataList(actId: number, mode = 0): PTTQItData[] {
    const record = this.getActData(actId);
    const gifts = this.getConfigsByType(actId, GiftType.daily) ?? [];
    if (!record) return [];
    return record.RecDays.slice(0, gifts.length).map((entry, at) => {
      const { Items, RepairItem } = gifts[at];
      const data = new PTTQItData();
      if (mode === 1) {
        const { id, num } = String2Item(RepairItem);
        data.actId = actId;
        data.itmes = Items;
        data.repairItemId = id;
        data.repairItemNum = num;
        if (entry.Day < record.Day && entry.State === GiftState.due) entry.State = GiftState.notDue;
      }
      const isRde = entry.Day === record.Day && entry.State === GiftState.due;
      return Object.assign(data, {
        day: entry.Day,
        state: entry.State,
        itmeId: String2Items(Items)[0]?.id ?? 0,
        isRde,
      });
    });
  }

  getRecDayData(actId: number, day: number): PTTQItData | null {
    return this.getItemDataList(actId).find((data) => data.day === day) ?? null;
  }

  getSignInCount(actId: number): number {
    return this.getActData(actId)?.RecDays.filter(({ State }) => State === GiftState.claimed).length ?? 0;
  }
}
