/*
 * Row for one candidate in the invite list, with head, name, power and an invite button. The
 * button and the note that he already has a team are both centred at x 214, so DLApIt should show
 * one of them; neither starts hidden.
 */
import { Btn, Card, COLOR, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { DLApIt } from '#s/m/kuaFu/drmLnd/v/team/DLApIt';

export default view(DLApIt, (self) => (
  <Card name="DLApIt" size={[590, 108]}>
    <Head ref={self.headBox} side={82} x={-234} />
    <Text ref={self.nickLab} role="name" color={COLOR.text} align="left" size={[300, 32]} x={-176} y={19} />
    <Text text="战力" role="caption" fontSize={20} align="left" x={-176} y={-19} />
    <Text ref={self.fvLab} role="number" align="left" x={-126} y={-19} />
    <Btn
      name="inviteBtn"
      node={self.inviteBtn}
      label={{ ref: self.inviteLab }}
      tone="jade"
      form="s"
      x={214}
      onTap={self.invite}
    />
    <Text node={self.inTmTip} role="heading" color={COLOR.caption} text="已有队伍" x={214} />
  </Card>
));
