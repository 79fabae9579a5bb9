float hash(vec2 p) {
  uvec2 q = uvec2(ivec2(floor(p)) + ivec2(32768));
  uint n = q.x * 1597334677u ^ q.y * 3812015801u;
  n = (n ^ (n >> 15)) * 2246822519u;
  n ^= n >> 13;
  return float(n >> 8) / 16777216.;
}

float noise(vec2 p) {
  vec2 i = floor(p), f = p - i;
  f = f * f * f * (f * (f * 6. - 15.) + 10.);
  return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

// Each octave is turned, so that the lattice does not show.
const mat2 TURN = mat2(.8, .6, -.6, .8);

float billows(vec2 p, int octaves) {
  float weight = .5, sum = 0., total = 0.;
  for (int i = 0; i < octaves; i++) {
    sum += weight * noise(p);
    total += weight;
    p = TURN * p * 2.03 + 17.3;
    weight *= .5;
  }
  return sum / total;
}

float ridges(vec2 p, int octaves) {
  float weight = .5, sum = 0., total = 0.;
  for (int i = 0; i < octaves; i++) {
    float crest = 1. - abs(noise(p) * 2. - 1.);
    sum += weight * crest * crest;
    total += weight;
    p = TURN * p * 2.1 + 9.1;
    weight *= .5;
  }
  return sum / total;
}
