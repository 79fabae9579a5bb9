/** Which of the player's pets may awaken, and what they can be paid with. */
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { numbersOf } from '#m/uts/itemTexts';
import { BagM } from '#s/m/bag/BagM';
import type { Pet2 } from '#types/proto';
import { blankPet } from '../PetFormulas';
import { PetM } from '../PetM';
import { type AwakenCost, AwakenCosts, asksOwnKind, levelOfCode } from './awakenCosts';

export enum PayingRisk {
  Raised = 1,
  Improved = 2,
}

const UNIVERSAL = 'uni';
const WEAKEST_FIRST = ['B', 'Lock', 'Awaken', 'PetType', 'Q', 'R', 'L', 'IId'] as const;

export const awakenCosts = () => new AwakenCosts(Config.I);
export const isUniversal = (materialId: string) => materialId.startsWith(UNIVERSAL);
export const universalId = (itemId: number, number: number | '' = '') => `${UNIVERSAL}${itemId}#${number}`;

export function mayAwakenAny(toast = false): boolean {
  const may = PetM.I.petLis.some((pet) => awakenCosts().qualifies(pet));
  if (!may && toast) MsgToast.ShowWithColor('暂无可觉醒的彩色1转1级二变神兽');
  return may;
}

export function awakeningList(): Pet2[] {
  const pets = PetM.I;
  return pets.petLis
    .filter((pet) => awakenCosts().qualifies(pet))
    .sort((a, b) => Number(b.B > 0) - Number(a.B > 0) || pets.figVaS(b.Id) - pets.figVaS(a.Id) || b.IId - a.IId);
}

/** What would be lost with the pet. */
export function riskOfPaying(pet: Pet2): PayingRisk | false {
  if (isUniversal(pet.Id)) return false;
  if (PetM.I.wasRaised(pet)) return PayingRisk.Raised;
  return pet.Q > (PetM.I.petCfg(pet.IId)?.Quality ?? pet.Q) && PayingRisk.Improved;
}

export const universalItemOf = (code: number) => ({ id: awakenCosts().itemFor(code) });

/** A universal item in the shape of a pet. */
export function universalEntry(itemId: number, number: number): Pet2 {
  const { Quality = 0, Name = '' } = Config.I.GetCfgItem(itemId) ?? {};
  return { ...blankPet(), Id: universalId(itemId, number), IId: itemId, Q: Quality, N: Name };
}

function spareItems(itemId: number | undefined, chosen: readonly string[]): number {
  if (!itemId) return 0;
  return Math.max(BagM.I.getNumByIId(itemId) - chosen.filter((id) => id.startsWith(universalId(itemId))).length, 0);
}

/** The universal items lead; then the pets, those that are missed least first. */
export function materialsFor(code: number, pet: Pet2, chosen: readonly string[] = []): Pet2[] {
  const costs = awakenCosts();
  const pets = PetM.I.petLis
    .filter((other) => !chosen.includes(other.Id) && costs.pays(other, code, pet))
    .sort((a, b) => WEAKEST_FIRST.reduce((order, field) => order || a[field] - b[field], 0));
  const itemId = costs.itemFor(code) ?? 0;
  const items = Array.from({ length: spareItems(itemId, chosen) }, (_, number) => universalEntry(itemId, number));
  return [...items.reverse(), ...pets];
}

/** The choosy entries take their pets before those that any pet would pay. */
function choosiestFirst(a: AwakenCost, b: AwakenCost): number {
  const length = ({ code, count }: AwakenCost) => `${code}:${count}`.length;
  const byKind = Number(asksOwnKind(b.code)) - Number(asksOwnKind(a.code));
  return length(b) - length(a) || byKind || levelOfCode(b.code) - levelOfCode(a.code);
}

/** Undefined where the next level has no row. */
export function canPayAwakening(pet: Pet2): boolean | undefined {
  const costs = awakenCosts();
  if (pet.Awaken === costs.topLevel) return false;
  const taken: string[] = [];
  const cover = ({ code, count }: AwakenCost) => {
    const itemId = costs.itemFor(code) ?? 0;
    const isFree = (other: Pet2) => !other.B && !other.Lock && !taken.includes(other.Id);
    const ids =
      spareItems(itemId, taken) >= count
        ? Array<string>(count).fill(universalId(itemId))
        : PetM.I.petLis.filter((other) => isFree(other) && costs.pays(other, code, pet)).map(({ Id }) => Id);
    taken.push(...ids.slice(0, count));
    return ids.length >= count;
  };
  return costs
    .costOf(pet.Awaken + 1)
    ?.sort(choosiestFirst)
    .every(cover);
}

/** The key is the species and the awakening level, joined by "_". */
export function awakenedSkills(key: string): number[] {
  return numbersOf(Config.I.Cfg_PetAwakenSkill[key]?.SkillIds);
}
