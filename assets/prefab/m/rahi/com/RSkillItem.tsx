import { art, Text, view } from '#kit';
import { RSkillItem } from '#s/m/rahi/v/plate/RSkillItem';
import { Tag } from '../parts';

export default view(RSkillItem, (self) => (
  <sprite name="RSkillItem" src={art('cell-5')} size={[84, 84]}>
    <sprite name="iIcon" ref={self.iIcon} size={[72, 72]} />
    <Tag name="nMain" node={self.nMain} text="主" x={-26} y={30} />
    <node name="level" x={38} y={-27}>
      <Text ref={self.tLevel} role="count" align="right" />
    </node>
  </sprite>
));
