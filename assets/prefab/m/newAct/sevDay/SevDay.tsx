import { BigPage, Row, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { RowChoice } from '#prefab/com/widget/prizeCells';
import { SevDay } from '#s/m/newAct/sevDay/v/SevDay';
import { OpTab } from '../opnHpy/com/OpTab';

export default view(
  SevDay,
  (self) => (
    <BigPage name="SevDay" grows="tasks/list" gap={10}>
      <ActivityHead ref={self.head} src="i/m/newAct/banner/seven-days">
        <node name="showcase" node={self.showcase} x={236} y={-98} scale={0.74} />
      </ActivityHead>
      <TaskRow ref={self.gift} choice={<RowChoice />} />
      <Row name="days" gap={4} height={62}>
        {[0, 1, 2, 3, 4, 5, 6].map((at) => (
          <OpTab ref={self.days[at]} width={90} />
        ))}
      </Row>
      <TaskList ref={self.tasks} height={512} />
    </BigPage>
  ),
  { BtnStrs: '七日登仙' },
);
