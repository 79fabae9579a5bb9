import { view } from '#kit';
import { DSGLBig } from '#s/m/pet/v/evolve/DSGLBig';

export default view(
  DSGLBig,
  (self) => (
    <node name="DSGLBig">
      <node name="page0" node={self.holder} />
    </node>
  ),
  { BtnStrs: '进阶', dontChangeTitleByBtn: true, defultTitle: '宠物进阶' },
);
