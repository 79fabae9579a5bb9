import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { opensSocket } from '#s/com/equip/equipRows';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { EquipData } from '#types/proto';
import { PInfoM } from '../../PInfoM';

const partNameArray = ['', '武器', '头饰', '衣甲', '腰带', '裙甲', '靴子'];

/** One part of the equipment of the viewed player's merged fairy. */
export class PetAEq extends CmpBse {
  /** A socket that the piece does not open shows its lock, whatever lies in it. */
  static showStone(record: EquipData, sockets: readonly Sprite[]): void {
    const model = PInfoM.I;
    const piece = Config.I.GetCfgItem(record.ItemId);
    for (const [at, sprite] of sockets.entries()) {
      const stone = model.getItemDataById(model.gPartStone(record, at + 1));
      const isOpen = opensSocket(piece, at + 1);
      sprite.node.active = !isOpen || Boolean(stone);
      if (!isOpen) setSprite(sprite, 'i/com/b/img_suo2');
      else if (stone) setItemIcon(sprite, stone.cfg_Item.Id, true);
    }
  }

  cell!: BgItem;
  iIcon!: Sprite;
  nLock!: Node;
  tLevel!: Label;
  tName!: Label;
  layStone!: Node;
  stoneList: Sprite[] = [];

  part = 0;

  upUi(part = 1): void {
    const record = PInfoM.I.gPetAPartEquip(part);
    const piece = Config.I.GetCfgItem(record?.ItemId ?? 0);
    this.part = part;
    this.cell.fill(piece && { IId: piece.Id }, { ...BARE, needLink: false });
    this.iIcon.node.active = !piece;
    if (!piece) setSprite(this.iIcon, `i/m/fairy/${part}`);
    this.nLock.active = !record;
    showRainBowStr(piece?.Name || partNameArray[part], this.tName, piece?.Quality ?? 1);
    this.tLevel.string = piece && record?.SL ? `+${record.SL}` : '';
    this.layStone.active = Boolean(piece);
    if (piece && record) PetAEq.showStone(record, this.stoneList);
  }

  onTap(): void {
    const piece = PInfoM.I.gEquipedDataByIId(PInfoM.I.gPetAPartEquip(this.part)?.ItemId ?? 0);
    if (piece) Views.PMFETp.Show(piece);
  }
}
