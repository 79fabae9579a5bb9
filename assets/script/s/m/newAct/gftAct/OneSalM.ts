import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { dateFormat, TodayTimestamp_bj } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import type { ActGiftGoods } from '#types/proto';
import { GiftKind, GiftState } from './kinds';

export interface SecBuyInfo {
  gId: number;
  gName: string;
  ItemStr: string;
  /** The price and the list price, in yuan. */
  pNow: number;
  pOri: number;
  state: GiftState;
  limConDesc: string;
}

export interface SecKillInfo extends SecBuyInfo {
  /** Each day's date, and 1 once it is claimed. */
  dList: { d: string; s: number }[];
  /** The first day that is not claimed, from 1; 0 when there is none. */
  buyDay: number;
}

function infoOf(goods: Partial<ActGiftGoods> = {}): SecBuyInfo {
  const { Gid = 0, Goodname = '', ItemStr = '', CostNum = 0, Price = 0, CanBuy = 0, LimConDes = '' } = goods;
  return { gId: Gid, gName: Goodname, ItemStr, pNow: CostNum, pOri: Price, state: CanBuy, limConDesc: LimConDes };
}

/** The goods of the day gifts and of the SVIP gifts. */
export class OneSalM extends ModBse {
  static get I(): OneSalM {
    return single(OneSalM);
  }

  readonly ActGiftMap = new Map<number, ActGiftGoods[]>();

  sData(actId: number, list: ActGiftGoods[]): void {
    this.ActGiftMap.set(actId, list);
    E.I.onE(EId.On_ActGift_Change);
  }

  gSecLst(actId: number): SecBuyInfo[] {
    return (this.ActGiftMap.get(actId) ?? []).filter(({ GoodType }) => GoodType < GiftKind.whole).map(infoOf);
  }

  gAllGift(actId: number): SecBuyInfo | undefined {
    const list = this.ActGiftMap.get(actId);
    return list && { ...infoOf(list.find(({ GoodType }) => GoodType === GiftKind.whole)), limConDesc: '' };
  }

  gSecInf(actId: number): SecKillInfo | undefined {
    const list = this.ActGiftMap.get(actId);
    const pack = list?.find(({ GoodType }) => GoodType === GiftKind.dailyClaim);
    if (!pack) return list && { ...infoOf(), dList: [], buyDay: 0 };
    // Whoever has today's whole pack begins tomorrow.
    pack.BuyDay ||= Game.I.ServerOpenAge + Number((this.gAllGift(actId)?.state ?? 0) >= GiftState.bought);
    const dList = Array.from({ length: pack.ExistDay }, (_, index) => {
      const { Day = index, State = 0 } = pack.RecRcord.at(index) ?? {};
      return { d: dateFormat(this.gOpenAgeTs(pack.BuyDay + Day), 'Y年m月d日'), s: State };
    });
    return { ...infoOf(pack), dList, buyDay: dList.findIndex(({ s }) => !s) + 1 };
  }

  /** The midnight with which a day of the server begins. */
  gOpenAgeTs(day: number): number {
    return day ? TodayTimestamp_bj() - (Game.I.ServerOpenAge - day) * DAY : 0;
  }
}
