import { view } from '#kit';
import { SHSJTP } from '#s/m/shsjt/v/SHSJTP';

export default view(
  SHSJTP,
  (self) => (
    <node name="SHSJT">
      <node name="pages" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '山海图鉴' },
);
