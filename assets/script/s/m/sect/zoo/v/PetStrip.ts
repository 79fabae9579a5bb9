import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';

const CELL_WIDTH = 130;
const STILL_CELLS = 5;

/** Pet heads that pass by without end, when there are more than fit. */
export class PetStrip extends CmpBse {
  /** Holds one cell more than fit, each a `PetHed`. */
  holder!: Node;

  displayPets: Pet2[] = [];

  show(pets: Pet2[]): void {
    this.displayPets = pets;
    this.holder.x = 0;
    for (const index of this.holder.children.keys()) this.fill(index);
  }

  override update(): void {
    if (this.displayPets.length <= STILL_CELLS) return;
    this.holder.x--;
    if (this.holder.x > -CELL_WIDTH) return;
    const [first, ...others] = this.displayPets;
    const [cell] = this.holder.children;
    this.displayPets = [...others, first];
    cell.setSiblingIndex(this.holder.childrenCount - 1);
    this.holder.x = 0;
    this.fill(this.holder.childrenCount - 1);
  }

  private fill(index: number): void {
    const cell = this.holder.children[index];
    const petData = this.displayPets.at(index);
    cell.active = Boolean(petData);
    if (!petData) return;
    cell.need('', PetHed).setdat(petData, {
      showName: true,
      showPaizi: true,
      onPick: (pet) => Views.PetDtl.Show({ petData: pet }, false),
    });
  }
}
