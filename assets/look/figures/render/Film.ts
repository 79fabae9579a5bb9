import type { Part } from '../solid/Model';
import { placed } from '../solid/mesh';
import type { Rotation } from '../solid/vector';

/** Samples, with `right` and `bottom` just outside. */
export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const NOTHING_DRAWN = -1e9;
const spare = new Map<string, Float32Array>();

/** Cleared memory that the next call with this name takes back: a bake would else spend its time allocating. */
export function scratch(name: string, size: number): Float32Array {
  const kept = spare.get(name);
  if (kept && kept.length >= size) return kept.subarray(0, size).fill(0);
  spare.set(name, new Float32Array(Math.ceil(size * 1.3)));
  return scratch(name, size);
}

/** What the camera sees at every sample: which part, how near, facing where, with which marks, in what colour. */
export class Film {
  /** By number; number 0 is the empty background. */
  readonly parts: Part[] = [];
  readonly partAt: Uint16Array;
  readonly seenFromInside: Uint8Array;
  readonly depth: Float32Array;
  /** Three numbers for each sample. */
  readonly normals: Float32Array;
  readonly marks: Float32Array;
  /** Red, green and blue, already multiplied by alpha, then alpha. */
  readonly colours: Float32Array;
  /** The parts of the last exposure have this number or a higher one; the passes work on them alone. */
  firstFresh = 1;
  /** Holds everything that the last exposure drew. */
  fresh: Area = { left: 0, top: 0, right: 0, bottom: 0 };

  constructor(
    readonly width: number,
    readonly height: number,
    /** The sample of the ground point. */
    readonly originX: number,
    readonly originY: number,
    /** Samples for each unit. */
    readonly density: number,
    readonly view: Rotation,
  ) {
    const size = width * height;
    this.parts.length = 1;
    this.partAt = new Uint16Array(size);
    this.seenFromInside = new Uint8Array(size);
    this.depth = scratch('depth', size).fill(NOTHING_DRAWN);
    this.normals = scratch('normals', size * 3);
    this.marks = scratch('marks', size * 3);
    this.colours = scratch('colours', size * 4);
  }

  expose(parts: readonly Part[]): void {
    this.firstFresh = this.parts.length;
    this.fresh = { left: this.width, top: this.height, right: 0, bottom: 0 };
    for (const part of parts) this.draw(part);
  }

  /** The fresh area with a margin, as far as the film reaches. */
  around(margin: number): Area {
    const { left, top, right, bottom } = this.fresh;
    return {
      left: Math.max(0, left - margin),
      top: Math.max(0, top - margin),
      right: Math.min(this.width, right + margin),
      bottom: Math.min(this.height, bottom + margin),
    };
  }

  cover(sample: number, red: number, green: number, blue: number, alpha: number): void {
    const { colours } = this;
    const i = sample * 4;
    colours[i] += (red - colours[i]) * alpha;
    colours[i + 1] += (green - colours[i + 1]) * alpha;
    colours[i + 2] += (blue - colours[i + 2]) * alpha;
    colours[i + 3] += (1 - colours[i + 3]) * alpha;
  }

  private draw(part: Part): void {
    const { width, height, depth, fresh } = this;
    const number = this.parts.push(part) - 1;
    const { points, normals, marks, triangles } = placed(part.mesh, { turn: this.view });
    for (let i = 0; i < points.length; i += 3) {
      points[i] = this.originX + points[i] * this.density;
      points[i + 1] = this.originY - points[i + 1] * this.density;
      points[i + 2] += part.bias ?? 0;
    }
    for (let t = 0; t < triangles.length; t += 3) {
      const a = triangles[t] * 3;
      const b = triangles[t + 1] * 3;
      const c = triangles[t + 2] * 3;
      const inner = normals[a + 2] + normals[b + 2] + normals[c + 2] < 0;
      if (inner && !part.material.twoSided) continue;
      const ax = points[a];
      const ay = points[a + 1];
      const bx = points[b] - ax;
      const by = points[b + 1] - ay;
      const cx = points[c] - ax;
      const cy = points[c + 1] - ay;
      const area = bx * cy - by * cx;
      const left = Math.max(0, Math.ceil(ax + Math.min(0, bx, cx) - 0.5));
      const right = Math.min(width, Math.floor(ax + Math.max(0, bx, cx) + 0.5));
      const top = Math.max(0, Math.ceil(ay + Math.min(0, by, cy) - 0.5));
      const bottom = Math.min(height, Math.floor(ay + Math.max(0, by, cy) + 0.5));
      if (area === 0 || left >= right || top >= bottom) continue;
      fresh.left = Math.min(fresh.left, left);
      fresh.right = Math.max(fresh.right, right);
      fresh.top = Math.min(fresh.top, top);
      fresh.bottom = Math.max(fresh.bottom, bottom);

      const sign = inner ? -1 : 1;
      for (let y = top; y < bottom; y++) {
        for (let x = left; x < right; x++) {
          const wb = ((x + 0.5 - ax) * cy - (y + 0.5 - ay) * cx) / area;
          const wc = ((y + 0.5 - ay) * bx - (x + 0.5 - ax) * by) / area;
          const wa = 1 - wb - wc;
          if (wa < -1e-5 || wb < -1e-5 || wc < -1e-5) continue;
          const sample = y * width + x;
          const z = wa * points[a + 2] + wb * points[b + 2] + wc * points[c + 2];
          if (z <= depth[sample]) continue;
          depth[sample] = z;
          this.partAt[sample] = number;
          this.seenFromInside[sample] = inner ? 1 : 0;
          const nx = wa * normals[a] + wb * normals[b] + wc * normals[c];
          const ny = wa * normals[a + 1] + wb * normals[b + 1] + wc * normals[c + 1];
          const nz = wa * normals[a + 2] + wb * normals[b + 2] + wc * normals[c + 2];
          const toUnit = sign / (Math.sqrt(nx * nx + ny * ny + nz * nz) || 1);
          this.normals[sample * 3] = nx * toUnit;
          this.normals[sample * 3 + 1] = ny * toUnit;
          this.normals[sample * 3 + 2] = nz * toUnit;
          for (let k = 0; k < 3; k++) {
            this.marks[sample * 3 + k] = wa * marks[a + k] + wb * marks[b + k] + wc * marks[c + k];
          }
        }
      }
    }
  }

  /** By part number: a number that the parts of one group share. */
  groups(): Uint16Array {
    const firstOfGroup = new Map<string, number>();
    return Uint16Array.from(this.parts, (part, number) => {
      if (!part?.group) return number;
      if (!firstOfGroup.has(part.group)) firstOfGroup.set(part.group, number);
      return firstOfGroup.get(part.group)!;
    });
  }
}
