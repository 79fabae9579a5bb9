import { view } from '#kit';
import { YJPan } from '#s/m/yanJia/v/YJPan';

export default view(
  YJPan,
  (self) => (
    <node name="YJPan">
      <node name="pages" node={self.holder} />
    </node>
  ),
  { BtnStrs: '偃甲,铸甲,兵魂,兵卫' },
);
