import { view } from '#kit';
import { SkinUI } from '#s/m/skin/v/SkinUI';

export default view(
  SkinUI,
  (self) => (
    <node name="SkinUI">
      {['skins', 'suits', 'festive', 'regal'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '时装,套装,庆典,御用' },
);
