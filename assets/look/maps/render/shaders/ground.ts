/*
 * Paints the land and the water that lies over it, as two `paint` functions handed to
 * surfaceShader. Both find their place in the land's maps through onLand: the ground takes its
 * mixture from uCover and its footing from uWays, the water its depth from uHeights and its number
 * from uWays. Colours are laid over each other from the bottom up, with noise added to the
 * thresholds so that no border runs straight. Neither computes any light; they leave colour,
 * normal, ink, part, footing and glow for the light pass.
 */
import { surfaceShader } from './solid';

/**
 * The order of layers matters: meadow, trodden earth, slabs, bricks, beach, wet soil, and rock
 * last, so that it covers everything on steep slopes. The slope is saved before slabs and bricks
 * bend the normal; otherwise their bevels could pass for cliffs. The cover is looked up with a
 * shift of up to 7 plan pixels each way, which makes its borders wander. A slab's shade moves its
 * own threshold: at cover .4 a slab of shade 1 reaches .58 and is laid, one of shade .5 stays at
 * .4 and is missing. Below a height of -150 nothing can be walked on.
 */
export const GROUND_SURFACE = surfaceShader(/* glsl */ `
uniform float uSwept;

vec3 meadow(vec2 p, vec2 wobble, float fine) {
  vec3 colour = mix(uGrass[0], uGrass[1], smoothstep(.38, .56, mottle(p / 330. + 3.)));
  colour = mix(colour, uGrass[2], smoothstep(.5, .57, mottle(p / 95. + wobble * 1.2) + .12 * fine) * .62);
  colour = mix(colour, uGrass[0], smoothstep(.6, .66, mottle(p / 60. + 77.)) * .5);
  colour *= .965 + .07 * cellAt(p / vec2(13, 17) + wobble * 2., 1.).shade;
  float tufts = smoothstep(.72, .8, noise(p / vec2(3.2, 9))) * smoothstep(.45, .62, mottle(p / 48. + 9.));
  return mix(colour, uGrass[3], tufts * .3);
}

vec3 earth(vec2 p, vec2 wobble, float cover) {
  vec3 colour = mix(uDirt[0], uDirt[1], smoothstep(.36, .62, mottle(p / 70. + wobble) + .2 * (cover - .7)));
  colour *= .95 + .1 * mottle(p / 9.);
  Cell cell = cellAt(p / 21., 1.);
  float hasPebble = step(.8, cell.shade), fromMiddle = length(cell.fromSeed);
  float pebble = smoothstep(.2, .15, fromMiddle) * hasPebble;
  float shadow = smoothstep(.26, .2, length(cell.fromSeed - vec2(.03, .05))) * hasPebble * (1. - pebble);
  return mix(colour, mix(uSlab[1], uSlab[0], .4) * (1.12 - fromMiddle * 1.6), pebble) * (1. - .25 * shadow);
}

// At the edge of the road single slabs are missing, not parts of slabs.
void laySlabs(inout Surface s, vec2 p, vec2 wobble, float cover, float fray) {
  const float SIZE = 38., DISORDER = .62;
  vec2 warped = p + wobble * 5.;
  Cell slab = cellAt(warped / SIZE, DISORDER);
  float toJoint = toCellEdge(slab, warped / SIZE, DISORDER) * SIZE;
  float laid = smoothstep(.46, .5, cover + (slab.shade - .5) * .36), onSlab = smoothstep(1., 3., toJoint);
  vec3 stone = mix(uSlab[0], uSlab[1], slab.shade) * (.95 + .1 * mottle(warped / 11. + slab.shade * 40.));
  vec3 joint = mix(uDirt[0] * .86, mix(uGrass[1], uDirt[0], .5) * .84, smoothstep(.4, .6, mottle(p / 50.)));
  float moss = smoothstep(.66, .74, mottle(p / 22. + 60.)) * .5 * (1. - smoothstep(.5, 1., cover));
  vec2 bevel = slab.fromSeed * smoothstep(5., 1., toJoint) * .9;
  s.colour = mix(s.colour, uDirt[0], .6 * smoothstep(.3, .5, cover + fray * .9));
  s.colour = mix(s.colour, mix(mix(joint, stone, onSlab), uGrass[1] * .9, moss), laid);
  s.normal = normalize(mix(s.normal, normalize(vec3(bevel.x, 1, bevel.y)), laid * onSlab * .8));
}

void layBricks(inout Surface s, vec2 p, float cover) {
  Brick brick = pavingHere();
  float laid = smoothstep(.46, .52, cover), onBrick = smoothstep(.6, 2.2, brick.toJoint);
  float wear = smoothstep(.6, .68, mottle(p / 44. + 20.));
  float moss = smoothstep(.63, .7, mottle(p / 38. + 90.)) * .38 * (1. - onBrick * .6) * (1. - uSwept);
  s.colour = mix(s.colour, mix(brick.colour * mix(.68, 1., onBrick) * (1. - .1 * wear), uGrass[1] * .92, moss), laid);
  s.normal = normalize(mix(s.normal, brick.normal, laid * .8));
}

void paint(inout Surface s) {
  vec2 p = vPosition.xz, wobble = vec2(mottle(p / 34.), mottle(p / 34. + 40.)) - .5;
  vec4 cover = texture(uCover, onLand() + wobble * 14. / uLand.zw);
  float stone = cover.r, dirt = cover.g, brick = cover.b, wet = cover.a;
  float fine = mottle(p / 26.) - .5, fray = fine * .34 + (noise(p / 7.) - .5) * .16;
  vec3 slope = s.normal;

  float trodden = smoothstep(.44, .52, dirt + fray), verge = smoothstep(.2, .46, dirt + fray) - trodden;
  s.colour = mix(meadow(p, wobble, fine), mix(uGrass[2], uDirt[1], .35), verge * .55);
  if (dirt > .05) s.colour = mix(s.colour, earth(p, wobble, dirt), trodden);
  if (stone > .02) laySlabs(s, p, wobble, stone, fray);
  if (brick > .02) layBricks(s, p, brick);

  float beach = smoothstep(.28, .48, wet + fray * .5) * (1. - smoothstep(.4, .6, stone + brick));
  s.colour = mix(s.colour, mix(uDirt[1] * 1.02, uSlab[1], .4), beach);
  s.colour = mix(s.colour, uDirt[0] * .62, smoothstep(.44, .6, wet + fray * .3));
  if (slope.y < .8) {
    float steep = smoothstep(.8, .62, slope.y + .16 * fine);
    s.colour = mix(s.colour, rock(vPosition, slope, 0.), steep);
    s.normal = normalize(mix(s.normal, slope, steep));
  }

  bool inAbyss = vPosition.y < -150.;
  s.footing = inAbyss ? 0. : texture(uWays, onLand()).r;
  s.ink = .55;
  s.part = GROUND_PART;
}
`);

/**
 * A sheet may spread beyond its water, so pixels are dropped where uWays names another water or
 * the ground lies less than .4 or more than 60 below. The number comes from a byte, hence the
 * factor 255 and the tolerance of half a step. Colour goes from uWater[2] in the shallows to
 * uWater[0] in the deep. Glow is foam - 1: open water gets -1 and mirrors fully, the thickest
 * foam, at .8, gets -.2 and mirrors little. It stays below 0 throughout, which is how LIGHT tells
 * water from what may be mirrored in it. Ink 0 keeps outlines away.
 */
export const WATER_SURFACE = surfaceShader(/* glsl */ `
uniform float uWaterNumber;

void paint(inout Surface s) {
  float depth = vPosition.y - texture(uHeights, onLand()).r;
  bool isThisWater = abs(texture(uWays, onLand()).g * 255. - uWaterNumber) < .5;
  if (!isThisWater || depth < .4 || depth > 60.) discard;
  vec2 p = vPosition.xz, wobble = vec2(mottle(p / 50.), mottle(p / 50. + 30.)) - .5;

  s.colour = mix(uWater[2], uWater[1], smoothstep(2., 17., depth));
  s.colour = mix(s.colour, uWater[0], smoothstep(14., 44., depth + 14. * (mottle(p / 90.) - .5)));
  float caustics = smoothstep(.05, 0., cracks(p / vec2(44, 30) + wobble * 1.6, 1.)) * smoothstep(.42, .62, mottle(p / 120. + 5.));
  s.colour = mix(s.colour, s.colour * 1.25 + .06, caustics * .55);

  float ragged = depth + 3. * (mottle(p / 12.) - .5);
  float secondWave = smoothstep(1.6, .4, abs(ragged - 9.5 - 2. * noise(p / 30.))) * smoothstep(.4, .55, noise(p / 28.));
  float foam = min(1., smoothstep(4.6, 3.2, ragged) + .65 * secondWave) * .8;
  s.colour = mix(s.colour, vec3(.93, .99, .97), foam);

  vec2 ripple = (vec2(noise(p / vec2(16, 7)), noise(p / vec2(18, 6) + 7.)) - .5) * vec2(.16, .22) + wobble * vec2(.5, .4);
  s.normal = normalize(vec3(ripple.x, 1, ripple.y));
  s.glow = foam - 1.;
  s.ink = 0.;
  s.part = WATER_PART;
}
`);
