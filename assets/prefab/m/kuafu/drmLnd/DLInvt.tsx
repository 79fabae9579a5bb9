/*
 * Dialog for inviting helpers from four sources, one per tab. A tab change goes to tabTog, the
 * list draws Candidate rows through renderRow, and tipLab lies on the list for a message. The
 * button below calls inviteAll.
 */
import { Btn, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { DLInvt } from '#s/m/kuaFu/drmLnd/v/team/DLInvt';
import Candidate from './com/DLApIt';

export default view(DLInvt, (self) => (
  <DialogPage name="DLInvt" size={[650, 900]} gap={10}>
    <Tabs texts={['战队', '宗友', '家族', '仙缘']} onChange={self.tabTog} />
    <VirtualList ref={self.sv} render={self.renderRow} item={Candidate} size={[590, 646]}>
      <Text ref={self.tipLab} role="heading" />
    </VirtualList>
    <node size={[590, 28]}>
      <Text node={self.FTlab} role="caption" fontSize={20} text="战队成员以镜像助战，无需等待对方同意" />
    </node>
    <Btn name="oneKeyBtn" node={self.allBtn} text="一键邀请" onTap={self.inviteAll} />
  </DialogPage>
));
