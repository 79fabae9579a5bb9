import { Row, view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { CuRgTg } from '#s/m/newAct/supRtn/v/CuRgTg';
import { OpTab } from '../opnHpy/com/OpTab';

export default view(CuRgTg, (self) => (
  <TaskSheet self={self} name="CuRgTg" src="i/m/newAct/banner/return-rebate" taken={62}>
    <Row name="rebates" gap={10} height={62}>
      {[0, 1, 2].map((at) => (
        <OpTab ref={self.tabs[at]} width={208} />
      ))}
    </Row>
  </TaskSheet>
));
