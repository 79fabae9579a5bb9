import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { MayTsk } from '#s/m/newAct/mayAct/v/MayTsk';

export default view(MayTsk, (self) => (
  <TaskSheet counts="seconds" self={self} name="MayTsk" src="i/m/newAct/banner/marriage-recharge" />
));
