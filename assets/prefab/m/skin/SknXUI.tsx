import { view } from '#kit';
import { SknXUI } from '#s/m/skin/v/SknXUI';

export default view(
  SknXUI,
  (self) => (
    <node name="SknXUI">
      {['outfits', 'glory'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '仙装,荣耀' },
);
