import { Card, Text, view } from '#kit';
import { SYPDIt } from '#s/m/newAct/shenYu/activity/v/rows/SYPDIt';

export default view(SYPDIt, (self) => (
  <Card name="SYPDIt" size={[590, 104]}>
    <sprite name="icon" ref={self.icon} size={[76, 76]} x={-238} />
    <Text name="iconName" ref={self.iconName} role="name" align="left" x={-186} y={18} />
    <Text name="desc" ref={self.desc} role="caption" align="left" size={[360, 30]} x={-186} y={-20} />
    <Text name="output" ref={self.output} role="number" fontSize={26} align="right" x={274} y={18} />
  </Card>
));
