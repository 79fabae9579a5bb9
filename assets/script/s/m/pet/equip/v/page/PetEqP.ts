/*
 * Keeps the four slots, the attribute text and the red dots in step with one pet. stData names the
 * pet, and each later change of the bag, the pet or its position redraws everything through
 * initEquips. Buttons only send requests through PetEqN; the new state arrives by those events.
 */
import type { Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../../PetM';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import type { PetESlot } from '../com/PetESlot';

/** The equipment tab of the pet window: the pet's four parts, and what they give. */
export class PetEqP extends CmpBse {
  /**
   * The order is the part number: slot 0 is part 1, slot 3 is part 4. Both drawing and tapping
   * rely on it.
   */
  slots: PetESlot[] = [];
  scrollview!: Node;
  attrText!: RichText;
  tips!: Node;
  wearAllDot!: Node;

  private petId = '';

  override onLoad(): void {
    // Every reply of pet equipment comes after a change of the bag or of the pet.
    this.addEach([EId.On_Bag_Item_Change, EId.On_Pet_Update, EId.On_PetBPos], this.initEquips);
    for (const [at, { node }] of this.slots.entries()) UIMgr.I.clk(node, () => this.onSlot(at + 1), this);
  }

  stData(pet: Pet2): void {
    this.petId = pet.Id;
    this.initEquips();
  }

  wearAll(): void {
    PetEqN.I.c_C2SPetEquipOneKeyWear(this.petId);
  }

  takeAllOff(): void {
    PetEqN.I.c_C2SPetEquipOneKeyTakeOff(this.petId);
  }

  private initEquips(): void {
    const pet = PetM.I.gPById(this.petId);
    // Events can arrive before stData has named a pet, or after the pet is gone; the page then
    // keeps what it shows.
    if (!pet) return;
    for (const [at, slot] of this.slots.entries()) slot.updateEquip(pet, at + 1, true);
    // Must follow the slot updates, which set the dots that it reads.
    this.wearAllDot.active = this.slots.some(({ reddot }) => reddot.active);
    const set = PetEqM.I.getEquipAllAttr(pet);
    this.attrText.string = AttrModel.GetColorStr3(set, 1, '\n', '#8d4a2c', '#17741a', '：');
    this.scrollview.active = set.attrs.length > 0;
    this.tips.active = set.attrs.length === 0;
  }

  private onSlot(part: number): void {
    // A filled slot is left to its cell, which opens the piece's information because updateEquip
    // was called with needLink true.
    if (PetEqM.I.getEquipByPetIdAndPart(this.petId, part)) return;
    if (PetEqM.I.isLockByPart(part)) MsgToast.Show('未解锁');
    else PetEqM.I.showPetEReplace(this.petId, part);
  }
}
