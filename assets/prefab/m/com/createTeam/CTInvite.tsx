import { Btn, Card, COLOR, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { CTInvite } from '#s/m/com/createTeam/v/CTInvite';
import { CTInviteIt } from '#s/m/com/createTeam/v/CTInviteIt';
import { ROW_WIDTH } from './pieces';

const row = view(CTInviteIt, (self) => (
  <Card name="player" size={[ROW_WIDTH, 112]}>
    <Head ref={self.head} side={84} x={-234} />
    <Text ref={self.who} role="name" color={COLOR.text} align="left" size={[220, 32]} x={-176} y={20} />
    <Text text="战力" role="caption" fontSize={20} align="left" x={-176} y={-20} />
    <Text ref={self.power} role="number" align="left" x={-126} y={-20} />
    <node node={self.vip} x={90} y={20} />
    <Btn name="invite" text="邀请" tone="jade" form="s" x={214} onTap={self.invite} />
  </Card>
));

export default view(CTInvite, (self) => (
  <DialogPage name="CTInvite" size={[650, 840]}>
    <Tabs texts={['推荐', '好友', '仙宗', '家族', '战队']} tabWidth={110} onChange={self.onTab} />
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[ROW_WIDTH, 690]}>
      <Text node={self.nobody} role="heading" text="暂无可邀请的玩家" active={false} />
    </VirtualList>
  </DialogPage>
));
