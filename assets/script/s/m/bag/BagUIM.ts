import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BagM, type HeldItem } from './BagM';

const everything = () => Object.values(BagM.I.Items2).flat();

/** The lists that the bag's views ask for. */
export class BagUIM {
  static get I(): BagUIM {
    return single(BagUIM);
  }

  /** For one-key use. */
  gItmUD(): HeldItem[] {
    return everything().filter(({ cfg_Item }) => cfg_Item.OneKeyUse);
  }

  gItmBySell(): HeldItem[] {
    return everything().filter(({ cfg_Item }) => cfg_Item.SellCon);
  }

  /** The records whose name holds the text. */
  gSData(text: string, among: readonly HeldItem[] | null = null): HeldItem[] {
    return (among ?? everything()).filter(({ cfg_Item }) => cfg_Item.Name.includes(text.trim()));
  }

  gPropList(): HeldItem[] {
    return BagM.I.rules.goods();
  }

  /** The price of more places, and the name and id of its currency. */
  gBagPrc(places: number): { p: number; n: string; id: number } {
    const { id, num } = String2Item(Config.I.Cfg_Config_Data.BagExtendPrice);
    return { p: places * num, n: Config.I.GetCfgItemName(id), id };
  }
}
