import { view } from '#kit';
import { Dragon } from '#s/m/dragon/v/Dragon';

export default view(
  Dragon,
  (self) => (
    <node name="Dragon">
      <node name="tab" node={self.tab} />
    </node>
  ),
  { BtnStrs: '培养,升星,龙魂' },
);
