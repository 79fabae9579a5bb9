import { view } from '#kit';
import { SmlRcg } from '#s/m/newAct/smlRcg/v/SmlRcg';

export default view(
  SmlRcg,
  (self) => (
    <node name="SmlRcg">
      {[0, 1, 2].map((tab) => (
        <node name={`page${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '充值转盘,每日返利,消费赠礼' },
);
