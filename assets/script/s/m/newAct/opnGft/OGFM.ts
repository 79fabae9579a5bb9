import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import type { ActGoods } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';

/** A pack of the opening gift with its two pictures. */
export type OG_ShopData = ActGoods & { SprLab: string; SprTit: string };

/** The packs of the opening gift, by activity. */
export class OGFM {
  static get I(): OGFM {
    return single(OGFM);
  }

  /** In the order of the table, each with its state of now. */
  gGoodsLi(actId: number): OG_ShopData[] {
    return GiftPkM.I.gGoods(actId)
      .sort((a, b) => a.Sort - b.Sort)
      .map((goods) => {
        const [SprLab = '', SprTit = ''] = (Config.I.Cfg_ActShop_Data[goods.Gid]?.Params ?? '').split('|');
        return { ...goods, SprLab, SprTit };
      });
  }
}
