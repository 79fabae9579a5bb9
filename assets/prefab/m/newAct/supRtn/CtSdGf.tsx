import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { CtSdGf } from '#s/m/newAct/supRtn/v/CtSdGf';

export default view(CtSdGf, (self) => (
  <TaskSheet offers self={self} name="CtSdGf" src="i/m/newAct/smlRcg/bg_xiaofeizengli" />
));
