import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { attrs, type Combatant, type Player, tables } from '#sandbox/services';
import type { Pet2 } from '#types/proto';
import { petSkills } from './equipment';
import { formulas } from './pets';

/** A pet as it fights, with its own attributes. */
export const fighterOf = (player: Player, pet: Pet2): Combatant => ({
  id: pet.Id,
  name: tables.Cfg_Pet2_D[pet.IId]?.Name ?? '',
  kind: UNIT_TYPE.Pet,
  look: formulas.figureOf(pet.IId, pet.PetType),
  attrs: { Show_FaZheng_Pet: attrs(player).Show_FaZheng_Pet },
  hp: pet.H,
  atk: pet.A,
  def: pet.D,
  skills: petSkills(player, pet),
});
