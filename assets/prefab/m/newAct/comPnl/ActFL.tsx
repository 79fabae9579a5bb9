import { BIG, BigPage, Card, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { ActFL } from '#s/m/newAct/comPnl/v/ActFL';

export default view(ActFL, (self) => (
  <BigPage name="ActFL" grows="tasks/list">
    <ActivityHead ref={self.head} src="i/m/newAct/com/banner" />
    <TaskList ref={self.m_scroll} height={668} />
    <Card name="value" node={self.value} size={[BIG.width, 64]}>
      <Text ref={self.botValTit} fontSize={24} align="right" x={20} />
      <Text ref={self.botVal} role="number" fontSize={26} align="left" x={30} />
    </Card>
  </BigPage>
));
