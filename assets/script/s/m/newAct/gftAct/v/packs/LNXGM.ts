import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import type { PackState } from '../../kinds';
import { packState } from './PackN';
import { type Cartoon, ZXTPM } from './ZXTPM';

export interface LnxgItemData {
  actId: number;
  gid: number;
  state: PackState;
  AimInfos: Cartoon[];
  bgImgPath: string;
  desImgPath: string;
  des: string;
  /** What the purchase brings, and the gift that it earns. */
  reward1: string;
  reward2: string;
}

/** Makes cards of an activity's packs. */
export class LNXGM {
  static get I(): LNXGM {
    return single(LNXGM);
  }

  getActData(actId: number) {
    return GiftPkM.I.actShopList.get(actId);
  }

  getGiftData(actId: number) {
    return GiftPkM.I.giftData.get(actId);
  }

  getItemsDatas(actId: number): LnxgItemData[] {
    return (this.getActData(actId) ?? []).flatMap((goods) => {
      const card = ZXTPM.I.getActGiftNewCfg(actId, goods.Gid);
      if (!card) return [];
      return {
        actId,
        gid: goods.Gid,
        state: packState(actId, goods),
        AimInfos: ZXTPM.I.getCartoonInfo(card.Cartoon),
        bgImgPath: card.BgImg,
        desImgPath: card.DesImg,
        des: card.Des,
        reward1: Config.I.Cfg_ActShop_Data[goods.Gid]?.ItemStr ?? '',
        reward2: card.ItemStr,
      };
    });
  }

  /** How many of its packs may be bought: `Desc1` of its page settings, or else all. */
  getBuyCount(actId: number): number {
    return Number(Config.I.Cfg_ActTabPage[actId]?.Desc1) || (this.getActData(actId)?.length ?? 0);
  }
}
