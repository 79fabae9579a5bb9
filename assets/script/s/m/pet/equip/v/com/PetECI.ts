/*
 * Draws one piece as a list row and carries out the single action its button offers. updateItem
 * settles that action from the source and the current piece id and keeps it with the piece id;
 * act() later uses both, so it must follow an updateItem.
 */
import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { ShowSrc } from '#s/m/bag/itemKinds';
import type { ItemData } from '#types/proto';
import { PetEqIndex } from '../../PetEqIndex';
import { PetEqM } from '../../PetEqM';
import { showPiece, showWearer } from './pieceLooks';

/**
 * The word for the button comes first, then the event that act() raises; updateItem reads the one
 * and act() the other.
 */
const DEEDS = {
  choose: ['选择', EId.On_PetEquip_ChooseEquip],
  wear: ['穿戴', EId.On_PetEquip_WearEquip],
  change: ['更换', EId.On_PetEquip_ChangeEquip],
  takeOff: ['卸下', EId.On_PetEquip_TakeOffEquip],
} as const;

/** A piece as a row of a list, with the one thing to do with it. */
export class PetECI extends CmpBse {
  cell!: BgItem;
  title!: Label;
  fight!: Label;
  effect!: Label;
  wearer!: PetHed;
  button!: Node;
  word!: Label;

  /** In place of the event of the button. */
  onAct?: (pieceId: string) => void;

  private pieceId = '';
  private deed: keyof typeof DEEDS = 'wear';

  updateItem(item: ItemData, currentId: string, src: ShowSrc, isProposed = false): void {
    const model = PetEqM.I;
    const quality = model.formulas.qualityOf(item);
    const effect = PetEqIndex.I.getCfgEffect(item.PEEffectId, quality);
    this.pieceId = item.Id;
    // The choosing list has one deed for every row. Elsewhere the row of the current piece takes
    // it off, other rows exchange it, and with an empty currentId each row offers to wear.
    if (src === ShowSrc.DuanZao) this.deed = 'choose';
    else this.deed = item.Id === currentId ? 'takeOff' : currentId ? 'change' : 'wear';
    this.node.name = `piece_${item.Id}`;
    // A src of 0 is falsy, so the cell is then drawn as in the wearing list. The deed above was
    // still chosen by the src as given.
    showPiece(this.cell, item, { src: src || ShowSrc.PetEquipList });
    showDarkRainBow(model.getMakeName(item), this.title, quality);
    showWearer(this.wearer, item.PetId);
    this.fight.string = `战力 ${ConvertNum(model.getEquipFV(item))}`;
    this.effect.string = effect ? `专属：${effect.Name}` : '';
    this.word.string = DEEDS[this.deed][0];
    this.button.need('red').active = isProposed;
  }

  /**
   * A handler set by the list takes the place of the event entirely; the two are not both called.
   */
  act(): void {
    if (this.onAct) this.onAct(this.pieceId);
    else E.I.onE(DEEDS[this.deed][1], this.pieceId);
  }
}
