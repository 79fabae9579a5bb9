import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { ToRgRt } from '#s/m/newAct/supRtn/v/ToRgRt';

export default view(ToRgRt, (self) => <TaskSheet self={self} name="ToRgRt" src="i/m/newAct/banner/return-big" />);
