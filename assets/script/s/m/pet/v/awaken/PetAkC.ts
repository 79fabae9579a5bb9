import type { Label, Node, RichText } from '#engine';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';
import { SLOT_MARK } from '../../awaken/awakenCosts';
import { awakenCosts, PayingRisk, universalEntry } from '../../awaken/awakening';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { showMaterial } from './materialHead';

const WARNINGS = [
  [PayingRisk.Raised, '材料中有培养过的宠物，建议先重置以取回培养道具'],
  [PayingRisk.Improved, '材料中有提升过品质的宠物，请确认是否消耗'],
] as const;

/** Shows what an awakening will use up, and sends it. */
export class PetAkC extends WinSm<WinFS1> {
  static Show(pet: Pet2, materials: string): void {
    UIMgr.I.showWinFSmall1<PetAkC>({ prefabName: 'p/m/pet/PetAkC', title: '觉醒确认' }, pet, materials);
  }

  question!: RichText;
  heads!: Node;
  warning!: Label;

  private petId = '';
  private materials = '';

  override onShow([pet, materials]: [Pet2, string]): void {
    [this.petId, this.materials] = [pet.Id, materials];
    const cost = awakenCosts().costOf(pet.Awaken + 1) ?? [];
    const itemOf = (mark: string) => PetM.I.gAwkUniItem(cost[Number(mark.slice(SLOT_MARK.length))]?.code).id ?? 0;
    const paid = materials
      .split('|')
      .flatMap((id) => (id.startsWith(SLOT_MARK) ? universalEntry(itemOf(id), 0) : (PetM.I.gPById(id) ?? [])));
    const name = PetM.I.petCfg(pet.IId)?.Name ?? '';
    this.question.string = `是否消耗以下材料，将<color=#17741a>${name}</c>觉醒至<color=#17741a>星耀${pet.Awaken + 1}</c>？`;
    showEach(this.heads, paid, (cell, material) => showMaterial(cell.need('', PetHed), material));
    const risks = paid.map(PetM.I.gAwkCostPet);
    this.warning.string = WARNINGS.find(([risk]) => risks.includes(risk))?.[1] ?? '';
  }

  confirm(): void {
    PetN.I.C2SPetAwaken(this.petId, this.materials);
    this.colse();
  }
}
