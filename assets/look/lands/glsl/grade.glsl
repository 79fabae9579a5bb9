// Richer colour and a soft S-curve.
void main() {
  vec3 c = clamp(earlier(ivec2(0)).rgb, 0., 1.);
  c = clamp(mix(vec3(dot(c, vec3(.3, .59, .11))), c, 1.2), 0., 1.);
  result = vec4(mix(c, c * c * (3. - 2. * c), .52), 1);
}
