import { art, Text, view } from '#kit';
import { RahItm } from '#s/m/rahi/v/RahItm';
import { Tag } from '../parts';

export default view(RahItm, (self) => (
  <node name="RahItm" size={[140, 120]}>
    <sprite name="frame" ref={self.frame} size={[88, 88]} y={13}>
      <sprite name="icon" ref={self.icon} size={[74, 74]} />
      <Text name="tLevel" ref={self.tLevel} role="count" align="right" x={41} y={-28} />
      <sprite name="nSelect" node={self.nSelect} src={art('cell-chosen')} size={[88, 88]} />
      <Tag name="nFight" node={self.nFight} text="出战" x={-22} y={33} />
    </sprite>
    <Text name="tName" ref={self.tName} role="name" fontSize={20} y={-45} />
  </node>
));
