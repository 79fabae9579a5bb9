import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { CURRENCY } from '#s/m/shop/ids';
import type { ShownPrize } from './ShownPrize';

/** A prize's name and its chance. */
export class FxGlIm extends CmpBse {
  LabelName!: Label;
  LabelProb!: Label;

  setData({ ItemId, ItemNum, OddClient }: ShownPrize): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(ItemId) ?? {};
    showDarkRainBow(ItemId === CURRENCY.ingot ? ItemNum + Name : Name, this.LabelName, Quality);
    this.LabelProb.string = OddClient;
  }
}
