import { view } from '#kit';
import { SSSPan } from '#s/m/sect/beast/v/SSSPan';

export default view(
  SSSPan,
  (self) => (
    <node name="SSSPan">
      {['beast', 'trial'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '神兽,试炼' },
);
