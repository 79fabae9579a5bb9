import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { DyToRg } from '#s/m/newAct/opnAct/v/DyToRg';

export default view(DyToRg, (self) => (
  <TaskSheet time="left" counts="seconds" self={self} name="DyToRg" src="i/m/newAct/banner/open-recharge" />
));
