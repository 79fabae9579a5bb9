import { BIG, Column, Heading, view } from '#kit';
import { SYTrTi } from '#s/m/newAct/shenYu/activity/v/pass/SYTrTi';

export default view(SYTrTi, (self) => (
  <Column name="SYTrTi" width={BIG.width - 16} gap={6}>
    <Heading label={{ ref: self.caption }} line={180} />
    <Column name="tasks" node={self.tasks} gap={6} />
  </Column>
));
