/*
 * Turns the stored surfaces into a lit picture, one pixel at a time, in a single full-screen pass.
 * main rebuilds the position from the pixel's place and nearness and fills the globals pixel,
 * position, normal and material; the helpers read these, so none may be called earlier. Sun, shade
 * and glint come first, then mirror images, lamps, ink, fog, halos and toning, each working on the
 * colour left by the one before. Several helpers look at neighbouring pixels and are clamped at
 * the border, so results near the edge are less exact and get cut off with the margin.
 */
import { HEADER, NOISE, SUN_VIEW } from './common';

/**
 * Fixes the length of both lamp arrays in the shader, since GLSL needs a constant there;
 * uLampCount says how many entries are in use and must not exceed it. Each pixel walks through the
 * lamps in use twice, once for lamplight and once for halos, so the cost grows with their number.
 * Lamplight fades with the square of what is left of the reach: at half the reach .5 * .5 = .25
 * remains, and from the full reach on nothing. A halo is measured in the flat picture instead, so
 * it also shows in front of things the lamp does not light.
 */
export const MOST_LAMPS = 48;

/** The second pass: lights, inks and tones what the first has stored. */
export const LIGHT = /* glsl */ `${HEADER}${NOISE}${SUN_VIEW}
const float GOLDEN_ANGLE = 2.39996;

uniform sampler2D uColourAndInk, uNormalAndMaterial, uFacts, uShadowMap;
uniform vec2 uCorner; // in map pixels
uniform float uDensity; // pixels drawn per map pixel
uniform vec3 uSunlight, uShade, uSky, uFog, uLift;
uniform vec3 uHaze; // from, to, density
uniform vec3 uTone; // saturation, gamma, contrast
uniform float uMist;
uniform vec4 uLampPlaces[${MOST_LAMPS}]; // position, reach
uniform vec3 uLampLights[${MOST_LAMPS}];
uniform float uLampCount;
out vec4 result;

ivec2 pixel;
vec3 position, normal;
int material;

ivec2 beside(vec2 offset) { return clamp(pixel + ivec2(offset), ivec2(0), textureSize(uFacts, 0) - 1); }
vec2 towards(float angle) { return vec2(cos(angle), sin(angle)); }
vec2 inPicture(ivec2 at) { return (vec2(at) + .5) / uDensity + uCorner; }

vec3 positionAt(ivec2 at) {
  vec2 p = inPicture(at);
  return vec3(p.x, -p.y * HEIGHT_SCALE, p.y * DEPTH_SCALE) + TO_VIEWER * texelFetch(uFacts, at, 0).x;
}

// 1 in the sun and 0 in shadow, with a soft edge.
float sunshine() {
  vec3 seen = seenFromSun(position + normal * 1.6) * .5 + .5;
  vec2 perUnit = vec2(length(uSunRight.xyz), length(uSunUp.xyz)) * .5;
  float spin = hash(gl_FragCoord.xy) * TAU, sum = 0.;
  for (float i = 0.; i < 14.; i++) {
    vec2 offset = towards(spin + i * GOLDEN_ANGLE) * sqrt((i + .5) / 14.) * 4.2;
    sum += step(seen.z - .00009, texture(uShadowMap, seen.xy + offset * perUnit).r);
  }
  return sum / 14.;
}

// 1 under open sky, less where things meet.
float openness() {
  float spin = hash(gl_FragCoord.xy + 7.) * TAU, closed = 0.;
  for (float i = 0.; i < 16.; i++) {
    float radius = i < 8. ? 5. + i * 1.6 : 16. + (i - 8.) * 5.;
    vec3 toOther = positionAt(beside(towards(spin + i * GOLDEN_ANGLE) * radius * uDensity)) - position;
    float away = length(toOther);
    closed += max(0., dot(toOther, normal) / (away + .1) - .12) * smoothstep(radius * 3. + 14., radius, away);
  }
  float softening = material == LEAF || material == BLADE ? .7 : material == CLOUD ? .3 : 1.;
  return 1. - min(1., closed / 16. * 1.75) * softening;
}

float directLight(float sunny) {
  float facing = dot(normal, uSun);
  if (material == CLOUD) return smoothstep(-.5, .7, facing) * mix(sunny, 1., .6);
  if (material == LEAF) return (smoothstep(-.25, .75, facing) * .6 + .4 * smoothstep(.12, .34, facing)) * sunny;
  if (material == BLADE) return smoothstep(-.1, .42, facing) * sunny;
  if (material == GROUND) return smoothstep(-.1, .42, facing) * mix(.3, sunny, smoothstep(.62, .8, normal.y));
  float solid = smoothstep(-.02, .22, facing) * .72 + .28 * clamp(facing * 1.2, 0., 1.);
  return solid * (material == WATER ? mix(sunny, 1., .55) : sunny);
}

float glint() {
  float aligned = max(0., dot(normal, normalize(uSun + TO_VIEWER)));
  return material == GOLD ? pow(aligned, 26.) * .55 : material == ROOF_TILE ? pow(aligned, 34.) * .3 : 0.;
}

// What stands behind the water, found by looking up the picture: its colour, and how clearly it shows.
vec4 mirrored() {
  for (float up = 3.1; up < 92.; up += 3.1) {
    ivec2 at = beside(vec2(normal.x * 10., -1) * uDensity * up);
    float above = positionAt(at).y - position.y - up * .5 / HEIGHT_SCALE;
    bool isWater = texelFetch(uFacts, at, 0).w < -.01;
    if (!isWater && above > -2. && above < 26.) return vec4(texelFetch(uColourAndInk, at, 0).rgb, 1. - up / 93.);
  }
  return vec4(0);
}

vec3 lamplight() {
  vec3 sum = vec3(0);
  for (int i = 0; i < int(uLampCount); i++) {
    vec3 toLamp = uLampPlaces[i].xyz - position;
    float near = max(0., 1. - length(toLamp) / uLampPlaces[i].w);
    sum += uLampLights[i] * near * near * (.45 + .55 * max(0., dot(normalize(toLamp), normal)));
  }
  return sum * 1.05;
}

vec3 halos() {
  vec3 sum = vec3(0);
  for (int i = 0; i < int(uLampCount); i++) {
    float away = distance(toPicture(uLampPlaces[i].xyz), inPicture(pixel)) / (uLampPlaces[i].w * .42);
    sum += uLampLights[i] * exp(-3. * away * away);
  }
  return sum * .17;
}

// Ink lies on the near side of every jump in depth, and on hard things also between parts and along creases.
float outline(vec4 facts) {
  bool hard = material != GROUND && material != LEAF;
  float jump = material == LEAF ? 16. : material == GROUND ? 14. : 5., ink = 0.;
  for (float i = 0.; i < 8.; i++) {
    ivec2 at = beside(round(towards(i * TAU / 8.) * uDensity * .62));
    vec4 other = texelFetch(uFacts, at, 0);
    float crease = smoothstep(.55, .2, dot(normal, texelFetch(uNormalAndMaterial, at, 0).xyz));
    ink = max(ink, smoothstep(jump, jump * 1.8, facts.x - other.x));
    if (hard && other.y != facts.y) ink = max(ink, other.y >= GROUND_PART ? .55 : .5);
    if (hard && material != ROOF_TILE) ink = max(ink, crease * .5);
  }
  return ink;
}

float fogginess() {
  float haze = smoothstep(0., 1., (uHaze.x - position.y) / (uHaze.x - uHaze.y)) * uHaze.z;
  float mist = uMist * smoothstep(.52, .78, mottle(position.xz / vec2(420, 300) + 11.));
  return max(haze, mist) * (material == CLOUD ? .3 : 1.);
}

vec3 toned(vec3 colour) {
  const float SHOULDER = .88;
  colour = max(colour + uLift, 0.);
  colour = mix(vec3(dot(colour, vec3(.3, .59, .11))), colour, uTone.x);
  colour = pow(max(colour, 0.), vec3(uTone.y));
  colour = mix(colour, 1. - (1. - SHOULDER) * exp((SHOULDER - colour) / (1. - SHOULDER)), step(SHOULDER, colour));
  return mix(colour, smoothstep(0., 1., colour), uTone.z);
}

void main() {
  pixel = ivec2(gl_FragCoord.xy);
  vec4 facts = texelFetch(uFacts, pixel, 0), stored = texelFetch(uColourAndInk, pixel, 0);
  if (facts.x <= -FAR) {
    result = vec4(uFog, 1);
    return;
  }
  vec4 normalAndMaterial = texelFetch(uNormalAndMaterial, pixel, 0);
  position = positionAt(pixel);
  normal = normalAndMaterial.xyz;
  material = int(normalAndMaterial.w + .5);

  float sunny = sunshine(), open = openness(), direct = directLight(sunny);
  float warmth = smoothstep(.35, .65, mottle(position.xz / 620. + 2.));
  vec3 own = stored.rgb * mix(vec3(.9, .95, 1), vec3(1.05, 1.03, .97), warmth);
  vec3 ambient = uShade * mix(vec3(1), uSky, clamp(normal.y * .5 + .5, 0., 1.)) * mix(.55, 1., open);
  vec3 bounce = vec3(.1, .07, .04) * (1. - direct) * clamp(normal.z * .5 - normal.y * .4, 0., 1.);
  vec3 colour = own * (mix(ambient, uSunlight * mix(.8, 1., open), direct) + bounce) + uSunlight * glint() * sunny;

  if (material == WATER) {
    vec4 image = mirrored();
    float smoothness = -facts.w, sparkle = smoothstep(.972, .985, dot(normal, normalize(vec3(-.1, 1, .06))));
    colour = mix(colour, image.rgb * ambient * .9 + .06 * uSky, image.a * .42 * smoothness);
    colour += uSunlight * sparkle * .16 * sunny * smoothness;
  }
  colour = mix(colour + own * lamplight(), own * 1.04, max(facts.w, 0.) * .85);
  colour = mix(colour, colour * vec3(.26, .2, .27) + vec3(.018, .006, .02), outline(facts) * stored.a * .88);
  result = vec4(toned(mix(colour, uFog, fogginess()) + halos()), 1);
}
`;
