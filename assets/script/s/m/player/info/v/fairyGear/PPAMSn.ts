import type { CEquipM } from '#s/com/equip/CEquipM';
import { Stone1 } from '#s/com/item/v/Stone1';
import { PInfoM } from '../../PInfoM';

/** The stone section of the tip of a piece that the viewed player's merged fairy wears. */
export class PPAMSn extends Stone1 {
  protected override get equipment(): CEquipM {
    return PInfoM.I.gear;
  }
}
