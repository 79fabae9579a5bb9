import { view } from '#kit';
import { YJPan } from '#s/m/yanJia/v/YJPan';

export default view(
  YJPan,
  (self) => (
    <node name="YJPan">
      {[0, 1, 2, 3].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '偃甲,铸甲,兵魂,兵卫' },
);
