import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import type { StTrn } from './StTrn';

/** Celebrates a rebirth. */
export class SucTip extends CmpBse {
  static Show(pet: Pet2): void {
    const callFunc = (node: Node) => node.need('', SucTip).stData(pet);
    UIMgr.I.createUi({ prefabName: 'p/m/pet/SucTip', parent: GmMgr.I.topUI, callFunc });
  }

  figure!: Node;
  robLab!: Label;
  levLab!: Label;
  trnNd!: StTrn;

  stData(pet: Pet2): void {
    const figure = PetM.I.gPetNd(pet);
    if (figure) this.figure.addChild(figure);
    this.robLab.string = String(pet.R);
    this.levLab.string = String(pet.L);
    this.trnNd.stData(pet);
  }
}
