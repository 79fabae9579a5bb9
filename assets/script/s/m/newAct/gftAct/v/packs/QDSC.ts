import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ensure } from '#s/m/bag/costs';
import { payFor } from '#s/m/exChag/payFor';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { ActShopGoods } from '#types/proto';
import { PackState } from '../../kinds';
import { packState } from './PackN';
import { BuyWays, QDSCIt, type QDSCItData } from './QDSCIt';
import { QDSCN } from './QDSCN';

/** The shop whose gifts are bought with money or with an item, and then claimed. */
export class QDSC extends BaseActivity {
  list!: List;
  private rows: QDSCItData[] = [];

  override Show(actId: number): void {
    super.Show(actId);
    this.addEach([EId.On_ActShopData, EId.On_S2CGetWishGiftData], this.draw);
    QDSCN.I.listenerActId(actId);
  }

  renderRow(item: Node, index: number): void {
    item.need('', QDSCIt).setData(this.rows[index]);
  }

  private draw(): void {
    const isClaimed = ({ state }: QDSCItData) => Number(state === PackState.claimed);
    const goods = GiftPkM.I.actShopList.get(this.actId) ?? [];
    this.rows = goods.flatMap((one) => rowOf(this.actId, one)).sort((a, b) => isClaimed(a) - isClaimed(b));
    this.list.numItems = this.rows.length;
  }
}

function rowOf(actId: number, goods: ActShopGoods): QDSCItData[] {
  const row = Config.I.Cfg_ActShop_Data[goods.Gid];
  const gift = Config.I.Cfg_ActGiftNew[actId]?.[goods.Gid];
  if (!row || !gift) return [];
  const { Id, Name, Price, CostItemId, CostItemNum } = row;
  const state = packState(actId, goods);
  const onlyWay = Price ? BuyWays.money : BuyWays.item;
  const cost = { id: CostItemId, num: CostItemNum };
  return [
    {
      title: Name,
      desTxt: gift.Des,
      itemList: gift.ItemStr,
      iconId: Number(gift.DesImg),
      state,
      giftType: Price && CostItemId ? BuyWays.both : onlyWay,
      reddot2: state === PackState.claimable,
      btn1Txt: `${Price / 100}元`,
      cost,
      btn2Txt: CostItemId ? `${CostItemNum}${Config.I.GetCfgItemName(CostItemId)}` : '',
      rechCall: () => payFor(Id),
      cashCall: () => ensure(cost, showSources) && QDSCN.I.sendExchangeGift(actId, Id),
      rewardCall: () => QDSCN.I.sendGetGift(actId, Id),
    },
  ];
}
