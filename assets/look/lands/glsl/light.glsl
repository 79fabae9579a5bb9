vec3 sky(vec3 ray) {
  vec3 c = mix(mix(skyLow, skyMiddle, smoothstep(0., .3, ray.y)), skyHigh, smoothstep(.2, .6, ray.y));
  float sunward = max(0., dot(ray, SUN_DISC));
  return mix(mix(c, halo, .62 * pow(sunward, 26.)), disc, smoothstep(.99835, .99865, sunward) * .95);
}

float sunOnThing(vec3 p, vec3 normal) {
  float sun = 1., t = .12;
  for (int i = 0; i < 22; i++) {
    float room = things(p + normal * .05 + SUN * t).x * 1.7;
    sun = min(sun, clamp(.45 + room * 3. / t, 0., 1.));
    t += clamp(room * .5, .08, 1.2);
    if (sun < .02 || t > 9.) break;
  }
  return sun;
}

float sunOnGround(vec3 p, vec3 normal) {
  float sun = 1., t = .2;
  for (int i = 0; i < 30; i++) {
    vec3 q = p + normal * .06 + SUN * t;
    float room = min(q.y - groundHeight(q.xz, false), things(q).x * 1.6);
    sun = min(sun, clamp(.5 + room * 2.4 / t, 0., 1.));
    t += clamp(room * .4, .12, 1.6);
    if (sun < .02) break;
  }
  return sun;
}

// Ochre at the foot, malachite, azurite at the crown, moss on ledges; the shade is blue-green, never grey.
vec3 rockColour(vec3 p, vec3 normal, float altitude, float lit, float bulge) {
  vec3 rock = mix(mix(rockFoot, rockMiddle, smoothstep(0., .34, altitude)), rockCrown, smoothstep(.3, .95, altitude));
  float tufts = billows(p.xz * 4. + p.y * 2., 2), ledge = smoothstep(.42, .72, normal.y + .5 * (tufts - .5));
  vec3 moss = mix(mossLow, mossHigh, altitude) * (.72 + .6 * smoothstep(.35, .7, tufts));
  vec3 ink = mix(vec3(.03, .15, .21), vec3(.02, .24, .3), smoothstep(18., 50., p.z));
  vec3 c = mix(ink, mix(rock, moss, ledge * .9), smoothstep(.02, .62, lit * mix(.35, 1.25, bulge)));
  return mix(c, rimLight, .52 * smoothstep(.68, 1., lit) * smoothstep(.45, .8, bulge) * (1. - .6 * ledge));
}

vec3 buildingColour(vec3 p, vec3 normal, float stuff) {
  float along = abs(normal.x) > abs(normal.z) ? p.z : p.x;
  if (stuff == WALL) {
    vec2 lattice = smoothstep(.7, .8, fract(vec2(along, p.y) * 4.6));
    float pane = smoothstep(.06, .12, abs(fract(along * .92 + .5) - .5));
    return mix(vec3(1.35, .98, .48), vec3(.36, .12, .07), max(max(lattice.x, lattice.y) * .85, 1. - pane));
  }
  if (stuff == TILE) {
    vec3 rows = vec3(.05, .27, .37) * (.72 + .55 * smoothstep(.2, .75, abs(fract(along * 5.2) - .5) * 2.));
    return mix(rows, vec3(.2, .52, .56), .35 * smoothstep(.2, .9, normal.y));
  }
  return stuff == STONE ? vec3(.86, .83, .74) : stuff == PILLAR ? vec3(.6, .11, .07) : vec3(.7, .43, .13);
}

vec3 thingColour(vec3 p, float t, vec3 ray, bool mirrored, float stuff) {
  vec2 e = vec2(.0015 * t + .004, 0);
  vec3 normal = normalize(vec3(
    things(p + e.xyy).x - things(p - e.xyy).x,
    things(p + e.yxy).x - things(p - e.yxy).x,
    things(p + e.yyx).x - things(p - e.yyx).x));
  float sun = mirrored ? 1. : sunOnThing(p, normal), facing = dot(normal, SUN);
  if (stuff <= TURF) {
    return rockColour(p, normal, stuff == TURF ? .4 : .75, clamp(facing * .6 + .45, 0., 1.) * mix(.5, 1., sun), .62);
  }
  if (stuff == TRUNK) return vec3(.3, .2, .16);
  if (stuff >= BLOSSOM) {
    float lit = clamp(facing * .55 + .5, 0., 1.) * mix(.6, 1., sun), low = smoothstep(.1, .55, lit), high = smoothstep(.6, .95, lit);
    if (stuff == BLOSSOM) return mix(mix(blossomShade, blossom, low), blossomLight, high);
    return mix(mix(vec3(.04, .22, .24), vec3(.16, .5, .38), low), vec3(.62, .8, .46), high);
  }
  vec3 light = keyLight * clamp(facing * .85 + .15, 0., 1.) * mix(.22, 1., sun) + fillLight * (.62 + .38 * normal.y);
  float glint = .22 * pow(max(0., dot(reflect(ray, normal), SUN)), 12.) * sun;
  return buildingColour(p, normal, stuff) * light + vec3(1, .9, .6) * glint;
}

vec3 groundColour(vec3 p, float t, bool mirrored) {
  vec2 e = vec2(.0022 * t + .012, 0), wide = vec2(.9, 0);
  vec3 normal = normalize(vec3(
    groundHeight(p.xz - e, true) - groundHeight(p.xz + e, true),
    2. * e.x,
    groundHeight(p.xz - e.yx, true) - groundHeight(p.xz + e.yx, true)));
  float around = groundHeight(p.xz + wide, false) + groundHeight(p.xz - wide, false)
    + groundHeight(p.xz + wide.yx, false) + groundHeight(p.xz - wide.yx, false);
  float bulge = clamp((groundHeight(p.xz, true) - around * .25) * .45 + .55, 0., 1.);
  float lit = clamp(dot(normal, SUN) * .6 + .45, 0., 1.) * mix(.42, 1., mirrored ? 1. : sunOnGround(p, normal));
  return rockColour(p, normal, clamp(p.y / 17., 0., 1.), lit, bulge);
}

vec3 throughAir(vec3 c, vec3 p, float t) {
  float haze = 1. - exp(-max(0., t - 12.) * .015);
  float mist = exp(-max(0., p.y) * .34) * smoothstep(26., 56., t) * (.45 + .6 * billows(p.xz * .1 + 3., 3));
  return mix(c, mix(airLow, airHigh, smoothstep(0., 22., p.y)), clamp(haze + mist * (1. - haze), 0., 1.));
}

vec3 surface(vec3 p, float t, vec3 ray, bool mirrored, float stuff) {
  return throughAir(stuff == GROUND ? groundColour(p, t, mirrored) : thingColour(p, t, ray, mirrored, stuff), p, t);
}
