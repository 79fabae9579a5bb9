import { BIG, Row, Strip, Text, view } from '#kit';
import { TaskSheet } from '#prefab/com/activityLists';
import { BatMan } from '#s/m/newAct/opnAct/v/BatMan';

export default view(BatMan, (self) => (
  <TaskSheet time="left" self={self} name="BatMan" src="i/m/newAct/banner/open-power" taken={46}>
    <Strip name="power" size={[BIG.width, 46]}>
      <Row gap={10} height={40}>
        <Text text="我的战力" fontSize={24} />
        <Text ref={self.power} role="number" fontSize={28} />
      </Row>
    </Strip>
  </TaskSheet>
));
