import { view } from '#kit';
import { Grade } from '#s/m/grade/v/window/Grade';

export default view(
  Grade,
  (self) => (
    <node name="Grade">
      {['mount', 'wing', 'weapon', 'treasure', 'circles'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '坐骑,羽翼,光武,法宝,法阵' },
);
