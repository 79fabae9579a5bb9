import { blend, type Colour, inkOf, type Rgb, rgb, shadeOf } from './colour';
import type { Dab } from './Dab';
import { clamp } from './scalar';

/** Changes the dab, which starts as the material's colour, by the three marks of the surface at that pixel. */
export type Paint = (dab: Dab, a: number, b: number, c: number) => void;

const PLAIN = {
  /** How far a surface must face the light to be lit; faces use a negative value and stay bright. */
  threshold: 0.12,
  /** Width of the step from light to shade. */
  softness: 0.07,
  /** Warm light along upper left edges. */
  rim: 0.5,
  /** Cool light from the lower right. */
  bounce: 0.5,
  /** How much the lit tone varies with the slope. */
  drift: 0.16,
  gloss: 0,
  glossPower: 24,
  /** One hard highlight and one dark band. */
  metal: 0,
  /** The ring of light on hair. */
  sheen: 0,
  /** How dark the shadows of other parts fall on it. */
  shadowed: 1,
  /** How dark it gets under overlaps. */
  occluded: 1,
  /** How far it ignores light and shade. */
  glow: 0,
  alpha: 1,
  /** Weight of the outline. */
  line: 1,
  /** A step in depth larger than this gets a line even inside the part. */
  jump: 1.6,
  /** Edges sharper than this cosine get a line; 0 for none. */
  crease: 0,
  twoSided: false,
};

export interface Finish extends Partial<typeof PLAIN> {
  shade?: Colour;
  ink?: Colour;
  /** The colour of the inner side; makes the surface two-sided. */
  lining?: Colour;
  sheenColour?: Colour;
  paint?: Paint;
}

export type Material = typeof PLAIN & {
  colour: Rgb;
  /** What the shade multiplies a colour by. */
  tint: Rgb;
  ink: Rgb;
  lining: Rgb | undefined;
  sheenColour: Rgb;
  paint: Paint | undefined;
};

export function material(colour: Colour, finish: Finish = {}): Material {
  const { shade, ink, lining, sheenColour, paint, ...numbers } = finish;
  const base = rgb(colour);
  const shaded = rgb(shade ?? shadeOf(base));
  const tint = (k: number) => clamp(shaded[k] / Math.max(base[k], 0.04), 0, 1.15);
  return {
    ...PLAIN,
    twoSided: lining !== undefined,
    ...numbers,
    colour: base,
    tint: [tint(0), tint(1), tint(2)],
    ink: rgb(ink ?? inkOf(base)),
    lining: lining === undefined ? undefined : rgb(lining),
    sheenColour: rgb(sheenColour ?? base),
    paint,
  };
}

/** Painted gold thread and edging, as opposed to the metal. */
export const GILT = '#f2c45c';

export function gold(colour: Colour = '#efbf4d', finish: Finish = {}): Material {
  const shade = blend(colour, '#8a4a24', 0.62);
  return material(colour, { shade, metal: 0.9, rim: 0.7, threshold: 0.1, ink: '#5a2d17', ...finish });
}

export function steel(colour: Colour = '#c9d6ea', finish: Finish = {}): Material {
  return material(colour, { shade: blend(colour, '#4b5a8c', 0.62), metal: 0.8, rim: 0.8, ink: '#2a3050', ...finish });
}

export function jade(colour: Colour = '#5fd0a4', finish: Finish = {}): Material {
  return material(colour, { gloss: 0.7, glossPower: 12, rim: 0.8, ...finish });
}

/** Shines by itself and has no outline: the light in an eye, a spark. */
export const light = (colour: Colour, glow = 1): Material => material(colour, { glow, line: 0, rim: 0 });

/** Paint that puts one colour wherever `where` holds. */
export function patch(colour: Colour, where: (a: number, b: number, c: number) => boolean): Paint {
  return (dab, a, b, c) => {
    if (where(a, b, c)) dab.set(colour);
  };
}

export function layered(...paints: Paint[]): Paint {
  return (dab, a, b, c) => {
    for (const paint of paints) paint(dab, a, b, c);
  };
}
