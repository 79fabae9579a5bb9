import type { Label, Node } from '#engine';
import type { Pet2 } from '#types/proto';
import { rebirthAt, StTrn } from './StTrn';

/** The bonus of the present rebirth (kind 0) or of the next (1), under its title. */
export class TrsPry extends StTrn {
  title!: Label;
  sxNd!: Node;
  /** Says that the rarity knows no rebirth. */
  wenNd!: Node;

  override stData(pet?: Pet2, kind = 0): void {
    if (!pet) {
      this.node.destroy();
      return;
    }
    this.title.string = kind ? '下级属性' : '当前属性';
    this.wenNd.active = !rebirthAt(pet, 1);
    this.sxNd.active = !this.wenNd.active;
    this.showStep(pet, pet.R + kind);
  }
}
