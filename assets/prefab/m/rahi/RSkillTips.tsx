import { Column, Line, place, Row, Text, view } from '#kit';
import { RSkillTips } from '#s/m/rahi/v/plate/RSkillTips';
import SkillCell from './com/RSkillItem';
import { Tip, TipText } from './parts';

export default view(RSkillTips, (self) => (
  <Tip self={self} name="RSkillTips" size={[540, 340]}>
    <Row size={[480, 92]} gap={18}>
      {place(SkillCell, { node: self.nIcon })}
      <Column width={300} align="start">
        <Text ref={self.tName} role="title" fontSize={34} />
        <Text ref={self.tLevel} role="light" />
      </Column>
    </Row>
    <Line width={480} />
    <TipText title="当前效果" ref={self.tCurDesc} />
    <TipText title="下级效果" ref={self.tNextDesc} />
  </Tip>
));
