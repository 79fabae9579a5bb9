import { view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { SpTtRr } from '#s/m/newAct/supRtn/v/SpTtRr';

export default view(SpTtRr, (self) => <TaskSheet self={self} name="SpTtRr" src="i/m/newAct/banner/return-super" />);
