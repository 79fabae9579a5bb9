import type { Label, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { itemIconPath } from '#s/com/item/itemIcon';
import type { BiddingLog } from '#types/proto';
import { BidLog } from '../ids';

const ME = '<color=#00A7FF>我</c>';

/** One line of the auction's log. */
export class AHLgIt extends CmpBse {
  timeLab!: Label;
  cntRT!: RichText;

  setDt({ Time, GoodsId, LogType, BidPrice }: BiddingLog): void {
    const { ItemID = 0, ItemNum = 0, CostItemId = 0 } = Config.I.Cfg_Auction_Item[GoodsId] ?? {};
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(ItemID) ?? {};
    const goods = getRainBowStrQ(Name, Quality);
    const paid = `${ME}以${BidPrice}${Config.I.GetCfgItemName(CostItemId)}`;
    const texts: Partial<Record<number, string>> = {
      [BidLog.outbid]: `<color=#8D4A2C>您对${goods}的出价(<img src='${itemIconPath(CostItemId, true)}'/>${BidPrice})被别人超过了。预先支付的竞拍货币已返还</color>`,
      [BidLog.bid]: `${paid}的价格，对${ItemNum}个${goods}进行竞价。竞价被超过后系统将返还您支付的竞价货币`,
      [BidLog.purchase]: `${paid}的一口价，购买了${ItemNum}个${goods}。该物品已发放至背包，请注意查收！`,
    };
    this.timeLab.string = `【${dateFormat(Time, 'Y-m-d')}】`;
    this.cntRT.string = texts[LogType] ?? '';
  }
}
