import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { PetM } from '#s/m/pet/PetM';
import { BatRtL } from '#s/m/result/BatRtL';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { ItemData, S2CPrizeReport } from '#types/proto';
import { shownPet } from '../../parkPets';

const SECONDS = 6;

/** The result of a catch in the park: the pet, and what came with it. */
export class BatZoo extends CmpBse {
  static Show(report: S2CPrizeReport): void {
    const callFunc = (node: Node) => {
      BatRtL.I.finishWith(node, report);
      node.need('', BatZoo).upUi(report.Items, report.Data);
    };
    UIMgr.I.createUi({ prefabName: 'p/com/batRst/BatZoo', parent: GmMgr.I.topUI, callFunc });
  }

  panel!: Node;
  stage!: Node;
  figure!: Node;
  petName!: Label;
  prizes!: Node;
  confirm!: Label;

  private secondsLeft = SECONDS;

  /** The pet is named by species, type and quality. */
  upUi(items: ItemData[], [PetId = 0, Type = 0, Quality = 0]: readonly number[] = []): void {
    const pet = shownPet({ PetId, Type, Quality, Rarity: 0 });
    const figure = pet && PetM.I.gPetNd(pet);
    this.stage.active = Boolean(figure);
    if (figure) this.figure.addChild(figure);
    if (pet) this.petName.string = PetM.I.petCfg(pet.IId)?.Name ?? '';
    ViewBlock.ShowItemList(this.prizes, items, { needName: true });
    popIn(this.panel);
    this.write();
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    this.secondsLeft--;
    if (this.secondsLeft > 0) this.write();
    else this.colse();
  }

  private write(): void {
    this.confirm.string = `收下(${this.secondsLeft}s)`;
  }
}
