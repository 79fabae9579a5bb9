import type { Texture } from '../assets/Texture';
import type { Color } from '../core/Color';
import type { Rect } from '../core/geometry';

/** One upright picture. The cheapest thing to draw. */
export interface QuadPatch {
  kind: 'quad';
  texture: Texture;
  /** Pixels of the texture, y down. Hand over the same object every time, as a frame's `rect`: it is a cache key. */
  rect: Rect;
  /** In the node's space, from the bottom left. */
  box: Rect;
}

/** Triangles on one texture, for whatever is more than one quad. */
export class MeshPatch {
  readonly kind = 'mesh';
  /** x and y in the node's space, for each vertex. */
  readonly positions: number[] = [];
  /** x and y in pixels of the texture, for each vertex. */
  readonly texels: number[] = [];
  readonly indices: number[] = [];
  /** Tints this patch in place of the node's colour. */
  color: Color | null = null;

  /** @param rect the part of the texture within which all vertices lie */
  constructor(
    readonly texture: Texture,
    readonly rect: Rect,
  ) {}

  /** Gives the new vertex's index. */
  vertex(x: number, y: number, texelX: number, texelY: number): number {
    this.positions.push(x, y);
    this.texels.push(texelX, texelY);
    return this.positions.length / 2 - 1;
  }

  /** Adds the part `from` of the texture (y down), shown in the box `to` (y up). */
  quad(from: Rect, to: Rect): this {
    const first = this.vertex(to.x, to.y + to.height, from.x, from.y);
    this.vertex(to.x + to.width, to.y + to.height, from.x + from.width, from.y);
    this.vertex(to.x + to.width, to.y, from.x + from.width, from.y + from.height);
    this.vertex(to.x, to.y, from.x, from.y + from.height);
    return this.closeQuad(first);
  }

  /** Joins the four vertices from `first` on. */
  closeQuad(first: number): this {
    this.indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    return this;
  }
}

export type PathStep =
  | { op: 'moveTo' | 'lineTo'; x: number; y: number }
  | { op: 'rect'; x: number; y: number; width: number; height: number }
  | { op: 'ellipse'; x: number; y: number; radiusX: number; radiusY: number }
  | { op: 'close' };

export interface Shape {
  path: readonly PathStep[];
  color: Color;
  /** Absent for a fill. */
  lineWidth?: number;
}

export interface ShapePatch {
  kind: 'shapes';
  shapes: readonly Shape[];
}

/** What a `Graphic` hands the renderer. */
export type Patch = QuadPatch | MeshPatch | ShapePatch;

export const NO_PATCHES: readonly Patch[] = [];
