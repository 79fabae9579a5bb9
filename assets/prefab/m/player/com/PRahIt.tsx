import { art, Row, Text, tappable, view } from '#kit';
import { PRahIt } from '#s/m/player/info/v/aliens/PRahIt';
import { Tag } from './pageParts';

export default view(PRahIt, (self) =>
  tappable(
    <node name="PRahIt" size={[120, 120]}>
      <sprite ref={self.iBorder} size={[88, 88]} y={13}>
        <sprite ref={self.iIcon} size={[74, 74]} />
        <sprite name="nSelect" node={self.nSelect} src={art('cell-chosen')} size={[94, 94]} />
        <sprite ref={self.iQuality} scale={0.55} x={-34} y={32} />
        <Text ref={self.tLevel} role="count" fontSize={18} align="right" x={41} y={-30} />
        <Row name="nStar" node={self.nStar} gap={0} x={28} y={-6}>
          <sprite src={art('star-on')} size={[20, 20]} />
          <Text ref={self.tStar} role="count" fontSize={18} />
        </Row>
        <Tag name="nState" node={self.nState} text="战" x={30} y={32} />
      </sprite>
      <Text ref={self.tName} role="name" fontSize={20} y={-45} />
    </node>,
    { onTap: self.onTap },
  ),
);
