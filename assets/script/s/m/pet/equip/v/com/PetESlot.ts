import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { ShowSrc } from '#s/m/bag/itemKinds';
import type { Pet2 } from '#types/proto';
import { PetEqM } from '../../PetEqM';
import { showPartIcon, showPiece, showWearer } from './pieceLooks';

const LONGEST_NAME = 6;

/** One of a pet's four parts, with the piece in it. */
export class PetESlot extends CmpBse {
  cell!: BgItem;
  icon!: Sprite;
  lockMark!: Node;
  title!: Label;
  reddot!: Node;
  /** These two are there only on the wear page. */
  select: Node | null = null;
  wearer: PetHed | null = null;

  /** With `needLink` a tap on the piece opens its information. */
  updateEquip(pet: Pet2, part: number, needLink: boolean): void {
    const model = PetEqM.I;
    const piece = model.getEquipByPetIdAndPart(pet.Id, part);
    showPiece(this.cell, piece?.itemData, { needLink: needLink && !!piece, src: ShowSrc.Bag });
    showPartIcon(this.icon, part);
    this.icon.node.active = !piece;
    this.lockMark.active = model.isLockByPart(part);
    this.reddot.active = pet.B > 0 && !!model.proposalFor(pet.Id, part);
    if (this.wearer) showWearer(this.wearer, piece && pet.Id);
    const name = piece ? model.getMakeName(piece.itemData) : model.getPartName(part);
    const shown = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME - 1)}..` : name;
    showDarkRainBow(shown, this.title, piece?.cfg_Item.Quality);
  }
}
