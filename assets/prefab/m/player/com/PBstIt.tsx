import { art, Text, tappable, view } from '#kit';
import { PBstIt } from '#s/m/player/info/v/beasts/PBstIt';
import { Tag } from './pageParts';

export default view(PBstIt, (self) =>
  tappable(
    <node name="PBstIt" size={[112, 120]}>
      <sprite ref={self.bg} size={[90, 90]} y={13}>
        <sprite ref={self.iIcon} size={[78, 78]} />
        <sprite name="nSelect" node={self.nSelect} src={art('cell-chosen')} size={[96, 96]} />
        <sprite src={art('star-on')} size={[22, 22]} x={12} y={-30} />
        <Text ref={self.starLbl} role="count" x={32} y={-30} />
        <Tag name="nWear" node={self.nWear} text="幻化" x={-22} y={33} />
      </sprite>
      <Text ref={self.tName} role="name" fontSize={20} y={-46} />
    </node>,
    { onTap: self.onTap },
  ),
);
