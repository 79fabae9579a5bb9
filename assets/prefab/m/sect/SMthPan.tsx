import { view } from '#kit';
import { MthPan } from '#s/m/sect/montan/v/MthPan';

export default view(
  MthPan,
  (self) => (
    <node name="MthPan">
      {['guard', 'war', 'race'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '仙山守护,仙宗战,御剑飞行' },
);
