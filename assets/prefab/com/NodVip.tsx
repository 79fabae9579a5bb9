/*
 * Holds a VIP and an SVIP badge, each with a picture, a node for its glow and a level. They lie in
 * the same place and only the first starts active, so showing one means hiding the other.
 */
import { COLOR, Text, view } from '#kit';
import { NodVip } from '#s/com/v/NodVip';

/**
 * `as const` keeps the role and alignment as literal types; otherwise they would widen to `string`
 * when spread.
 */
const figure = { role: 'count', fontSize: 22, align: 'left' } as const;

export default view(NodVip, (self) => (
  <node name="NodVip" size={[84, 30]}>
    <node name="vip" node={self.n_Vip}>
      <sprite src="i/com/g/img_vip" x={-12} />
      <node name="glow" node={self.vip_Ani} x={-12} />
      <Text {...figure} name="level" ref={self.lb_Vip} color={COLOR.gold} x={16} />
    </node>
    <node name="svip" node={self.n_SVip} active={false}>
      <sprite src="i/com/g/img_svip" x={-12} />
      <node name="glow" node={self.svip_Ani} x={-12} />
      <Text {...figure} name="level" ref={self.lb_SVip} color="#f0c8ff" x={22} />
    </node>
  </node>
));
