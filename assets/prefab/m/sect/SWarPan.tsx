import { view } from '#kit';
import { SWarPan } from '#s/m/sect/contest/v/SWarPan';

export default view(
  SWarPan,
  (self) => (
    <node name="SWarPan">
      {['stage', 'first', 'ranking'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '宗主争夺,伤害排行,伤害排行' },
);
