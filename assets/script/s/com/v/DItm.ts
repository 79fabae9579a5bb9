import type { RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { AttrModel } from '../attr/AttrModel';
import { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { BarText, type PrgBase } from '../PrgBase';

/** A row of a collection: how many of an item are gathered, and what they give. */
export class DItm extends CmpBse {
  cell!: BgItem;
  bar!: PrgBase;
  attrP!: RichText;

  sData({ ItemId, Have, Max }: { ItemId: number; Have: number; Max: number }): void {
    const { AttrId = 0, Quality = 0 } = Config.I.GetCfgItem(ItemId) ?? {};
    this.cell.fill({ IId: ItemId }, BARE);
    this.bar.uptPrg(Have, Max, BarText.Uncapped);
    this.attrP.string = AttrModel.GetColorStr(
      AttrModel.GetAttribute(AttrId),
      Have,
      '\n',
      BgItem.getLNamecolor(Quality),
      '#2bab24',
    );
  }
}
