import { view } from '#kit';
import { MarPan } from '#s/m/marry/v/home/MarPan';

export default view(
  MarPan,
  (self) => (
    <node name="MarPan">
      {[0, 1, 2, 3].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '仙缘,缘戒,信物,房屋' },
);
