/*
 * Paints the surface of placed things in GLSL, one material at a time. Control starts in paint: it
 * drops the fragments that besideLeaf picks out, gives the Surface its part and footing, then
 * takes the one branch that matches vMaterial. Simple materials are tinted on the spot, while the
 * others have a function of their own that changes the same Surface through inout. A material that
 * matches no branch keeps the colour and normal it came with. Names such as mottle, brickAt and
 * TAU come from the text that surfaceShader puts round this one.
 */
import { surfaceShader } from './solid';

/**
 * Part and footing are set before the branches because some write over them: cloud and BLADE
 * replace the part, masonry and paving may only lower the footing. In masonry every second course
 * of 13 shifts by half a block of 27, and multiplying toEdge by size keeps joints equally wide
 * both ways. In brackets an arm fills .6 of 15, or 9 units, for the first 7 of every 12, then .34,
 * or 5.1. The 1e-4 in roofTiles saves normalize from a zero vector where the normal is parallel to
 * UP. In lattice uWindows lights the paper, never the bars.
 */
export const THING_SURFACE = surfaceShader(/* glsl */ `
uniform float uFooting, uMoss, uWindows;

void roofTiles(inout Surface s) {
  vec2 tile = vPattern / vec2(11, 13);
  float across = fract(tile.x) - .5, bulge = cos(across * TAU / 2.);
  s.normal = normalize(s.normal - normalize(cross(s.normal, UP) + 1e-4) * across * 1.5);
  s.colour *= mix(.55, 1.08, smoothstep(0., .55, bulge)) * mix(.74, 1., smoothstep(0., .16, fract(tile.y)));
  s.colour *= .93 + .14 * hash(floor(tile) + vSeed);
  s.colour += .1 * smoothstep(.86, 1., bulge);
}

void masonry(inout Surface s) {
  vec2 size = vec2(27, 13), block = vPattern / size;
  block.x += .5 * mod(floor(block.y), 2.);
  vec2 toEdge = min(fract(block), 1. - fract(block)) * size;
  s.colour *= mix(.66, 1., smoothstep(.4, 1.7, min(toEdge.x, toEdge.y)));
  s.colour *= (.9 + .18 * hash(floor(block) + vSeed * 3.)) * (.94 + .12 * mottle(vPattern / 9.));
  s.footing = min(s.footing, 0.);
}

void mossyRock(inout Surface s) {
  float ledge = smoothstep(.62, .86, s.normal.y + .22 * (mottle(vPosition.xz / 16.) - .5));
  vec3 moss = mix(uGrass[1], uGrass[2], smoothstep(.4, .6, mottle(vPosition.xz / 40.)));
  s.colour *= rock(vPosition + vSeed * 50., s.normal, clamp(vModelHeight * .3, -.4, .6));
  s.colour *= mix(.82, 1.06, clamp(vModelHeight * .5 + .5, 0., 1.));
  s.colour = mix(s.colour, moss, ledge * uMoss);
  s.ink = .9;
}

void lattice(inout Surface s) {
  vec2 pane = fract(vPattern / 8.5), toBar = min(pane, 1. - pane);
  float paper = smoothstep(.1, .17, min(toBar.x, toBar.y));
  s.colour = mix(vec3(.36, .13, .08), s.colour, paper);
  s.glow = paper * uWindows;
  s.ink = .5;
}

void waterfall(inout Surface s) {
  float streaks = mottle(vPattern / vec2(5, 80)) * .7 + noise(vPattern / vec2(2.2, 50)) * .35;
  s.colour = mix(uWater[1], vec3(.96, 1, 1), smoothstep(.3, .6, streaks) * smoothstep(2., 34., vPattern.y));
  s.glow = .18;
  s.ink = .25;
}

void cloud(inout Surface s) {
  vec3 p = vPosition;
  s.normal = normalize(s.normal + .22 * (vec3(mottle(p.xz / 15.), mottle(p.xz / 15. + 9.), mottle(p.xy / 13.)) - .5));
  s.colour = mix(vec3(.74, .86, .98), vec3(1, 1.02, 1.07), smoothstep(-.25, .7, s.normal.y));
  s.colour *= mix(vec3(.8, .9, 1), vec3(1), smoothstep(-260., -110., p.y));
  s.glow = .1;
  s.ink = 0.;
  s.part = CLOUD_PART;
}

void brackets(inout Surface s) {
  float arm = step(abs(fract(vPattern.x / 15.) - .5), .3 - .13 * step(7., mod(vPattern.y, 12.)));
  vec3 painted = mix(vec3(.2, .56, .52), vec3(.95, .74, .32), step(.5, fract(vPattern.y / 6.)));
  s.colour = mix(vec3(.1, .28, .36), painted, arm);
  s.ink = .4;
}

void deck(inout Surface s) {
  Brick brick = brickAt(vPattern, vec2(46, 30));
  s.colour *= brick.colour * mix(.68, 1., smoothstep(.5, 2.2, brick.toJoint));
  s.ink = .7;
}

void paving(inout Surface s) {
  Brick brick = pavingHere();
  s.colour *= brick.colour * mix(.74, 1., smoothstep(.5, 2.2, brick.toJoint));
  s.normal = normalize(s.normal + brick.normal * vec3(.5, 0, .5));
  s.footing = min(s.footing, texture(uWays, onLand()).r);
  s.ink = .6;
}

void paint(inout Surface s) {
  if (besideLeaf()) discard;
  int m = vMaterial;
  vec2 uv = vPattern;
  s.part = vSeed * 97. + float(m);
  s.footing = uFooting;
  if (m == LEAF) {
    s.colour *= .94 + .12 * smoothstep(-.1, .1, uv.x);
    s.ink = .35;
  } else if (m == BLADE) {
    s.normal = normalize(mix(s.normal, UP, .85));
    s.ink = 0.;
    s.part = BLADE_PART;
  } else if (m == GLOW) {
    s.glow = .74;
    s.ink = .45;
  }
  else if (m == WOOD) s.colour *= .86 + .26 * mottle(uv / vec2(40, 3));
  else if (m == BARK) s.colour *= .76 + .46 * mottle(uv / vec2(4, 26));
  else if (m == GOLD) s.colour *= .9 + .2 * noise(uv / 6.);
  else if (m == PLASTER) s.colour *= .95 + .08 * mottle(uv / 30. + vSeed) - .1 * smoothstep(16., 0., uv.y);
  else if (m == AWNING) s.colour = mix(s.colour, vec3(.97, .93, .82), step(.5, fract(uv.x / 26.)) * .86) * (.95 + .1 * noise(uv / vec2(5, 20)));
  else if (m == ROOF_TILE) roofTiles(s);
  else if (m == MASONRY) masonry(s);
  else if (m == ROCK) mossyRock(s);
  else if (m == LATTICE) lattice(s);
  else if (m == WATERFALL) waterfall(s);
  else if (m == CLOUD) cloud(s);
  else if (m == BRACKET) brackets(s);
  else if (m == DECK) deck(s);
  else if (m == PAVING) paving(s);
}
`);
