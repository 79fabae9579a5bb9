import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { GemM } from '../GemM';

/** Base of the treasures' tips: a head with the item, its name and one figure. */
export class TreasureTip extends CmpBse {
  panel!: Node;
  iBg!: Sprite;
  cnt!: BgItem;
  Name!: RichText;
  Fv!: Label;

  protected showHead(itemId: number, title: string, figure: number): void {
    setSprite(this.iBg, 'i/m/tips/bg_tips_cai');
    this.cnt.fill({ IId: itemId }, { ...BARE, needLink: false });
    GemM.I.setTitleByColor(this.Name, title);
    this.Fv.string = Math.floor(figure);
  }
}
