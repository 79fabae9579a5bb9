import { createCanvas } from '@napi-rs/canvas';
import type { Dab } from './Dab';
import type { Pen } from './pen';
import { clamp } from './scalar';

/** A flat painting (a face, an embroidery) that a material lays on a curved surface. */
export class Decal {
  private readonly pixels: Uint8ClampedArray;

  constructor(
    private readonly size: number,
    draw: (pen: Pen) => void,
  ) {
    const pen = createCanvas(size, size).getContext('2d');
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    draw(pen);
    this.pixels = pen.getImageData(0, 0, size, size).data;
  }

  /** A painting whose pen works from −`reach` to `reach` both ways, y up. */
  static centred(size: number, reach: number, draw: (pen: Pen) => void): Decal {
    return new Decal(size, (pen) => {
      pen.setTransform(size / reach / 2, 0, 0, -size / reach / 2, size / 2, size / 2);
      draw(pen);
    });
  }

  /** How much paint lies at (u, v), both 0..1 from the top left. */
  cover(u: number, v: number): number {
    return this.pixels[this.indexOf(u, v) + 3] / 255;
  }

  /** Mixes the paint at (u, v) into the dab and tells how much it covered. */
  stamp(dab: Dab, u: number, v: number, strength = 1): number {
    const { pixels } = this;
    const i = this.indexOf(u, v);
    const amount = (pixels[i + 3] / 255) * strength;
    dab.mixValues(pixels[i] / 255, pixels[i + 1] / 255, pixels[i + 2] / 255, amount);
    return amount;
  }

  private indexOf(u: number, v: number): number {
    const last = this.size - 1;
    return (Math.round(clamp(v) * last) * this.size + Math.round(clamp(u) * last)) * 4;
  }
}
