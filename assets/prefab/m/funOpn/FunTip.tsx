/*
 * Draws a small tappable plate with an icon, a feature name and a red dot.
 */
import { Badge, Plate, Text, tappable, view } from '#kit';
import { FunTip } from '#s/m/funOpn/FunTip';

/**
 * Used twice, so the half-transparent backing covers exactly the plate that takes the tap. The
 * badge starts hidden.
 */
const SIZE = [226, 62] as const;

export default view(FunTip, (self) => (
  <node name="FunTip">
    {tappable(
      <Plate name="nodeTm" node={self.nodeTm} size={SIZE}>
        <Plate size={SIZE} opacity={140} />
        <sprite name="node_anim" ref={self.node_anim} size={[52, 52]} x={-80} />
        <Text name="lbl_name1" ref={self.lbl_name1} role="title" fontSize={24} align="left" x={-50} />
        <Badge name="redNd" node={self.redNd} x={106} y={24} active={false} />
      </Plate>,
      { onTap: self.onTap },
    )}
  </node>
));
