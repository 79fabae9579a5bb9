import type { Canvas } from '@napi-rs/canvas';
import { clamp, type Rgb, ramp, smoothstep } from './colour';
import { blur, distances, type Field, mapField, paintField } from './field';
import { MATERIALS, type Material, type MaterialName } from './materials';

/** Lengths are design pixels. */
export interface Relief {
  material: MaterialName | Material | ((pixel: number) => MaterialName);
  /** How far in from the edge the surface rises. */
  bevel: number;
  /** Flat facets, as on a gem or a blade, in place of a round shoulder. */
  faceted?: boolean;
  /** Below 1 for a flatter dome. */
  rise?: number;
  /** How far the surface is smoothed. */
  soften?: number;
  /** Added to the brightness at the top and at the foot. */
  glow?: readonly [top: number, foot: number];
}

/** From the upper left, towards the player. */
const LIGHT = { x: -0.42, y: -0.74, z: 0.53 };
const HALFWAY = Math.hypot(LIGHT.x, LIGHT.y, LIGHT.z + 1);

const ramps = new WeakMap<Material, Rgb[]>();

export function coloursOf(material: Material): Rgb[] {
  if (!ramps.has(material)) ramps.set(material, ramp(material.stops));
  return ramps.get(material)!;
}

/** Raises a flat shape into a body of some material and lights it. `scale` is pixels per design pixel. */
export function lightUp(cover: Field, relief: Relief, scale: number): Canvas {
  const { material, glow: [topGlow, footGlow] = [0.05, -0.08] } = relief;
  const { width, height, values: heights } = heightsOf(cover, relief, scale);
  const top = Math.floor(cover.values.findIndex((value) => value > 0.4) / width);
  const span = Math.max(1, Math.floor(cover.values.findLastIndex((value) => value > 0.4) / width) - top);
  return paintField(cover, (at) => {
    const [x, y] = [at % width, Math.floor(at / width)];
    const slopeX = (heights[x > 0 ? at - 1 : at] - heights[x < width - 1 ? at + 1 : at]) / 2;
    const slopeY = (heights[y > 0 ? at - width : at] - heights[y < height - 1 ? at + width : at]) / 2;
    const normalZ = 1 / Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
    const [normalX, normalY] = [slopeX * normalZ, slopeY * normalZ];
    const chosen = typeof material === 'function' ? material(at) : material;
    const stuff = typeof chosen === 'string' ? MATERIALS[chosen] : chosen;

    const facing = normalX * LIGHT.x + normalY * LIGHT.y + normalZ * LIGHT.z;
    const beyondFlat = facing - LIGHT.z;
    const fromBelow = stuff.bounce * Math.max(0, normalY * 0.9 + normalX * 0.3) * (1 - normalZ) * 0.9;
    const glow = topGlow + ((footGlow - topGlow) * (y - top)) / span;
    const brightness = clamp(0.5 + beyondFlat * (beyondFlat > 0 ? 0.95 : 0.62) + glow + fromBelow);
    const glint = clamp((facing + normalZ) / HALFWAY) ** stuff.polish * stuff.glint * smoothstep(0, 0.25, beyondFlat);
    const [red, green, blue] = coloursOf(stuff)[Math.round(brightness * 255)];
    return [red + (255 - red) * glint, green + (255 - green) * glint, blue + (255 - blue) * glint * 0.92];
  });
}

function heightsOf(cover: Field, { bevel, faceted, rise = 1, soften }: Relief, scale: number): Field {
  const depth = distances(cover, 'inside').values;
  const heights = mapField(cover, (covered, at) => {
    const inward = covered > 0 ? clamp((depth[at] + covered - 1) / (bevel * scale)) : 0;
    return (faceted ? inward : Math.sqrt(1 - (1 - inward) ** 2)) * bevel * scale * rise;
  });
  return blur(heights, (soften ?? clamp(bevel * 0.26, 0.6, 1.5)) * scale);
}
