import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '../../PetM';

/** The evolution button shows for a species whose evolution is open and not yet made. */
export function showEvolution(button: Node, speciesId = 0): void {
  const pets = PetM.I;
  button.active =
    pets.chargePetEvo(speciesId) && !pets.chargePetEvoed(speciesId) && OpenLmtM.CalcLimit(FuncType.DSGL, false);
  if (!button.active) return;
  if (pets.getEnIcon(speciesId)) setSprite(button.$Sprite, `i/m/pet/${pets.getEnIcon(speciesId)}`);
  button.need('red').active = pets.chargeOnePetEvoRed(speciesId);
}
