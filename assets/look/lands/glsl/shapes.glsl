// What stands in the landscape. A `vec2` result is a distance and the stuff that was met.
const float GROUND = 0., ROCK = 1., TURF = 2., TILE = 3., WALL = 4., STONE = 5., PILLAR = 6., GILT = 7.;
const float BLOSSOM = 8., LEAF = 9., TRUNK = 10.;

vec2 nearer(vec2 best, float d, float stuff) { return d < best.x ? vec2(d, stuff) : best; }

float box(vec3 p, vec3 reach) {
  vec3 q = abs(p) - reach;
  return length(max(q, 0.)) + min(max(q.x, max(q.y, q.z)), 0.);
}

float groundHeight(vec2 p, bool fine) {
  vec2 warp = vec2(billows(p * .32 + SEED, 3), billows(p * .32 + SEED + 50., 3)) - .5;
  float h = -2. + billows(p * .16 + SEED * 3., 3) * 1.9;
  for (int i = 0; i < peaks.length(); i++) {
    vec4 peak = peaks[i];
    vec2 away = p + warp * 3.2 - peak.xy;
    float d = length(away) / peak.w;
    if (d < 1.9) {
      float cliff = 1. / (1. + pow(d * 1.02, 8.)), skirt = max(0., 1. - d / 1.9);
      float top = peak.z * (cliff * .86 + .14 * skirt * skirt);
      h = max(h, top - peak.z * .16 * smoothstep(.25, .9, d) * noise(away * .9 + peak.x) - .4);
    }
  }
  float dry = smoothstep(-.2, 2., h);
  const float LEDGE = 2.3;
  float rise = fract(h / LEDGE + (billows(p * .5 + SEED * 2., 2) - .5) * 2.2);
  h += (smoothstep(.25, .95, rise) - rise) * LEDGE * .85 * smoothstep(1., 3., h);
  h += dry * (ridges(p * .55 + SEED, fine ? 4 : 3) - .45) * 2.6;
  if (fine) h += dry * (ridges(p * 2.1 + SEED, 3) - .4) * .55;
  for (int i = 0; i < terraces.length(); i++) {
    vec4 terrace = terraces[i];
    float d = length((p - terrace.xy) * vec2(.85, 1.15) + warp * 1.2) / terrace.w;
    float level = 1. - smoothstep(.74, 1., d + (ridges(p * 1.1 + terrace.x, 3) - .5) * .16);
    h = mix(h, terrace.z + (billows(p * 1.7, 2) - .5) * .12, mix(level, floor(level * 3. + .5) / 3., .55));
  }
  return h;
}

vec2 stairs(vec2 best, vec3 p, float front) {
  for (float i = 0.; i < 5.; i++) {
    best = nearer(best, box(p - vec3(0, -.30 + i * .085, -front - .62 + i * .125), vec3(.5, .06, .62 - i * .1)), STONE);
  }
  p.x = abs(p.x) - .58;
  float rail = box(p - vec3(0, -.02 + .306 * clamp((p.z + front + .62) / .9, -.5, .8), -front - .3), vec3(.07, .13, .58));
  return rail < best.x ? vec2(rail * .8, STONE) : best;
}

// A wide hall or a square pagoda, storey by storey, each under a hip roof with lifted corners.
vec2 building(vec3 p, float storeys, bool hall) {
  vec2 plan = hall ? vec2(2.3, 1.35) : vec2(1);
  vec2 best = vec2(box(p - vec3(0, .06, 0), vec3(plan.x * 1.28, .16, plan.y * 1.34)), STONE);
  if (hall) best = stairs(best, p, plan.y * 1.34);
  float floorY = 0., bays = hall ? 2.5 : 1.5;
  for (float i = 0.; i < 5.; i++) {
    if (i >= storeys) break;
    vec2 room = plan * (1. - i * (hall ? .30 : .17));
    float tall = (hall ? .95 : .78) * mix(1., .8, i / 3.);
    vec3 c = p - vec3(0, floorY + tall * .5 + .1, 0);
    best = nearer(best, box(c, vec3(room.x * .86, tall * .5, room.y * .8)), WALL);
    float pitch = room.x * .98 / bays, pillarX = clamp(round(c.x / pitch - .5) + .5, -bays, bays) * pitch;
    float pillar = length(vec2(c.x - pillarX, abs(c.z) - room.y * .98)) - .055 * max(1., plan.x * .6);
    best = nearer(best, max(pillar, abs(c.y) - tall * .5), PILLAR);

    bool top = i > storeys - 1.5;
    float eaveY = floorY + tall + .02, roof = (hall ? .95 : .72) * mix(1., .85, i) * (top ? 1. : .72);
    vec2 eaves = room * vec2(1.42, 1.5);
    float ridge = top && hall ? room.x * .62 : 0.;
    vec2 outward = vec2(max(0., abs(p.x) - ridge) / (eaves.x - ridge), abs(p.z) / eaves.y);
    float edge = max(outward.x, outward.y), corner = min(outward.x, outward.y);
    float roofY = eaveY + roof * (pow(max(0., 1. - edge), 1.55) + .42 * pow(corner, 5.) * edge);
    float tiles = .55 * max(abs(p.y - roofY) - .055, (edge - 1.) * min(eaves.x, eaves.y));
    best = nearer(best, tiles, corner > edge - .05 || edge > .955 ? GILT : TILE);
    if (top && hall) {
      best = nearer(best, box(p - vec3(0, eaveY + roof + .02, 0), vec3(room.x * .64, .08, .05)), GILT);
      best = nearer(best, length(vec3(abs(p.x) - ridge, p.y - eaveY - roof - .15, p.z)) - .13, GILT);
    } else if (top) {
      best = nearer(best, max(length(p.xz) - .09, abs(p.y - eaveY - roof - .25) - .35), GILT);
    }
    floorY += tall + roof * .52;
  }
  return best;
}

vec2 island(vec2 best, vec3 p, vec4 at) {
  vec3 q = p - at.xyz;
  vec2 u = q.xz / at.w;
  if (length(u) > 1.6) return nearer(best, (length(u) - 1.3) * at.w, best.y);
  float d = length(u) + (billows(u * 1.7 + at.x, 3) - .5) * .7;
  float top = at.w * (.3 * (1. - d * d) * (.4 + .9 * billows(u * 2.6 + at.z, 3)) - .05);
  float bottom = -at.w * 1.25 * pow(max(0., 1. - d * d), .9) * (.25 + 1.15 * ridges(u * 1.5 + at.x * 3., 4));
  return nearer(best, max(max(q.y - top, bottom - q.y), (d - 1.) * at.w) * .42, q.y > top - .1 * at.w ? TURF : ROCK);
}

vec2 tree(vec2 best, vec3 p, vec4 at, float foliage) {
  vec3 q = (p - at.xyz) / at.w;
  if (length(q) > 2.4) return nearer(best, (length(q) - 1.9) * at.w, best.y);
  float crown = 1e3;
  for (float i = 0.; i < 5.; i++) {
    float angle = i * 2.4 + at.x;
    vec3 puff = i < .5 ? vec3(0, .35, 0) : vec3(cos(angle) * .62, sin(i * 1.7 + at.z) * .34 + .1 * i, sin(angle) * .62);
    crown = min(crown, length((q - puff) * vec3(1, 1.35, 1)) - .62);
  }
  crown += (noise(q.xz * 5. + q.y * 3.) - .5) * .3 + (noise(q.xy * 9. + q.z * 5.) - .5) * .14;
  float trunk = max(length(q.xz + vec2(.08 * sin(q.y * 4.), 0)) - .09, abs(q.y + .6) - .9);
  return nearer(nearer(best, crown * .5 * at.w, foliage), trunk * .8 * at.w, TRUNK);
}

vec2 things(vec3 p) {
  vec2 best = vec2(1e3, GROUND);
  for (int i = 0; i < buildings.length(); i += 2) {
    vec4 at = buildings[i], style = buildings[i + 1];
    vec3 q = (p - at.xyz) / at.w;
    float bound = length(q - vec3(0, 1.5, 0)) - 4.;
    if (bound > 1.) {
      best.x = min(best.x, bound * at.w);
      continue;
    }
    float s = sin(style.z), c = cos(style.z);
    q.xz = vec2(c * q.x + s * q.z, c * q.z - s * q.x);
    vec2 met = building(q, style.x, style.y > .5);
    best = nearer(best, met.x * at.w, met.y);
  }
  for (int i = 0; i < islands.length(); i++) best = island(best, p, islands[i]);
  for (int i = 0; i < trees.length(); i += 2) best = tree(best, p, trees[i], trees[i + 1].x > .5 ? BLOSSOM : LEAF);
  return best;
}

// How far a ray goes before it meets something; negative when it reaches the sky.
float march(vec3 from, vec3 ray, float farthest, int steps, out float stuff) {
  float t = .3, before = t;
  stuff = GROUND;
  for (int i = 0; i < steps; i++) {
    vec3 p = from + ray * t;
    float above = p.y - groundHeight(p.xz, false);
    vec2 thing = things(p);
    if (thing.x < .0012 * t) {
      stuff = thing.y;
      return t;
    }
    if (above < .002 * t) {
      for (int j = 0; j < 7; j++) {
        float middle = (before + t) * .5;
        vec3 q = from + ray * middle;
        if (q.y < groundHeight(q.xz, true)) t = middle;
        else before = middle;
      }
      return t;
    }
    before = t;
    t += min(thing.x, clamp(above * .22, .012 * t + .01, 3.));
    if (t > farthest || (ray.y > 0. && p.y > 52.)) break;
  }
  return -1.;
}
