/*
 * One row of a skill list, 580 by 102: the icon on the left, with name and rich-text summary
 * sharing a left edge at -174.
 */
import { Card, Rich, Text, view } from '#kit';
import { ISItem } from '#s/com/pet/v/ISItem';
import { SkillIcon } from './skills';

export default view(ISItem, (self) => (
  <Card name="ISItem" size={[580, 102]}>
    <SkillIcon ref={self.item} x={-234} />
    <Text name="name" ref={self.lbName} role="name" align="left" x={-174} y={20} />
    <Rich name="summary" ref={self.RtDes} align="left" fontSize={20} width={440} x={-174} y={-18} />
  </Card>
));
