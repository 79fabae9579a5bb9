/*
 * Provides the vertex stage for everything solid and the frame for the fragment stages that go
 * with it. The same placing code serves camera and sun, with only `project` exchanged, so a shadow
 * comes from exactly the shape that is seen. surfaceShader wraps a `paint` function: it hands over
 * a surface with the mesh's colour and normal, full ink and zeros for the rest, and writes what
 * comes back into three outputs. The material number bypasses `paint` and goes straight from the
 * mesh to the light pass.
 */
import { HEADER, NOISE, SUN_VIEW } from './common';

/**
 * One list for both directions, so the outputs of the vertex stage and the inputs of the fragment
 * stage cannot drift apart. The material must be flat because GLSL does not interpolate whole
 * numbers.
 */
const varyings = (direction: 'in' | 'out') => /* glsl */ `
${direction} vec3 vPosition, vNormal, vColour;
${direction} vec2 vPattern;
${direction} float vModelHeight;
flat ${direction} int vMaterial;
flat ${direction} float vSeed;
`;

/**
 * The projection text has to define `vec3 project(vec3)`. Corners are scaled, then turned about
 * the upright axis, then moved. Normals are divided by the scale instead, which keeps them upright
 * on stretched faces: with scale [2, 1, 1] a normal leaning equally along x and y leans only half
 * as much along x. No scale may therefore be 0. For the materials that keep their size the pattern
 * grows with scale.x, so a wall of scale 2 shows twice as many bricks across. The projection is
 * parallel, hence the w of 1.
 */
const placed = (projection: string) => /* glsl */ `${HEADER}
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec3 aColour;
layout(location = 3) in vec3 aMaterialAndPattern;
layout(location = 4) in vec4 iPositionAndTurn;
layout(location = 5) in vec4 iScaleAndSeed;
layout(location = 6) in vec3 iTint;
${varyings('out')}
${projection}

void main() {
  float c = cos(iPositionAndTurn.w), s = sin(iPositionAndTurn.w);
  mat3 turn = mat3(c, 0, -s, 0, 1, 0, s, 0, c);
  vec3 scale = iScaleAndSeed.xyz;
  int m = int(aMaterialAndPattern.x + .5);
  // A larger house has more tiles and bricks, not larger ones.
  bool keepsSize = m == ROOF_TILE || m == WOOD || m == MASONRY || m == LATTICE || m == BARK || m == BRACKET || m == DECK;
  vPosition = turn * (aPosition * scale) + iPositionAndTurn.xyz;
  vNormal = turn * normalize(aNormal / scale);
  vColour = aColour * iTint;
  vPattern = aMaterialAndPattern.yz * (keepsSize ? scale.x : 1.);
  vModelHeight = aPosition.y;
  vMaterial = m;
  vSeed = iScaleAndSeed.w;
  gl_Position = vec4(project(vPosition), 1);
}
`;

/**
 * Picture y grows downwards and is not flipped, so the top of the view lands at -1, in the first
 * row of the target. Depth falls as nearness rises: a nearness of 800 gives -.1, and whatever lies
 * beyond FAR either way is clipped.
 */
export const FOR_CAMERA = placed(/* glsl */ `
uniform vec4 uView; // left, top, width, height in map pixels

vec3 project(vec3 p) { return vec3((toPicture(p) - uView.xy) * 2. / uView.zw - 1., -dot(p, TO_VIEWER) / FAR); }
`);

/**
 * Depth 0..1 covers twice FAR, 16000 units along the sun's direction, so the tolerance of .00009
 * in sunshine amounts to about 1.44 units.
 */
export const FOR_SUN = placed(/* glsl */ `${SUN_VIEW}
vec3 project(vec3 p) { return seenFromSun(p); }
`);

/**
 * besideLeaf cuts a leaf out of a flat card. Its half width is .8 * (1 - y * y) in pattern units:
 * .8 in the middle, .6 at y = .5 and nothing at the tips.
 */
const FRAGMENT = /* glsl */ `${HEADER}${varyings('in')}
bool besideLeaf() { return vMaterial == LEAF && abs(vPattern.x) > .8 * (1. - vPattern.y * vPattern.y); }
`;

/**
 * It has no colour output, since the shadow map stores depth alone. Discarding keeps a pixel out
 * of that depth: leaves throw shadows of their cut shape, and glowing parts throw none.
 */
export const SHADOW_CASTER = /* glsl */ `${FRAGMENT}
void main() { if (besideLeaf() || vMaterial == GLOW) discard; }
`;

/** The first pass: `paint` defines `void paint(inout Surface)`, and what it says of each pixel is stored unlit. */
export const surfaceShader = (paint: string) => /* glsl */ `${FRAGMENT}${NOISE}
layout(location = 0) out vec4 oColourAndInk;
layout(location = 1) out vec4 oNormalAndMaterial;
layout(location = 2) out vec4 oFacts; // nearness, part, footing, glow

uniform vec3 uGrass[4], uRock[3], uSlab[2], uDirt[2], uWater[3];
uniform float uGrain;
uniform vec4 uLand; // left, top, width, height in plan pixels
uniform sampler2D uCover; // stone, dirt, brick, wetness
uniform sampler2D uWays; // walkable, water number
uniform sampler2D uHeights;

struct Surface {
  vec3 colour;
  vec3 normal;
  float ink; // strength of its outline
  float part;
  float footing; // 1 can be walked on, 0 cannot, -1 stands in the way
  float glow; // below 0: how much it mirrors
};

vec2 onLand() { return (vec2(vPosition.x, vPosition.z * DEPTH_SCALE) - uLand.xy) / uLand.zw; }

// A painted cliff: upright strokes, strata and cracks.
vec3 rock(vec3 p, vec3 normal, float lighter) {
  float along = dot(p.xz, normalize(vec2(normal.z, -normal.x) + .001));
  vec2 q = vec2(along / 15., p.y / 70.);
  float strokes = mottle(q + mottle(q * .6) * 1.2);
  float patches = mottle(p.xz / 90. + p.y / 120.);
  float strata = noise(vec2(p.y / 9. + mottle(q) * 3., along / 160.));
  vec3 colour = mix(uRock[0], uRock[1], smoothstep(.25, .7, strokes + lighter * .35));
  colour = mix(colour, uRock[2], smoothstep(.5, .78, patches) * .55);
  colour *= .93 + .14 * smoothstep(.42, .6, strata);
  return colour * mix(.78, 1., smoothstep(.01, .07, cracks(vec2(along / 34., p.y / 58.) + patches, .9)));
}

struct Brick { vec3 colour; vec3 normal; float toJoint; };

Brick brickAt(vec2 p, vec2 size) {
  vec2 q = p / size;
  q.x += .5 * mod(floor(q.y), 2.);
  vec2 within = fract(q) * size, toEdge = min(within, size - within);
  float toJoint = min(toEdge.x, toEdge.y), shade = hash(q + 9.);
  vec2 bevel = sign(within - size / 2.) * (toEdge.x < toEdge.y ? vec2(1, 0) : vec2(0, 1)) * smoothstep(4., .5, toJoint) * .6;
  vec3 colour = mix(uSlab[0], uSlab[1], shade * .8 + .1) * (.95 + .1 * mottle(p / 13. + shade * 30.));
  return Brick(colour, normalize(vec3(bevel.x, 1, bevel.y)), toJoint);
}

Brick pavingHere() {
  mat2 turn = mat2(cos(uGrain), sin(uGrain), -sin(uGrain), cos(uGrain));
  Brick brick = brickAt(turn * vPosition.xz, vec2(58, 38));
  brick.normal.xz = turn * brick.normal.xz;
  return brick;
}
${paint}
void main() {
  Surface s = Surface(vColour, normalize(vNormal), 1., 0., 0., 0.);
  paint(s);
  oColourAndInk = vec4(s.colour, s.ink);
  oNormalAndMaterial = vec4(s.normal, vMaterial);
  oFacts = vec4(dot(vPosition, TO_VIEWER), s.part, s.footing, s.glow);
}
`;
