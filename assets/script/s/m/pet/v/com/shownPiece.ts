import type { Label, Node } from '#engine';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { ShowSrc } from '#s/m/bag/itemKinds';
import type { ItemData, Pet2 } from '#types/proto';
import { PetEqIndex } from '../../equip/PetEqIndex';
import { PetEqM } from '../../equip/PetEqM';

const LONGEST_NAME = 6;

type Wearer = { RoleMD?: RoleAttrs; ItemDatas: ItemData[]; pet: Pet2 };

/** Draws a `ShownPiece` of a layout: what anyone's pet wears on that part. A tap opens its tip. */
export function showPetPiece(slot: Node, cell: BgItem, part: number, { pet, ...owner }: Wearer): void {
  const { partOf, qualityOf } = PetEqM.I.formulas;
  const piece = owner.ItemDatas.find((each) => partOf(each) === part);
  const icon = slot.need('icon');
  const label = slot.need('nameBox/name').$Label as Label;
  slot.need('Sprite').active = PetEqM.I.isLockByPart(part) && !piece;
  icon.active = !piece;
  cell.fill(piece, { needLink: false, needName: false });
  const extras = { ...owner, PetIId: pet.IId };
  setTap(slot, piece && (() => Views.InfPEq.Show(wrapItem({ ...piece, Pet2: pet }), ShowSrc.Normall, extras)));
  if (!piece) {
    setSprite(icon.$Sprite, PetEqIndex.I.getIconPathByPart(part));
    setState(icon.$Sprite, true);
    showDarkRainBow(PetEqM.I.getPartName(part), label);
    return;
  }
  const name = PetEqM.I.getMakeName(piece);
  showDarkRainBow(name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME - 1)}..` : name, label, qualityOf(piece));
}
