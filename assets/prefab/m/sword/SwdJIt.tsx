import { art, Badge, Text, view } from '#kit';
import { SwdJIt } from '#s/m/swordH/v/SwdJIt';

export default view(SwdJIt, (self) => (
  <node name="SwdJIt" size={[130, 122]}>
    <sprite name="bg" ref={self.bg} src={art('cell-0')} size={[90, 90]} y={14} />
    <sprite name="icon" ref={self.icon} y={14} />
    <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[90, 90]} y={14} />
    <Text name="desc" ref={self.desc} role="count" fontSize={17} y={-14} />
    <Text name="name" ref={self.label} role="name" fontSize={20} y={-46} />
    <Badge node={self.red} x={40} y={52} active={false} />
  </node>
));
