import { view } from '#kit';
import { XBActP } from '#s/m/newAct/fndBao/v/window/XBActP';

export default view(
  XBActP,
  (self) => (
    <node name="XBActP">
      <node name="nodeUI" node={self.nodeUI} />
    </node>
  ),
  { BtnStrs: '寻宝,仓库,兑换' },
);
