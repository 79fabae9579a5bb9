import { view } from '#kit';
import { SFamPan } from '#s/m/sect/fam/v/SFamPan';

export default view(
  SFamPan,
  (self) => (
    <node name="SFamPan">
      {['home', 'members'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '家族,成员' },
);
