import { art, view } from '#kit';
import { ItmMin } from '#s/com/item/v/ItmMin';

export default view(ItmMin, (self) => (
  <node name="ItmMin" size={[64, 64]}>
    <sprite name="border" ref={self.border} src={art('cell-0')} size={[64, 64]} />
    <sprite name="icon" ref={self.icon} size={[52, 52]} />
    <node name="shimmer" node={self.shimmer} scale={64 / 92} />
    <sprite name="micon" ref={self.micon} x={-20} y={20} active={false} />
  </node>
));
