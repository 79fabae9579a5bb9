/*
 * Lists family members who can be invited to the arena team. The list passes its rows through
 * `renderRow`, and an invitation is handled by the row's own FamMerIt controller rather than by
 * the dialog.
 */
import { Btn, Card, COLOR, DialogPage, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { FamMer } from '#s/m/sect/famCpt/v/FamMer';
import { FamMerIt } from '#s/m/sect/famCpt/v/FamMerIt';
import { WellList } from '../../com/famParts';

/**
 * Name and power start at x -180, just right of the head, whose 78 units end at -193.
 */
const row = view(FamMerIt, (self) => (
  <Card name="FamMerIt" size={[574, 104]}>
    <Head ref={self.head} side={78} x={-232} />
    <Text ref={self.nick} role="name" color={COLOR.text} align="left" size={[300, 30]} x={-180} y={18} />
    <Text ref={self.power} role="caption" fontSize={20} align="left" x={-180} y={-18} />
    <Btn name="btnInvite" form="s" text="邀请" onTap={self.invite} x={208} />
  </Card>
));

/**
 * The empty-list message is passed as `over` instead of being a child, which keeps it out of the
 * dialog's stacked content.
 */
export default view(FamMer, (self) => (
  <DialogPage
    name="FamMer"
    size={[650, 894]}
    over={<Text node={self.noDtTip} role="heading" color={COLOR.caption} text="暂无可邀请的家族成员" />}
  >
    <WellList ref={self.list} render={self.renderRow} item={row} size={[590, 804]} />
  </DialogPage>
));
