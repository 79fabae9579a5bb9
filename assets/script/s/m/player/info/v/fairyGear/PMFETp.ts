import type { CEquipM } from '#s/com/equip/CEquipM';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import type { ItemData_C } from '#s/m/bag/ItemData_C';
import { InfEqTX } from '#s/m/fairy/v/tips/InfEqTX';
import { PInfoM } from '../../PInfoM';

/** The tip of a piece that the viewed player's merged fairy wears. */
export class PMFETp extends InfEqTX {
  static override Show(item: ItemData_C): void {
    ItemPopup.open('p/m/player/info/PMFETp', PMFETp, (popup) => popup.init(item));
  }

  protected override get equipment(): CEquipM {
    return PInfoM.I.gear;
  }
}
