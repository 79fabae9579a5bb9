import { Btn, Card, Column, DialogPage, Rich, Row, Tabs, Text, VirtualList, view } from '#kit';
import { CTMain } from '#s/m/com/createTeam/v/CTMain';
import { CTTmIt } from '#s/m/com/createTeam/v/CTTmIt';
import { ROW_WIDTH, TeamSlot } from './pieces';

const row = view(CTTmIt, (self) => (
  <Card name="team" size={[ROW_WIDTH, 238]}>
    <Rich ref={self.title} fontSize={23} align="left" x={-272} y={92} />
    {[0, 1, 2].map((seat) => (
      <TeamSlot node={self.slots[seat]} x={-212 + seat * 138} y={-26} />
    ))}
    <Rich ref={self.power} fontSize={19} x={210} y={24} />
    <Btn name="join" node={self.joinBtn} text="加入" tone="jade" width={132} x={210} y={-32} onTap={self.join} />
  </Card>
));

export default view(CTMain, (self) => (
  <DialogPage name="CTMain" size={[650, 900]} grows="teams/list own">
    <Tabs texts={['队伍列表', '我的队伍']} tabWidth={170} refs={[self.tabs[0], self.tabs[1]]} onChange={self.onTab} />
    <Column name="teams" node={self.listPage} size={[ROW_WIDTH, 750]} gap={14}>
      <VirtualList ref={self.list} render={self.renderRow} item={row} size={[ROW_WIDTH, 674]}>
        <Text node={self.noTeams} role="heading" text="暂无队伍，快来创建一支吧" active={false} />
      </VirtualList>
      <Row gap={60}>
        <Btn name="refresh" text="刷新" tone="jade" onTap={self.refresh} />
        <Btn name="create" text="创建队伍" onTap={self.create} />
      </Row>
    </Column>
    <node name="own" node={self.ownHolder} size={[ROW_WIDTH, 750]} active={false} />
  </DialogPage>
));
