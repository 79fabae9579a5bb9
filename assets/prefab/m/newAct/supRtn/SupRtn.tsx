import { view } from '#kit';
import { SupRtn } from '#s/m/newAct/supRtn/v/SupRtn';

export default view(
  SupRtn,
  (self) => (
    <node name="SupRtn">
      <node name="page" node={self.nodeUI} />
    </node>
  ),
  { BtnStrs: '充值返利,超级返利,至尊回馈,消费赠礼' },
);
