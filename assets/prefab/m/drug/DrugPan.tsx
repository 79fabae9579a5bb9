import { view } from '#kit';
import { DrugWrap } from '#s/m/drug/v/DrugWrap';

export default view(
  DrugWrap,
  (self) => (
    <node name="DrugPan">
      <node name="pills" node={self.tabs[0]} />
      <node name="godPills" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '丹药,神丹' },
);
