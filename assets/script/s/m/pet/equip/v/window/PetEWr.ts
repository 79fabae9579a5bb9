import type { Node } from '#engine';
import type { CombBox } from '#m/cmp/CombBox';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { HeadSource } from '#s/com/pet/kinds';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import type { HeldItem } from '#s/m/bag/BagM';
import { ShowSrc } from '#s/m/bag/itemKinds';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../../PetM';
import { PetEqIndex } from '../../PetEqIndex';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import { PetECI } from '../com/PetECI';
import type { PetESlot } from '../com/PetESlot';

const entriesOf = (names: string[]) => ['全部', ...names].map((Title) => ({ Title, Quity: 0 }));

/** The wear page: any pet, one of its parts, and the pieces for that part. */
export class PetEWr extends CmpBse {
  picker!: PetPicker;
  slots: PetESlot[] = [];
  wearButton!: Node;
  takeOffButton!: Node;
  CombBoxSuit!: CombBox;
  CombBoxEffect!: CombBox;
  /** Lies under an open drop-down list. */
  mask!: Node;
  list!: List;
  SpriteNo!: Node;

  private SelectPetId = '';
  private SelectPart = 1;
  private current: HeldItem | undefined;
  private Equips: HeldItem[] = [];

  override onLoad(): void {
    this.picker.keepsOne = true;
    this.picker.look = () => ({ isSrc: HeadSource.Equipment });
    this.picker.onChange = ([pet]) => {
      this.SelectPetId = pet.Id;
      this.draw();
      E.I.onE(EId.On_PetHedEquipSel, pet);
    };
    this.CombBoxSuit.initList(entriesOf(PetEqIndex.I.getSuitNames()));
    this.CombBoxEffect.initList(entriesOf(PetEqIndex.I.getEffectNames()));
    for (const [at, { node }] of this.slots.entries()) UIMgr.I.clk(node, () => this.onSlot(at + 1), this);

    const wear = (id: string) => PetEqN.I.c_C2SPetEquipWear(this.SelectPetId, id);
    this.addE(EId.On_PetEquip_WearEquip, wear);
    this.addE(EId.On_PetEquip_ChangeEquip, wear);
    this.addE(EId.On_PetEquip_TakeOffEquip, (id) => PetEqN.I.c_C2SPetEquipTakeOff(this.SelectPetId, id));
    this.addEach([EId.On_Bag_Equip_Change, EId.On_Pet_Update, EId.On_Comb_Info], this.draw);
    const cover = (isCovered: boolean) => () => {
      this.mask.active = isCovered;
    };
    this.addE(EId.On_Comb_Show, cover(true));
    this.addEach([EId.On_Comb_Close, EId.On_Comb_Info], cover(false));
  }

  override onEnable(): void {
    if (this.SelectPetId) this.draw();
  }

  init(pet: Pet2): void {
    this.SelectPetId = pet.Id;
    this.draw();
    this.picker.reveal();
  }

  closeLists(): void {
    E.I.onE(EId.On_Comb_Close);
  }

  wearAll(): void {
    PetEqN.I.c_C2SPetEquipOneKeyWear(this.SelectPetId);
  }

  takeAllOff(): void {
    PetEqN.I.c_C2SPetEquipOneKeyTakeOff(this.SelectPetId);
  }

  render(item: Node, index: number): void {
    const piece = this.Equips[index];
    const currentId = this.current?.itemData.Id ?? '';
    item.need('', PetECI).updateItem(piece.itemData, currentId, ShowSrc.Normall, this.checkPartRed(piece));
  }

  private checkPartRed(piece: HeldItem): boolean {
    const isFighting = !!PetM.I.gPFgt(this.SelectPetId);
    return isFighting && !piece.itemData.PetId && !!PetEqM.I.getBestUnEquip([piece], this.current);
  }

  private onSlot(part: number): void {
    this.SelectPart = part;
    this.draw();
    if (this.Equips.length) this.list.scrollTo(0, 0);
  }

  private draw(): void {
    if (!this.node.active) return;
    this.picker.show(PetM.I.sort([...PetM.I.petLis]), [this.SelectPetId]);
    const [pet] = this.picker.picked;
    if (!pet) return;
    this.SelectPetId = pet.Id;
    for (const [at, slot] of this.slots.entries()) {
      slot.updateEquip(pet, at + 1, false);
      if (slot.select) slot.select.active = at + 1 === this.SelectPart;
    }
    SetGrey(this.wearButton, PetEqM.I.getPetHasBestEquipParts(pet.Id, true).length === 0);
    SetGrey(this.takeOffButton, PetEqM.I.getEquipsByPetId(pet.Id).length === 0);
    this.showEquips();
  }

  private showEquips(): void {
    const model = PetEqM.I;
    const suit: number | undefined = PetEqIndex.I.getSuitIds()[this.CombBoxSuit.getIndex() - 1];
    const effect: number | undefined = PetEqIndex.I.getEffectIds()[this.CombBoxEffect.getIndex() - 1];
    const pieces = model
      .getOwnEquipsByQualityStar(this.SelectPart)
      .filter(({ itemData }) => (!suit || itemData.PESuitId === suit) && (!effect || itemData.PEEffectId === effect));
    this.current = model.getEquipByPetIdAndPart(this.SelectPetId, this.SelectPart);
    this.Equips = model.sorted(pieces).sort((a, b) => Number(b === this.current) - Number(a === this.current));
    this.SpriteNo.active = this.Equips.length === 0;
    this.list.numItems = this.Equips.length;
    this.list.updateAll();
  }
}
