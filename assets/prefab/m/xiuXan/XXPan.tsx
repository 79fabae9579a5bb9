import { view } from '#kit';
import { XXPan } from '#s/m/xiuXan/v/XXPan';

export default view(
  XXPan,
  (self) => (
    <node name="XXPan">
      {['realm', 'rebirth', 'ascension'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '境界,转生,飞升' },
);
