// A line on the near side of every jump in depth: dark close by, pale gold far away.
void main() {
  vec4 here = earlier(ivec2(0));
  float depth = abs(here.a), edge = 0., reach = max(1., floor(SCALE + .5));
  for (int i = 0; i < 8; i++) {
    float angle = float(i) * .7854, beside = abs(earlier(ivec2(round(vec2(cos(angle), sin(angle)) * reach))).a);
    edge = max(edge, smoothstep(.1, .45, (beside - depth) / min(depth, beside)));
  }
  float close = 1. - smoothstep(20., 110., depth);
  result = vec4(mix(here.rgb, mix(vec3(.96, .89, .66), vec3(.05, .17, .22), close), edge * mix(.35, .85, close)), here.a);
}
