import { BIG, BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { DayRtn } from '#s/m/newAct/smlRcg/v/DayRtn';

export default view(DayRtn, (self) => (
  <BigPage name="DayRtn" grows="tasks/list" gap={8}>
    <ActivityHead ref={self.head} src="i/m/newAct/banner/recharge-returns" />
    <TaskList ref={self.tasks} size={[BIG.width, 740]} />
  </BigPage>
));
