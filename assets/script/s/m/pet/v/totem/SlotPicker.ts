import type { Toggle } from '#engine';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import type { Pet2 } from '#types/proto';
import { ToteHed, type ToteHedOptions } from './ToteHed';

/** Base of a dialog that changes the pet of one slot. The choice outlasts a change of tab. */
export abstract class SlotPicker extends WinSm<WinFS1> {
  picker!: PetPicker;

  /** The pet in the slot, and the one that is marked; empty for none. */
  protected _selPetId = '';
  protected _selPrePetId = '';
  protected CurTag = 0;

  protected abstract petsOfTab(): Pet2[];
  /** The choice differs from the slot. An empty `petId` clears it. */
  protected abstract send(petId: string): void;

  togEvent({ node }: Toggle): void {
    if (Number(node.name) === this.CurTag) return;
    this.CurTag = Number(node.name);
    this.initui();
    this.picker.reveal();
  }

  okEvent(): void {
    if (this._selPrePetId !== this._selPetId) this.send(this._selPrePetId);
    this.colse();
  }

  protected lookOf(_pet: Pet2): ToteHedOptions {
    return {};
  }

  protected open(slotPetId = ''): void {
    this._selPetId = this._selPrePetId = slotPetId;
    this.picker.draw = (item, pet, isActive) =>
      item.need('', ToteHed).init(pet, { ...this.lookOf(pet), isActive, onPick: () => this.pick(pet) });
    this.initui();
    this.picker.reveal();
    this.addEach([EId.On_PetAttrChg, EId.On_FamPetToTeUpd, EId.On_PetToTe_SFamy], this.initui);
  }

  private initui(): void {
    this.picker.show(this.petsOfTab(), [this._selPrePetId]);
  }

  /** Only a tap on the slot's own pet clears the slot: unmarking another goes back to the slot's. */
  private pick({ Id }: Pet2): void {
    if (Id !== this._selPrePetId) this._selPrePetId = Id;
    else this._selPrePetId = Id === this._selPetId ? '' : this._selPetId;
    this.initui();
  }
}
