import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { BatUnitData } from '#s/com/batUnits';
import type { BatUnitHead } from '#s/com/pet/v/BatUnitHead';

/** A partner in a line-up picker. */
export class XLUnit extends CmpBse {
  head!: BatUnitHead;
  fvLab!: Label;
  checkSp!: Node;
  lockSp!: Node;

  setDt({ UnitType, Id, IdStr, Quality, Rarity, SkinId, PetType, Fv }: BatUnitData, isPlaced = false): void {
    this.head.options = { showName: true, showPetLv: true, showPetType: true, showtBatMk: isPlaced };
    this.head.setDt(UnitType, Id, IdStr, Quality, Rarity, SkinId, PetType);
    this.fvLab.string = `战力 ${ConvertNum(Fv)}`;
  }

  setCheck(isChecked: boolean): void {
    this.checkSp.active = isChecked;
  }

  setLock(isLocked: boolean): void {
    this.lockSp.active = isLocked;
  }
}
