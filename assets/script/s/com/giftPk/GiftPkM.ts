import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { ActTask } from '#s/com/actCom/records';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import type { ActShopGoods, S2CGetActShopList, S2CGetWishGiftData } from '#types/proto';
import { ActGoods, GoodsState } from './ActGoods';

const ORDER = [GoodsState.Buyable, GoodsState.Locked, GoodsState.SoldOut];

export const isSoldOut = (bought: number, allowed: number) => allowed > 0 && bought >= allowed;

/** The gift packs that activities sell. */
export class GiftPkM extends ModBse {
  static get I(): GiftPkM {
    return single(GiftPkM);
  }

  /** By activity id, in the server's order. */
  readonly actShopList = new Map<number, ActShopGoods[]>();
  /** The ticked goods of the last list, whatever its activity. */
  actShopCheck: readonly number[] = [];

  /** By activity id: the free gifts that its purchases have earned. */
  readonly giftData = new Map<number, S2CGetWishGiftData>();

  sShopDat({ Aid, List, Checked }: S2CGetActShopList): void {
    this.actShopList.set(Aid, [...List]);
    this.actShopCheck = Checked;
  }

  /** Gives the list in which the goods stand, if it is known. */
  cShopDat({ Goods }: { Goods?: ActShopGoods | null }): Omit<S2CGetActShopList, 'Tag'> | undefined {
    const row = Goods && Config.I.Cfg_ActShop_Data[Goods.Gid];
    const list = row && this.actShopList.get(row.ActId);
    if (!list) return undefined;
    const index = list.findIndex(({ Gid }) => Gid === Goods.Gid);
    if (index >= 0) list[index] = Goods;
    return { Aid: row.ActId, List: list, Checked: [...this.actShopCheck] };
  }

  /** What can be bought, then what is locked, then what is sold out. */
  gGoods(actId: number): ActGoods[] {
    return (this.actShopList.get(actId) ?? [])
      .flatMap(shown)
      .sort((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || a.Sort - b.Sort || a.Gid - b.Gid);
  }

  /** Of the goods that are not sold out: whether all are ticked, and whether none is. */
  sltState(rows: readonly ActGoods[]): { sltAll: boolean; noSlt: boolean } {
    const ticks = rows
      .filter((row) => !isSoldOut(row.bTimes, row.tTimes))
      .map(({ Gid }) => this.actShopCheck.includes(Gid));
    return { sltAll: !ticks.includes(false), noSlt: !ticks.includes(true) };
  }

  gEndTime(actId: number): number {
    return ActM.I().getAcvitityData(actId).EndTime;
  }

  gTaskInf(actId: number): ActTask[] {
    return CountActTaskN.I.GetTaskByActId(actId) ?? [];
  }
}

function shown({ Gid, Bt, T, F, LimitTimesType, Sort }: ActShopGoods): ActGoods[] {
  const row = Config.I.Cfg_ActShop_Data[Gid];
  if (!row) return [];
  const open = isSoldOut(Bt, T) ? GoodsState.SoldOut : GoodsState.Buyable;
  const fields: Partial<ActGoods> = {
    Gid,
    actid: row.ActId,
    sort: Sort || row.Sort,
    LimitTimesType,
    Sort: Sort || row.Sort,
    state: F ? open : GoodsState.Locked,
    bTimes: Bt,
    tTimes: T,
    name: row.Name,
    items: row.ItemStr,
    cItem: row.CostItemId,
    cNum: row.CostItemNum,
    dis: row.DisCount,
    spike: row.Spike,
    lmtDesc: F ? '' : row.LimConDes,
    showlmtDesc: row.LimConDes,
    Price: row.Price,
    lmtTimeId: row.LimitTimeID,
    lmtConId: row.LimConID,
  };
  return [Object.assign(new ActGoods(), fields)];
}
