import { view } from '#kit';
import { CusAssist } from '#m/battle/dev/CusAssist';
import { Holder } from './pieces';

export default view(
  CusAssist,
  (self) => (
    <node name="CusAssist">
      <Holder node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '辅助设置' },
);
