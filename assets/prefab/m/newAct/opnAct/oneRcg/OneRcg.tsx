import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { OneRcg } from '#s/m/newAct/opnAct/v/OneRcg';

export default view(OneRcg, (self) => (
  <TaskSheet time="left" counts="seconds" self={self} name="OneRcg" src="i/m/newAct/banner/open-once" />
));
