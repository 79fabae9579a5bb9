/*
 * Paints an icon onto a new sprite, either from the bevelled pieces of a thing or from a shape of
 * the icon set. Both ways lay any halo down first, so that the icon covers its silhouette. A set
 * shape becomes a cover field: one pass closes its holes into a body, which carries the outline
 * and the dark gaps, and another splits it into connected parts, whose ranks by size choose the
 * materials.
 */
import iconSet from '@iconify-json/game-icons/icons.json';
import { distances, type Field, grow, mapField, paintField } from '#look/interface/paint/field';
import { ALL, clamp, move, outward, SCALE, Sprite } from '#look/interface/paint/index';
import { MATERIALS } from '#look/interface/paint/materials';
import { coloursOf } from '#look/interface/paint/relief';
import type { Glyph, Icon, Thing } from './icon';

const ICON_INK = '#2c140b';
const GLYPH_BOX = 512;

/** `halo` is the colour of a glow behind the icon, which lifts it off a coloured cell. */
export function drawIcon(icon: Icon, size: number, halo?: string): Sprite {
  // The overhang leaves room for shadow and glow: at 80 px it is 10 px, or 15 px with a halo.
  const sprite = new Sprite(size, size, Math.ceil(size * (halo ? 0.18 : 0.12)));
  return 'glyph' in icon ? drawGlyph(sprite, icon, halo) : drawThing(sprite, icon, halo);
}

function paintHalo(sprite: Sprite, cover: Field, colour: string): void {
  const silhouette = paintField(cover, () => [255, 255, 255]);
  const glow = { colour, blur: sprite.width * 0.13 };
  sprite.layer(silhouette, glow).layer(silhouette, glow);
}

function drawThing(sprite: Sprite, { pieces, turn, zoom = 0.96 }: Thing, halo?: string): Sprite {
  const size = sprite.width;
  const place = { x: size / 2, y: size / 2, turn, scale: (size / 100) * zoom };
  // Pieces are centred on the origin first, so that turn and scale work about the middle; at 80 px
  // one unit becomes 0.8 x 0.96 = 0.768 px.
  const shapes = pieces.map(([shape]) => move(move(shape, { x: -50, y: -50 }), place));
  if (halo) paintHalo(sprite, sprite.cover(shapes), halo);
  for (const [index, [, material, bevel, finish]] of pieces.entries()) {
    // Small icons meet the lower limits: at 34 px a bevel of 2 gives 0.68 and is raised to 0.8.
    // The finish is spread last, so even its undefined shadow replaces the default.
    sprite.solid(shapes[index], {
      material,
      bevel: Math.max(0.8, (bevel * size) / 100),
      line: Math.max(1, size * 0.02),
      ink: ICON_INK,
      shadow: [size * 0.035, size * 0.02],
      soften: Math.max(0.6, Math.min(1.5, (bevel * size) / 1000)),
      glow: [0.14, -0.12],
      ...finish,
    });
  }
  return sprite;
}

function drawGlyph(sprite: Sprite, { glyph, materials }: Glyph, halo?: string): Sprite {
  const size = sprite.width;
  const cover = sprite.cover(move(pathsOf(glyph), { scale: size / GLYPH_BOX }));
  const body = closed(cover, size * 0.035 * SCALE);
  const ranks = rankParts(cover);
  // The gaps between the parts show a deep shade of the first material, and so read as ink.
  const gaps = coloursOf(MATERIALS[materials[0]])[18];
  const outline = paintField(grow(body, Math.max(1, size * 0.022) * SCALE), () => [44, 20, 11]);
  if (halo) paintHalo(sprite, body, halo);
  sprite.layer(outline, { colour: 'rgba(20,8,4,.6)', blur: size * 0.04, drop: size * 0.035 });
  sprite.layer(paintField(body, () => gaps));
  const face = new Sprite(size, size, sprite.overhang).solid(cover, {
    // The rank is capped, so with two materials the largest part takes the first and every other
    // part the second.
    material: (pixel) => materials[Math.min(ranks[pixel], materials.length - 1)],
    bevel: size * 0.075,
    soften: size * 0.009,
    glow: [0.16, -0.16],
    line: 0,
  });
  const sheen = outward(size * 0.28, size * 0.16, 0, size * 0.74, ['#ffffff61', [0.6, '#ffffff14'], '#ffffff00']);
  // Source-atop keeps the sheen to pixels already painted, so the face needs a sprite apart from
  // outline and gaps.
  return sprite.layer(face.blended({ mode: 'source-atop' }, () => face.fill(ALL, sheen)).canvas);
}

function pathsOf(name: string): string[] {
  const icons: Record<string, { body: string } | undefined> = iconSet.icons;
  const body = icons[name]?.body;
  if (!body) throw new Error(`the icon set has no "${name}"`);
  // The space before the d keeps an id attribute from matching.
  return [...body.matchAll(/ d="([^"]+)"/g)].map(([, path]) => path);
}

/** The pixels joined to `start` through pixels that `belongs` accepts; it must refuse a pixel it has seen before. */
function flood({ width, values }: Field, start: number, belongs: (pixel: number) => boolean): number[] {
  const found = belongs(start) ? [start] : [];
  // The list grows while it is walked, which carries the search outward.
  for (const pixel of found) {
    for (const next of [pixel - 1, pixel + 1, pixel - width, pixel + width]) {
      if (next >= 0 && next < values.length && belongs(next)) found.push(next);
    }
  }
  return found;
}

/** For each pixel, how many parts of the shape are larger than its own. */
function rankParts(cover: Field): Int32Array {
  const seen = new Uint8Array(cover.values.length);
  // The test also marks the pixel, so it can join one part only; fainter pixels keep rank 0.
  const belongs = (pixel: number) => cover.values[pixel] > 0.3 && seen[pixel]++ === 0;
  const parts = Array.from(cover.values, (_, pixel) => (seen[pixel] ? [] : flood(cover, pixel, belongs)));
  const ranks = new Int32Array(cover.values.length);
  const bySize = parts.filter((part) => part.length > 0).sort((a, b) => b.length - a.length);
  for (const [rank, part] of bySize.entries()) for (const pixel of part) ranks[pixel] = rank;
  return ranks;
}

/** The shape with its holes, and its gaps up to twice `reach` pixels, filled in. */
function closed(cover: Field, reach: number): Field {
  const away = distances(cover, 'outside').values;
  const filled = mapField(cover, () => 1);
  // Pixel 0 must lie further than `reach` from the shape, or nothing is cleared and the whole
  // field stays filled.
  flood(cover, 0, (pixel) => {
    const outside = filled.values[pixel] === 1 && away[pixel] > reach;
    if (outside) filled.values[pixel] = 0;
    return outside;
  });
  const depth = distances(filled, 'inside').values;
  // Shrinks the filled shape back by `reach`; the maximum keeps the original cover.
  return mapField(cover, (value, pixel) => Math.max(value, clamp(depth[pixel] - reach + 0.5)));
}
