import { view } from '#kit';
import { DSGLBig } from '#s/m/pet/v/evolve/DSGLBig';

export default view(DSGLBig, () => <node name="DSGLBig" />, {
  BtnStrs: '进阶',
  dontChangeTitleByBtn: true,
  defultTitle: '宠物进阶',
});
