import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { allSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { Pet2 } from '#types/proto';
import type { PetPry } from '../com/PetPry';

/** The attributes and skills of a form in the codex. */
export class CrdPry extends CmpBse {
  static Show(pet: Pet2): void {
    UIMgr.I.showPrefab('p/m/pet/CrdPry', GmMgr.I.topUI, (node) => node.need('', CrdPry).SetDat(pet));
  }

  PryNd!: PetPry;
  Cnt!: Node;

  SetDat(pet: Pet2): void {
    this.PryNd.stData(pet, false);
    showSlots(this.Cnt, pet, allSlots(pet));
  }
}
