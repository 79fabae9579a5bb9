import { view } from '#kit';
import { GkaPan } from '#s/m/stage/v/GkaPan';

export default view(
  GkaPan,
  (self) => (
    <node name="GkaPan">
      <node name="stage" node={self.tabs[0]} />
      <node name="idle" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '关卡,挂机' },
);
