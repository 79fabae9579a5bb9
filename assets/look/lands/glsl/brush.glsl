// Each pixel takes the colour of the calmest of eight sectors round it, which turns noise into brush marks.
void main() {
  float depth = earlier(ivec2(0)).a, total = 0.;
  int reach = int((depth < 0. ? .6 : 2.) * SCALE + .5);
  vec3 sum = vec3(0);
  for (int sector = 0; sector < 8; sector++) {
    float angle = float(sector) * .7854 + .39, count = 0.;
    vec3 mean = vec3(0), squares = vec3(0);
    for (int y = -reach; y <= reach; y++) {
      for (int x = -reach; x <= reach; x++) {
        float away = length(vec2(x, y));
        if (away > float(reach) + .5 || dot(vec2(x, y), vec2(cos(angle), sin(angle))) < .7 * away) continue;
        vec3 c = earlier(ivec2(x, y)).rgb;
        mean += c;
        squares += c * c;
        count++;
      }
    }
    mean /= count;
    float weight = max(1e-8, 1. / (1. + pow(900. * dot(abs(squares / count - mean * mean), vec3(1)), 3.)));
    sum += mean * weight;
    total += weight;
  }
  result = vec4(sum / total, depth);
}
