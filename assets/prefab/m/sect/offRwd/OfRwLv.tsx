/*
 * Shows the bounty level, with experience on a bar and the current level's limits beside the next
 * one's.
 */
import type { NodeProps } from '#engine/markup';
import { art, Bar, Card, DialogPage, Row, Stars, Text, view } from '#kit';
import { OfRwLv } from '#s/m/sect/offRwd/v/OfRwLv';

/**
 * `level` and `count` are plain names because this card is used twice and has no controller of its
 * own. The stars start with 0 of 7 lit and need to be set for the level shown.
 */
const Level = (props: NodeProps) => (
  <Card size={[250, 200]} {...props}>
    <Text name="level" role="heading" fontFamily="serif" fontSize={34} y={62} />
    <Text role="caption" fontSize={20} text="任务最高星级" y={18} />
    <Stars lit={0} of={7} y={-16} />
    <Text name="count" y={-62} />
  </Card>
);

export default view(OfRwLv, (self) => (
  <DialogPage name="OfRwLv" size={[650, 500]} gap={14}>
    <sprite src="i/m/sect/way_bounty" size={[84, 84]} />
    <Bar ref={self.bar} tone="amber" size={[480, 26]} label={{ ref: self.exp }} />
    <Row gap={14}>
      <Level name="current" node={self.current} />
      <sprite node={self.arrow} src={art('arrow')} />
      <Level name="next" node={self.next} />
    </Row>
  </DialogPage>
));
