import { BIG, BigPage, Btn, Card, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { ActFL } from '#s/m/newAct/comPnl/v/ActFL';

export default view(ActFL, (self) => (
  <BigPage name="ActFL" grows="tasks/list">
    <ActivityHead ref={self.head} src="i/m/newAct/com/banner" />
    <TaskList ref={self.m_scroll} height={668} />
    <Row name="foot" height={68}>
      <Card name="value" size={[BIG.width - 200, 64]}>
        <Text ref={self.botValTit} fontSize={24} align="right" x={20} />
        <Text ref={self.botVal} role="number" fontSize={26} align="left" x={30} />
      </Card>
      <Btn name="scoreBtn" node={self.scoreBtn} tone="jade" text="积分奖励" onTap={self.showScoreRewards} />
    </Row>
  </BigPage>
));
