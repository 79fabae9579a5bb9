/*
 * Draws one row of the beast list, with icon, name, star count and marks that BestLt switches
 * through its nodes. Beast passes this view to its list as the item.
 */
import { art, Card, Row, Text, view } from '#kit';
import { BestLt } from '#s/m/role/beast/v/BestLt';

/**
 * Shared by the root, both backgrounds and the selection frame, so they coincide. The list is 120
 * wide as well, and with its gap of 8 the rows repeat every 136.
 */
const SIZE = [120, 128] as const;

/**
 * The lock and the star row lie over each other at the lower right if both are shown.
 */
export default view(BestLt, (self) => (
  <node name="BestLt" size={SIZE}>
    <Card deep name="normal" node={self.nNormal} size={SIZE} />
    <Card name="selected" node={self.nSelect} size={SIZE}>
      <sprite src={art('cell-chosen')} size={SIZE} />
    </Card>
    <sprite name="icon" ref={self.iIcon} size={[92, 92]} x={10} y={6} />
    <Text name="name" ref={self.tName} role="heading" fontSize={24} outline={['#fff8e0', 2]} x={-39} y={24} />
    <sprite name="lock" node={self.nLock} src={art('lock')} scale={0.7} x={34} y={-40} />
    <Row name="star" gap={2} x={28} y={-44}>
      <sprite src={art('star-on')} size={[24, 24]} />
      <Text ref={self.starLbl} role="number" fontSize={21} />
    </Row>
    <sprite name="worn" node={self.nWear} src={art('tag')} size={[52, 26]} x={-28} y={-44}>
      <Text role="count" fontSize={17} text="幻化" />
    </sprite>
  </node>
));
