import { view } from '#kit';
import { SectPan } from '#s/m/sect/zongm/v/SectPan';

export default view(
  SectPan,
  (self) => (
    <node name="SectPan">
      {['hall', 'skills', 'members'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '大殿,功法,成员' },
);
