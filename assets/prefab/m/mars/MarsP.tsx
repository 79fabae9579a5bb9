import { view } from '#kit';
import { MarsP } from '#s/m/mars/v/MarsP';

export default view(
  MarsP,
  (self) => (
    <node name="MarsP">
      <node name="pages" node={self.holder} />
    </node>
  ),
  { BtnStrs: '战神,战骑,神阶,战宝,星变' },
);
