import { view } from '#kit';
import { DlyAct } from '#s/m/daily/v/DlyAct';
import { PageTab, TabRow } from '../parts';

export default view(DlyAct, (self) => (
  <node name="DlyAct">
    <node name="escortPage" node={self.cnt_SVs[0]} />
    <node name="tradePage" node={self.cnt_SVs[1]} />
    <TabRow>
      <PageTab name="escortTab" node={self.Bt_SVs[0]} text="护送神女" />
      <PageTab name="tradeTab" node={self.Bt_SVs[1]} text="跑商" />
    </TabRow>
  </node>
));
