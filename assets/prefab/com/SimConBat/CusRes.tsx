import { view } from '#kit';
import { CusRes } from '#m/battle/dev/CusRes';
import { Holder } from './pieces';

export default view(
  CusRes,
  (self) => (
    <node name="CusRes">
      <Holder node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '资源预览' },
);
