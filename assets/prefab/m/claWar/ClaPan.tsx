import { view } from '#kit';
import { ClaPan } from '#s/m/claWar/v/ClaPan';

export default view(
  ClaPan,
  (self) => (
    <node name="ClaPan">
      <node name="own" node={self.pages[0]} />
      <node name="all" node={self.pages[1]} />
    </node>
  ),
  { BtnStrs: '我的战队,战队列表' },
);
