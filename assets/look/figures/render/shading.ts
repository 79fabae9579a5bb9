/** Cel shading: two tones, a deeper one under overlaps, and the painter's lights on top. */
import { Dab } from '../solid/Dab';
import type { Material } from '../solid/material';
import { clamp, ease, lerp, noise } from '../solid/scalar';
import { add, FORWARD, rotate, unit } from '../solid/vector';
import { LIGHT } from './camera';
import type { Film } from './Film';
import { lightingOf } from './lighting';

/**
 * The view is parallel, so one halfway direction serves the whole picture.
 */
const HALFWAY = unit(add(LIGHT, FORWARD));
const RIM_LIGHT = [1, 0.97, 0.88] as const;
/** Figures darken from this height down to the feet, which seats them on the ground. */
const FULL_LIGHT_HEIGHT = 62;

/** Colours the fresh parts of the film. */
export function shade(film: Film): void {
  const { width, density, depth, normals, marks, partAt, firstFresh } = film;
  const { lit, overlapped } = lightingOf(film);
  // `map` leaves the hole at number 0 in place, so the centres stay aligned with the part numbers.
  const sheenCentres = film.parts.map((part) => part.sheenCentre && rotate(film.view, part.sheenCentre));
  // Leads 0.9 units up and 0.8 to the left, towards the light. A sharp drop in depth there marks
  // an edge that catches the rim light.
  const towardsRim = Math.round(-0.9 * density) * width + Math.round(-0.8 * density);
  const dab = new Dab();
  const { left, top, right, bottom } = film.fresh;

  for (let y = top; y < bottom; y++) {
    const height = (film.originY - y) / density;
    const grounded = lerp(0.88, 1.03, ease(0, FULL_LIGHT_HEIGHT, height));
    for (let x = left; x < right; x++) {
      const sample = y * width + x;
      const number = partAt[sample];
      if (number < firstFresh) continue;
      const { material } = film.parts[number];
      const i = sample * 3;
      const lining = film.seenFromInside[sample] ? material.lining : undefined;
      dab.set(lining ?? material.colour);
      // One dab serves all samples, so what `paint` may have left here for the last one must go.
      dab.unlit = 0;
      if (!lining) material.paint?.(dab, marks[i], marks[i + 1], marks[i + 2]);
      // The painted colour before any light; the bounce scales with it, and the glow at the end
      // returns to it.
      const { red, green, blue } = dab;

      const nx = normals[i];
      const ny = normals[i + 1];
      const nz = normals[i + 2];
      // Cuts the blurred light again. Softness 0 gives a narrow step from 0.42 to 0.58, softness
      // 0.1 one from 0.18 to 0.82.
      const edge = clamp(material.softness * 3.2, 0.08, 0.5);
      const light = ease(0.5 - edge, 0.5 + edge, lit[sample]);
      tone(dab, material, light, nx * LIGHT[0] + ny * LIGHT[1] + nz * LIGHT[2], overlapped[sample]);
      // Comes from the lower right, opposite the main light, and leans to blue. The amounts added
      // to the base colour let it show on black too.
      const bounce = material.bounce * ease(0.25, 0.9, nx * 0.62 - ny * 0.55 + 0.12 * (1 - nz)) * 0.22;
      dab.lighten(bounce * 0.55 * (red + 0.25), bounce * 0.75 * (green + 0.25), bounce * (blue + 0.35));
      const mirroring = nx * HALFWAY[0] + ny * HALFWAY[1] + nz * HALFWAY[2];
      polish(dab, material, light, mirroring);

      const centre = sheenCentres[number];
      if (centre && material.sheen) {
        // The first mark picks the strand, and the part number shifts the noise, so neighbouring
        // locks don't share one ragged edge.
        const strand = marks[i] * 20;
        const ragged = (noise(strand * 1.7 + number * 7.3) - 0.5) * 0.13 + (noise(strand * 5.1 + 40) - 0.5) * 0.05;
        const dx = (x - film.originX) / density - centre[0];
        const amount = sheen(dx, height - centre[1], depth[sample] - centre[2], ragged, light, mirroring);
        dab.mix(material.sheenColour, clamp(amount * material.sheen));
      }
      if (depth[sample + towardsRim] < depth[sample] - 7) {
        dab.mix(RIM_LIGHT, material.rim * ease(-0.1, 0.35, (ny - nx) * 0.7) * 0.55);
      }
      // Red darkens most: at the feet the factors are 0.88, 0.91 and 0.94.
      dab.multiply(grounded, lerp(grounded, 1, 0.25), lerp(grounded, 1, 0.5));
      // Must follow all the lighting, since it takes it back by a share. `unlit` 0.5 with `glow`
      // 0.3 gives 0.65; either at 1 restores the painted colour fully.
      dab.mixValues(red, green, blue, lerp(dab.unlit, 1, material.glow));
      film.cover(sample, clamp(dab.red), clamp(dab.green), clamp(dab.blue), material.alpha);
    }
  }
}

function tone(dab: Dab, { tint, drift, occluded }: Material, light: number, facing: number, overlap: number): void {
  const bright = 1 + drift * (facing - 0.55);
  dab.multiply(lerp(tint[0], bright, light), lerp(tint[1], bright, light), lerp(tint[2], bright, light));
  // Overlaps deepen the tone anywhere, surfaces turned away only in the shade. An overlap of 0.2
  // with `occluded` 1 gives 0.3; a fully averted surface adds 0.5, and the cap holds the sum at
  // 0.62.
  const deep = clamp(overlap * 1.5 * occluded + (1 - light) * ease(-0.25, -0.75, facing) * 0.5, 0, 0.62);
  dab.multiply(lerp(1, tint[0] * 0.82, deep), lerp(1, tint[1] * 0.8, deep), lerp(1, tint[2] * 0.88, deep));
}

function polish(dab: Dab, { metal, gloss, glossPower }: Material, light: number, mirroring: number): void {
  if (metal) {
    // Adds a share of what each channel lacks to white and keeps a fifth of its strength in the
    // shade. The darker band below sits at middling angles, which sets the glint off.
    const glint = ease(0.86, 0.9, mirroring) * metal * (light * 0.8 + 0.2);
    dab.lighten((1 - dab.red) * glint * 0.85, (1 - dab.green) * glint * 0.8, (1 - dab.blue) * glint * 0.62);
    const band = ease(0.3, 0.36, mirroring) * ease(0.56, 0.5, mirroring) * 0.35 * metal;
    dab.multiply(1 - band * 0.35, 1 - band * 0.5, 1 - band * 0.55);
  }
  // Without the floor at 0, a negative base with a fractional power would give NaN.
  if (gloss) dab.lighten(Math.max(0, mirroring) ** glossPower * gloss * light);
}

/** Two ragged rings on a sphere round the head; hair that hangs far from it has a plain highlight. */
function sheen(x: number, y: number, z: number, ragged: number, light: number, mirroring: number): number {
  const distance = Math.sqrt(x * x + y * y + z * z) || 1;
  // Close to the sine of the latitude about an axis tilted up and forward, so a fixed value is a
  // ring: the upper one is full from 0.67 to 0.82 before `ragged` shifts it.
  const latitude = (x * -0.3 + y * 0.84 + z * 0.45) / distance;
  const upper = ease(0.105, 0.075, Math.abs(latitude - 0.745 + ragged)) * (light * 0.8 + 0.2);
  const lower = ease(0.05, 0.03, Math.abs(latitude - 0.56 + ragged * 1.3)) * (light * 0.8 + 0.1) * 0.45;
  // Rings alone up to 22 units from the centre, the plain highlight alone from 30, a blend
  // between.
  return lerp(0.7 * ease(0.9, 0.95, mirroring) * light, upper + lower, ease(30, 22, distance));
}
