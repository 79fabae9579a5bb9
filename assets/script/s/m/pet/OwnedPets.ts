import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import type { Pet2 } from '#types/proto';
import { EquipFormulas } from './equip/EquipFormulas';
import { PetAttrPerType } from './ids';
import { PetFormulas } from './PetFormulas';

/** The records behind `PetM`. The attribute model reads them here, so this must not import the bag. */
export class OwnedPets {
  static get I(): OwnedPets {
    return single(OwnedPets);
  }

  readonly formulas = new PetFormulas(Config.I);
  readonly equipment = new EquipFormulas(Config.I);
  /** In the server's order. */
  list: Pet2[] = [];
  readonly byId = new Map<string, Pet2>();

  get fighting(): Pet2[] {
    return this.list.filter(({ B }) => B > 0);
  }

  replaceAll(pets: Pet2[]): void {
    this.list = pets.map((pet) => structuredClone(pet));
    this.byId.clear();
    for (const pet of this.list) this.byId.set(pet.Id, this.valued(pet));
  }

  /** A held record stays the same object, as views keep it. Without `B` the pet stays where it stands. */
  merge(id: string, update: Omit<Pet2, 'B'> & { B?: number }): Pet2 {
    const held = this.byId.get(id);
    const B = update.B ?? held?.B ?? 0;
    const BdjjIds = update.BdjjIds.length ? update.BdjjIds : (held?.BdjjIds ?? []);
    const pet = this.valued(Object.assign(held ?? {}, structuredClone(update), { Id: id, B, BdjjIds }));
    if (!held) this.list.push(pet);
    this.byId.set(id, pet);
    return pet;
  }

  remove(id: string): void {
    const held = this.byId.get(id);
    if (held) this.list.splice(this.list.indexOf(held), 1);
    this.byId.delete(id);
  }

  fightingValue(ratio: number): number {
    return this.fighting.reduce((sum, { H, A, D }) => sum + this.formulas.worth([H, A, D]) * ratio, 0);
  }

  private valued(pet: Pet2): Pet2 {
    pet.BaseFv = this.formulas.worth(this.formulas.attrs(pet, PetAttrPerType.NoEquip));
    return pet;
  }
}
