/** Rows of skill slots. A holder's first child is the pattern of the others. */
import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { showEach } from '#m/ui/cells';
import type { Pet2 } from '#types/proto';
import { SkillKind, SlotCode } from '../kinds';
import { PSkBsM } from '../PSkBsM';
import { PetSIt, type SlotLook } from './PetSIt';

export type Slot = SlotLook & { code: number; kind: SkillKind };

export const skillMaxOf = ({ PetType }: Pet2) => Config.I.Cfg_Pet2_Mutation_D[PetType]?.SkillMax ?? 0;

export function baseSlots({ IId, Awaken }: Pick<Pet2, 'IId' | 'Awaken'>): Slot[] {
  return (PSkBsM.I.gBSkil(IId, Awaken) ?? []).map((code) => ({ code, kind: SkillKind.base }));
}

export function learnedSlots({ S }: Pet2, newSkill = -1): Slot[] {
  return S.map((record) => ({
    code: record.I,
    kind: SkillKind.learned,
    record,
    isNew: newSkill > 0 ? record.I === newSkill : undefined,
  }));
}

export function emptySlots(count: number, code: SlotCode): Slot[] {
  return Array.from({ length: Math.max(count, 0) }, () => ({ code, kind: SkillKind.none }));
}

/** Base skills, and as many learned ones and empty slots as the pet's form has. */
export function allSlots(pet: Pet2, newSkill = -1): Slot[] {
  const most = skillMaxOf(pet);
  const empty = emptySlots(most - pet.S.length, SlotCode.closed);
  return [...baseSlots(pet), ...learnedSlots(pet, newSkill).slice(0, most), ...empty];
}

export function showSlots(holder: Node, pet: Pet2, slots: readonly Slot[], look: SlotLook = {}): void {
  showEach(holder, slots, (cell, { code, kind, ...own }) => {
    cell.getComponentsInChildren(PetSIt)[0]?.fill(pet, code, kind, { ...look, ...own });
  });
}
