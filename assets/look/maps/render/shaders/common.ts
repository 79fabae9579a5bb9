/*
 * Supplies the GLSL text that the other shaders are put together from, and the full-screen passes
 * that make the noise picture and finish a piece. HEADER comes first in a shader and carries the
 * camera's constants, the material numbers and the part numbers, so that TypeScript and GLSL agree
 * on them. NOISE builds on it with two kinds of noise: hash, noise and the cells are computed on
 * the spot, while mottle reads the picture that NOISE_PICTURE has drawn beforehand.
 */
import { DEPTH_SCALE, HEIGHT_SCALE } from '../../geometry/camera';
import { MATERIALS } from '../../geometry/materials';

/** No scene is deeper than this along the line of sight. */
export const FAR = 8000;

/**
 * Puts an underscore before each capital and then raises the whole: roofTile becomes ROOF_TILE. A
 * key that began with a capital would gain a leading underscore.
 */
const constantName = (material: string) => material.replace(/[A-Z]/g, '_$&').toUpperCase();

/**
 * The version line must be the very first text of a shader, so nothing may stand before it, not
 * even a line break. GLSL ES does not turn whole numbers into floats by itself: FAR gets its point
 * here and must stay whole, while the two scales must print with a decimal point of their own.
 * Their squares must add up to 1, since TO_VIEWER is used as a unit vector when nearness is stored
 * and when positions are rebuilt from it.
 */
export const HEADER = /* glsl */ `#version 300 es
precision highp float;
const float DEPTH_SCALE = ${DEPTH_SCALE};
const float HEIGHT_SCALE = ${HEIGHT_SCALE};
const float FAR = ${FAR}.;
const float TAU = 6.2831853;
const vec3 UP = vec3(0, 1, 0);
const vec3 TO_VIEWER = vec3(0, DEPTH_SCALE, HEIGHT_SCALE);
${Object.entries(MATERIALS)
  .map(([material, number]) => `const int ${constantName(material)} = ${number};`)
  .join('\n')}

// Outlines are drawn between different parts. Grass, clouds, ground and water are each one part.
const float BLADE_PART = 1000.;
const float CLOUD_PART = 2000.;
const float GROUND_PART = 3000.;
const float WATER_PART = 4000.;

vec2 toPicture(vec3 p) { return vec2(p.x, p.z * DEPTH_SCALE - p.y * HEIGHT_SCALE); }
`;

/** The sun's view: two rows that take a point to -1..1 across the shadow map. */
export const SUN_VIEW = /* glsl */ `
uniform vec4 uSunRight, uSunUp;
uniform vec3 uSun;

vec3 seenFromSun(vec3 p) { return vec3(dot(vec4(p, 1), uSunRight), dot(vec4(p, 1), uSunUp), -dot(p, uSun) / FAR); }
`;

/**
 * hash keeps 24 bits and divides by 2^24, so it stays in 0..1 and never reaches 1. cellAt needs
 * only the nine squares round a point, as the seed of its own square is at most the square's
 * diagonal away. toCellEdge measures to the line midway between two seeds: with the own seed .3 to
 * the left and another .7 to the right, it gives .5 * (.7 - .3) = .2. It searches 25 squares
 * because it starts from the seed's square, which may not be the point's.
 */
export const NOISE = /* glsl */ `
uniform sampler2D uNoise;

float hash(vec2 p) {
  uvec2 q = uvec2(ivec2(floor(p))) * uvec2(1597334673u, 3812015801u);
  uint n = (q.x ^ q.y) * 1597334673u;
  n ^= n >> 15;
  n *= 2246822519u;
  return float(n >> 8) / 16777216.;
}

float noise(vec2 p) {
  vec2 i = floor(p), f = smoothstep(0., 1., p - i);
  return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

// Four octaves of noise.
float mottle(vec2 p) { return textureLod(uNoise, p / 64., 0.).r; }

// The plane falls into cells, each round a seed. Disorder 0 puts the seeds on a square grid.
struct Cell { vec2 square; vec2 fromSeed; float shade; };

vec2 seedOf(vec2 square, float disorder) {
  return square + mix(vec2(.5), vec2(hash(square), hash(square + vec2(71, 113))), disorder);
}

Cell cellAt(vec2 p, float disorder) {
  Cell cell = Cell(vec2(0), vec2(3), 0.);
  for (int y = -1; y <= 1; y++) for (int x = -1; x <= 1; x++) {
    vec2 square = floor(p) + vec2(x, y), fromSeed = p - seedOf(square, disorder);
    if (dot(fromSeed, fromSeed) < dot(cell.fromSeed, cell.fromSeed)) cell = Cell(square, fromSeed, 0.);
  }
  cell.shade = hash(cell.square + 31.);
  return cell;
}

float toCellEdge(Cell cell, vec2 p, float disorder) {
  float nearest = 9.;
  for (int y = -2; y <= 2; y++) for (int x = -2; x <= 2; x++) {
    if (x == 0 && y == 0) continue;
    vec2 toOther = seedOf(cell.square + vec2(x, y), disorder) - p;
    nearest = min(nearest, dot(.5 * (toOther - cell.fromSeed), normalize(toOther + cell.fromSeed)));
  }
  return nearest;
}

float cracks(vec2 p, float disorder) { return toCellEdge(cellAt(p, disorder), p, disorder); }
`;

/**
 * Corners 0, 1 and 2 land on (-1, -1), (3, -1) and (-1, 3), one triangle that covers the whole
 * target. It takes no attributes, only a draw of three corners.
 */
export const FULL_SCREEN = /* glsl */ `${HEADER}
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3. : -1., gl_VertexID == 2 ? 3. : -1., 0, 1); }
`;

/**
 * At 2048 pixels for 64 units, a unit has 32 pixels and the finest octave, at frequency 8, still
 * has 4 for each lattice step. The weights .52, .27, .14 and .07 add up to 1, which keeps the sum
 * in 0..1. The number is pasted into the shader with a point behind it, so it must be whole.
 */
export const NOISE_SIZE = 2048;

/** The picture behind `mottle`; it repeats after 64 units. */
export const NOISE_PICTURE = /* glsl */ `${HEADER}
out vec4 colour;

float hash(vec2 p, float period) {
  uvec2 q = uvec2(ivec2(mod(p, period))) * uvec2(1597334673u, 3812015801u);
  uint n = (q.x ^ q.y) * 1597334673u;
  n ^= n >> 15;
  n *= 2246822519u;
  n ^= n >> 13;
  return float(n >> 8) / 16777216.;
}

float octave(float frequency, float shift) {
  float period = 64. * frequency;
  vec2 p = floor(gl_FragCoord.xy) / ${NOISE_SIZE}. * period + shift, i = floor(p), f = smoothstep(0., 1., p - i);
  float upper = mix(hash(i, period), hash(i + vec2(1, 0), period), f.x);
  float lower = mix(hash(i + vec2(0, 1), period), hash(i + vec2(1, 1), period), f.x);
  return mix(upper, lower, f.y);
}

void main() { colour = vec4(octave(1., 0.) * .52 + octave(2., 17.) * .27 + octave(4., 5.) * .14 + octave(8., 9.) * .07); }
`;

/** Halves the lit picture, cuts off its margin and sharpens it a little. */
export const FINISH = /* glsl */ `${HEADER}
uniform sampler2D uLit;
uniform float uMargin;
out vec4 colour;

vec3 litAt(vec2 offset) { return texture(uLit, ((gl_FragCoord.xy + uMargin) * 2. + offset) / vec2(textureSize(uLit, 0))).rgb; }

void main() {
  vec3 here = litAt(vec2(0));
  vec3 around = (litAt(vec2(3, 0)) + litAt(vec2(-3, 0)) + litAt(vec2(0, 3)) + litAt(vec2(0, -3))) / 4.;
  colour = vec4(here + (here - around) * .22, 1);
}
`;
