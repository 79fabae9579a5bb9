import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { type BookStack, PSkilM } from '../../PSkilM';

/** A book that can be taught. */
export class SlSkIt extends CmpBse {
  Selt!: Node;
  ItemBg!: BgItem;
  Mark!: Node;
  LaName!: Label;
  Count!: Label;

  private choose = () => {};

  stData({ iid, itemData, isXue }: BookStack, isChosen: boolean, choose: () => void): void {
    const { Name = '', Quality = 0 } = PSkilM.I.gSbkCfg(iid) ?? {};
    this.choose = choose;
    this.Selt.active = isChosen;
    this.Mark.active = isXue === 1;
    this.ItemBg.fill({ IId: iid, N: itemData.N }, BARE);
    showDarkRainBow(Name, this.LaName, Quality);
    this.Count.string = `拥有：${itemData.N}`;
  }

  onTap(): void {
    this.choose();
  }
}
