import { view } from '#kit';
import { ZHHT1 } from '#s/m/newAct/zhht/v/ZHHT1';

export default view(
  ZHHT1,
  (self) => (
    <node name="ZHHT1">
      <node name="phone" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '绑定手机' },
);
