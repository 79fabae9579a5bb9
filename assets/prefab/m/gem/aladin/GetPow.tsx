/*
 * Reveals the blessing won, with rays, light and prize on one centre so that the later ones draw
 * over the earlier.
 */
import { art, Ribbon, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { GetPow } from '#s/m/gem/v/GetPow';

/**
 * A tap on the veil closes it. BufDes is a sprite, so the description must come as an image, not a
 * string.
 */
export default view(GetPow, (self) => (
  <node>
    <Veil name="Back" opacity={230} with={[use(Tap, { handler: self.colse })]} />
    <node name="body" node={self.body}>
      <sprite src={art('rays')} size={[520, 520]} color="#ffe9a0" y={50} />
      <Ribbon text="愿望成真" y={250} />
      <node name="light" node={self.light} y={50} scale={1.6} />
      <sprite name="PrizeSP" ref={self.PrizeSP} size={[140, 140]} y={50} />
      <sprite name="BufDes" ref={self.BufDes} y={-130} />
      <Text ref={self.DeTime} role="light" y={-220} />
    </node>
  </node>
));
