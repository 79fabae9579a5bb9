import type { Material } from './material';
import { type Mesh, placed, reshaped } from './mesh';
import { type Placement, place, type Vec } from './vector';

export interface Part {
  mesh: Mesh;
  material: Material;
  /** Parts of one group melt into each other; between groups runs an ink line. A part without one stands alone. */
  group?: string;
  /** Counts as this much nearer, so that outer layers of cloth win over those just beneath them. */
  bias?: number;
  /** The middle of the head round which hair shines. */
  sheenCentre?: Vec;
}

/** Share of the usual outline for things drawn smaller than life. */
const SMALL_LINE = 0.62;

/** A thing ready to be rendered: surfaces with their materials. */
export class Model {
  constructor(readonly parts: Part[] = []) {}

  add(mesh: Mesh, material: Material, group?: string, bias?: number): Part {
    const part = { mesh, material, group, bias };
    this.parts.push(part);
    return part;
  }

  with(...others: Model[]): Model {
    return new Model([this, ...others].flatMap((model) => model.parts));
  }

  placed(placement: Placement): Model {
    return this.mapped((part) => ({
      mesh: placed(part.mesh, placement),
      sheenCentre: part.sheenCentre && place(part.sheenCentre, placement),
    }));
  }

  /** Grown or shrunk about the ground point; a shrunk model gets finer lines. */
  sized(scale: number): Model {
    const scaled = this.placed({ scale });
    if (scale >= 1) return scaled;
    return scaled.mapped(({ material }) => ({
      material: { ...material, line: material.line * SMALL_LINE, jump: material.jump * scale },
    }));
  }

  reshaped(movePoint: (point: Vec) => Vec): Model {
    return this.mapped((part) => ({ mesh: reshaped(part.mesh, movePoint) }));
  }

  private mapped(change: (part: Part) => Partial<Part>): Model {
    return new Model(this.parts.map((part) => ({ ...part, ...change(part) })));
  }
}
