import { BIG, BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { CtSdGf } from '#s/m/newAct/supRtn/v/CtSdGf';

export default view(CtSdGf, (self) => (
  <BigPage name="CtSdGf" grows="tasks/list">
    <ActivityHead ref={self.head} src="i/m/newAct/smlRcg/bg_xiaofeizengli" />
    <TaskList ref={self.m_scroll} height={616} />
    <node name="offer" node={self.offer} size={[BIG.width, 120]} />
  </BigPage>
));
