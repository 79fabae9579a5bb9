import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { setSprite } from '#m/uts/sprites';
import { CEquipN } from '#s/com/equip/CEquipN';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ensure } from '#s/m/bag/costs';
import type { EquipData } from '#types/proto';
import { canRaiseWorn, canWear } from '../chances';
import { GhostM } from '../GhostM';

/** One equipment slot of the current companion: its piece, or the way to one. */
export class GtEqIt extends CmpBse {
  icon!: Sprite;
  cross!: Node;
  bgItem!: BgItem;
  sel!: Node;
  red!: Node;

  /** A worn piece was tapped. */
  onWorn: (slot: EquipData) => void = () => {};

  private slot: EquipData | undefined;

  /** `forStars` also badges a worn piece that can rise. */
  upUI(slot: EquipData, forStars = false): void {
    const id = GhostM.I.currIdx + 1;
    const isWorn = slot.ItemId > 0;
    this.slot = slot;
    this.bgItem.node.active = isWorn;
    this.cross.active = this.icon.node.active = !isWorn;
    if (isWorn)
      this.bgItem.fill(GhostM.I.wornPiece(slot)?.itemData ?? { IId: slot.ItemId }, { ...BARE, needLink: false });
    else setSprite(this.icon, `i/m/rolBtn/ui_icon_grey_equip_${slot.Pos}`);
    this.red.active = canWear(id, slot) || (forStars && canRaiseWorn(id, slot));
  }

  onTap(): void {
    if (!this.slot) return;
    const { Pos, ItemId } = this.slot;
    const { FuncId, ObjId } = GhostM.I.currZVNData().Zorvan;
    const item = GhostM.I.gEquip(GhostM.I.currIdx).find(({ EquipPart }) => EquipPart === Pos)?.Id;
    if (ItemId) this.onWorn(this.slot);
    else if (!item) MsgToast.Show(`位置错误:${Pos}`);
    else if (ensure({ id: item, num: 1 }, showSources)) CEquipN.I.cWear(Pos, FuncId, ObjId);
  }
}
