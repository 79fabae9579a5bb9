import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WHOLE } from '#m/uts/numbers';
import type { Pet2 } from '#types/proto';
import { awakenCosts } from '../../awaken/awakening';
import { PetEqM } from '../../equip/PetEqM';
import { PetAttrPerType } from '../../ids';
import { PetM } from '../../PetM';

const NAMES = ['宠物基础生命', '宠物基础攻击', '宠物基础防御'];

/** What the next awakening adds to a pet's base life, attack and defence. */
export class PetAkT extends CmpBse {
  names: Label[] = [];
  gains: Label[] = [];

  setData({ Id }: Pet2): void {
    const pet = PetM.I.gPById(Id);
    if (!pet) return;
    const costs = awakenCosts();
    const added = PetM.I.othAtt({ ...pet, ...costs.fieldsAt(pet, pet.Awaken + 1) }, PetAttrPerType.NoEquip);
    const bases = PetEqM.I.getPetBaseAttrNoEquip(pet).map(({ v }) => v);
    for (const [at, name] of NAMES.entries()) {
      const raised = pet.B > 0 ? 1 + PetEqM.I.getPetEquipAddPer(pet)[at] / WHOLE : 1;
      const gain = Math.floor((Math.trunc(costs.topBase(pet)[at] + added[at].v) - bases[at]) * raised);
      this.names[at].string = `${name}：`;
      this.gains[at].string = `+${Math.round((100 * gain) / bases[at])}% (${gain})`;
      this.gains[at].node.active = gain > 0;
    }
  }
}
