vec3 lake(vec3 p, float t, vec3 ray) {
  float swell = noise(p.xz * vec2(.9, 3.2)) - .5, ripple = noise(vec2(p.x * 2.3 + 9., p.z * 8.)) - .5;
  vec3 normal = normalize(vec3(swell * .05 + ripple * .03, 1, swell * .05 + ripple * .04));
  vec3 back = reflect(ray, normal);
  back.y = abs(back.y) + .003;
  float stuff, reach = march(p + vec3(0, .02, 0), back, 110., 170, stuff);
  vec3 mirror = reach > 0. ? surface(p + back * reach, reach + t, back, true, stuff) : sky(back);
  float depth = -groundHeight(p.xz, false);
  vec3 c = mix(vec3(.62, .8, .66), mix(waterNear, waterFar, smoothstep(6., 40., t)), smoothstep(0., .7, depth));
  c = mix(c, mirror, .78 * (.3 + .7 * pow(1. - max(0., dot(-ray, normal)), 2.5)));
  c += vec3(1, .95, .8) * .35 * smoothstep(.8, .98, noise(p.xz * vec2(1.2, 7))) * smoothstep(.4, .6, noise(p.xz * .25));
  c = mix(c, vec3(1, .98, .9), .75 * smoothstep(.1, 0., abs(depth - .06)));
  return throughAir(c, p, t);
}

vec3 behindFalls(vec3 c, vec3 ray, float depth) {
  for (int i = 0; i < falls.length(); i += 2) {
    vec4 fall = falls[i];
    float t = (fall.y - EYE.z) / ray.z;
    vec3 p = EYE + ray * t;
    float down = (fall.z - p.y) / fall.w;
    if (t < 0. || t > depth + .6 || down < 0. || down > 1.) continue;
    float x = (p.x - fall.x - (noise(vec2(down * 5., fall.x)) - .5) * .1 * down) / (falls[i + 1].x * (1. + down * 1.1));
    if (abs(x) > 1.3) continue;
    float streak = noise(vec2(x * 3.5 + fall.x, down * 7.)) * .6 + noise(vec2(x * 8., down * 16. + 3.)) * .4;
    float cover = smoothstep(1.25, .55, abs(x) + streak * .35) * smoothstep(0., .02, down) * (1. - smoothstep(.55, 1., down));
    c = mix(c, mix(vec3(.72, .9, .93), vec3(1), smoothstep(.3, .7, streak)), clamp(cover * (.62 + .55 * streak), 0., 1.));
  }
  return c;
}

vec3 behindClouds(vec3 c, vec3 ray, inout float depth) {
  for (int i = clouds.length() - 1; i >= 0; i--) {
    vec4 bank = clouds[i];
    float t = (bank.x - EYE.z) / ray.z;
    vec3 p = EYE + ray * t;
    float up = (p.y - bank.y) / bank.z;
    if (t < 0. || abs(up) > 3.2) continue;
    vec2 u = p.xy * vec2(.55, 1.1) / bank.z + vec2(bank.x * 3.7, 0);
    vec2 warped = u * 1.5 + (vec2(billows(u * 1.2 + 5., 3), billows(u * 1.2 + 31., 3)) - .5) * 1.4;
    float swell = billows(vec2(p.x * .22 / bank.z + bank.x, 2), 2) - 1.12;
    float dense = billows(warped, 5) + (exp(-up * up * (up > 0. ? 1.5 : .9)) + swell) * .95 - .12;
    float sunward = billows(warped + vec2(-.1, .16), 4) + (exp(-(up + .16) * (up + .16) * 1.5) + swell) * .95 - .12;
    float cover = smoothstep(.3, .52, dense) * bank.w * smoothstep(-.6, 1.4, depth - t);
    vec3 cloud = mix(cloudShade, cloudLight, clamp((dense - sunward) * 2.6 + .55, 0., 1.));
    c = mix(c, mix(cloud, airLow, smoothstep(20., 110., t) * .5), cover);
    if (cover > .6) depth = min(depth, t);
  }
  return c;
}

// Alpha carries the depth, negative on buildings, which the brush is to spare.
void main() {
  vec3 ray = normalize(vec3((gl_FragCoord.xy - .5 * SIZE) / SIZE.y * VIEW, 1));
  ray.yz = vec2(ray.y * cos(PITCH) + ray.z * sin(PITCH), ray.z * cos(PITCH) - ray.y * sin(PITCH));
  float stuff, t = march(EYE, ray, 150., 400, stuff), toLake = ray.y < 0. ? -EYE.y / ray.y : 1e9, depth = 400.;
  vec3 c = sky(ray);
  if (toLake < 150. && (t < 0. || toLake < t)) {
    depth = toLake;
    c = lake(EYE + ray * depth, depth, ray);
  } else if (t > 0.) {
    depth = t;
    c = surface(EYE + ray * t, t, ray, false, stuff);
  }
  c = behindFalls(c, ray, depth);
  c = behindClouds(c, ray, depth);
  bool built = stuff >= TILE && stuff <= GILT && t > 0. && toLake > t && depth >= t;
  result = vec4(c, built ? -depth : depth);
}
