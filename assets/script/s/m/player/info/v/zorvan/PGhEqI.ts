import type { Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { EquipData } from '#types/proto';
import { PInfoM } from '../../PInfoM';

/** One equipment slot of another player's spirit companion. */
export class PGhEqI extends CmpBse {
  icon!: Sprite;
  bgItem!: BgItem;

  /** A text takes the place of the piece's stars. */
  upUI({ ItemId, SItemId, Pos }: EquipData, text = ''): void {
    const Star = Number(text) || PInfoM.I.getItemDataById(SItemId)?.itemData.Star;
    this.bgItem.node.active = ItemId > 0;
    this.icon.node.active = !ItemId;
    if (ItemId) this.bgItem.fill({ IId: ItemId, Star }, { ...BARE, needLink: false });
    else setSprite(this.icon, `i/m/rolBtn/ui_icon_grey_equip_${Pos}`);
  }
}
