import { view } from '#kit';
import { ZHHT } from '#s/m/newAct/zhht/v/ZHHT';

export default view(
  ZHHT,
  (self) => (
    <node name="ZHHT">
      <node name="phone" node={self.tabs[0]} active={false} />
      <node name="follow" node={self.tabs[1]} active={false} />
    </node>
  ),
  { BtnStrs: '绑定手机,关注仙讯' },
);
