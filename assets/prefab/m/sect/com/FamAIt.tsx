/*
 * One applicant's row: a tappable head, name and fight value, then refuse and accept. The 230-wide
 * name ends at x 50, short of the refuse button, which starts at 68.
 */
import { Btn, Card, COLOR, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { FamAIt } from '#s/m/sect/fam/v/FamAIt';

export default view(FamAIt, (self) => (
  <Card name="FamAIt" size={[574, 104]}>
    {tappable(<Head ref={self.s_icon} side={78} x={-232} />, { onTap: self.openCard })}
    <Text ref={self.l_name} role="name" color={COLOR.text} align="left" size={[230, 30]} x={-180} y={18} />
    <Text ref={self.l_FV} role="caption" fontSize={20} align="left" x={-180} y={-18} />
    <Btn name="b_JJ" form="s" tone="red" width={96} text="拒绝" onTap={self.refuse} x={116} />
    <Btn name="b_TY" form="s" width={96} text="同意" onTap={self.accept} x={222} />
  </Card>
));
