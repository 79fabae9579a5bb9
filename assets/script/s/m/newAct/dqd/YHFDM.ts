import type { Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { WHOLE } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { canPay } from '#s/m/bag/costs';
import { payFor } from '#s/m/exChag/payFor';
import type { FuDaiState } from '#types/proto';
import { BagPrice, MEDAL_BAG } from './kinds';
import { YHFDN } from './YHFDN';

export type BagRow = Row<'Cfg_FuDai'>;

const CERTAIN = 2;
const POSSIBLE = 1;

const isReached = (limit: number, times: number) => limit > 0 && times >= limit;
export const isDayFull = ({ DayLimit }: BagRow, { DayTimes }: FuDaiState) => isReached(DayLimit, DayTimes);
export const isLifeFull = ({ LifeLimit }: BagRow, { LifeTimes }: FuDaiState) => isReached(LifeLimit, LifeTimes);

/** The rules of the lucky bags. */
export class YHFDM extends ModBse {
  static get I(): YHFDM {
    return single(YHFDM);
  }

  buyFD(state: FuDaiState | null, row: BagRow | null, costItemId: number, costItemNum: number): void {
    if (!state || !row) return;
    if (isDayFull(row, state)) MsgToast.Show('今日已到购买上限');
    else if (isLifeFull(row, state)) MsgToast.Show('购买次数不足');
    else if (row.BuyType === BagPrice.money) {
      if (row.GoodsId) payFor(row.GoodsId);
    } else if (!costItemId || !costItemNum) return;
    else if (canPay({ id: costItemId, num: costItemNum })) YHFDN.I.buyFD(row.ActId, row.Types, row.Id);
    else if (row.Types === MEDAL_BAG) MsgToast.Show('道具不足，福禄寿喜财小福袋内可获取更多的福元金牌');
    else showSources(costItemId);
  }

  /** All that a bag may hold, for `ShowItems`, which marks what is certain and what is not. */
  getRwdStr({ RewardItems, ShowDropItems }: BagRow): string {
    const drops = ShowDropItems.split('|').flatMap((entry) => {
      const [id, count, weight, ...more] = entry.split(':');
      if (!count || more.length) return [];
      return weight ? `${id}:${count}:${Number(weight) === WHOLE ? CERTAIN : POSSIBLE}` : entry;
    });
    return [RewardItems, ...drops].filter(Boolean).join('|');
  }
}
