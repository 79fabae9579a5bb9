import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { HeadMark } from '#s/com/pet/kinds';
import { isHeldBack } from '#s/com/pet/lineUps';
import { PetHed } from '#s/com/pet/v/PetHed';
import { PickPets, type PickWish } from '#s/com/pet/v/PickPets';
import type { Pet2 } from '#types/proto';
import type { AwakenCost } from '../../awaken/awakenCosts';
import { type AwkSlot, materialName } from './AwkSlot';
import { showMaterial } from './materialHead';

type Order = [cost: AwakenCost, candidates: () => Pet2[], slot: AwkSlot, index: number];

/** Picks the materials of one slot of an awakening. */
export class PetMSl extends PickPets {
  static Show(...order: Order): void {
    UIMgr.I.showWinFSmall1<PetMSl>({ prefabName: 'p/m/pet/PetMSl', title: '选择材料' }, ...order);
  }

  override onShow(order: unknown[]): void {
    super.onShow(order);
    this.addE(EId.On_Bag_Item_Change, this.relist);
  }

  protected override wishOf(order: unknown[]): Omit<PickWish, 'title'> {
    const [{ code, count }, candidates, slot, index] = order as Order;
    return {
      pets: candidates,
      chosen: slot.selPetList,
      most: count,
      mayBeEmpty: true,
      action: '作为觉醒材料',
      hint: `需要${count}只${materialName(code)}`,
      draw: (item, material, chosen) => {
        const head = item.need('', PetHed);
        showMaterial(head, material, { chosen, onPick: () => this.picker.toggle(material) });
        if (chosen || isHeldBack(material)) head.SLock(chosen ? HeadMark.Chosen : HeadMark.Locked);
      },
      onConfirm(picked) {
        slot.selPetList = picked.map(({ Id }) => Id);
        E.I.onE(EId.On_PetHedAwkCostPan, index);
      },
    };
  }
}
