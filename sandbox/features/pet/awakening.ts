/** What the awakenings of a pet have cost, for the pages that undo or move them. */
import { AwakenCosts } from '#s/m/pet/awaken/awakenCosts';
import { type Amount, type Player, slice, tables } from '#sandbox/services';
import type { Pet2 } from '#types/proto';
import { leaveLineUp } from './lineUp';

export const awakenCosts = new AwakenCosts(tables);

interface Payment {
  /** The records as they were. */
  pets: Pet2[];
  items: Amount[];
}

const payments = slice(() => new Map<string, Payment>());

export const paidFor = (player: Player, petId: string): Payment =>
  payments(player).get(petId) ?? { pets: [], items: [] };

export function notePayment(player: Player, petId: string, { pets, items }: Payment): void {
  const before = paidFor(player, petId);
  payments(player).set(petId, { pets: [...before.pets, ...pets], items: [...before.items, ...items] });
}

/** Answers what was paid. The caller gives that back, and settles the pet. */
export function undoAwakening(player: Player, pet: Pet2): Payment {
  const paid = paidFor(player, pet.Id);
  payments(player).delete(pet.Id);
  Object.assign(pet, awakenCosts.fieldsAt(pet, 0));
  leaveLineUp(player, pet.Id);
  return paid;
}
