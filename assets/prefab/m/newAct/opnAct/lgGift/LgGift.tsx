import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { LgGift } from '#s/m/newAct/opnAct/v/LgGift';

export default view(LgGift, (self) => (
  <TaskSheet offers counts="seconds" self={self} name="LgGift" src="i/m/newAct/banner/open-login" />
));
