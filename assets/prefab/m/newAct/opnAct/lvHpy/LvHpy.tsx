import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { LvHpy } from '#s/m/newAct/opnAct/v/LvHpy';

export default view(LvHpy, (self) => <TaskSheet self={self} name="LvHpy" src="i/m/newAct/banner/open-level" />);
