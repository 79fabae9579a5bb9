import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { DayRtn } from '#s/m/newAct/smlRcg/v/DayRtn';

export default view(DayRtn, (self) => <TaskSheet self={self} name="DayRtn" src="i/m/newAct/banner/recharge-returns" />);
