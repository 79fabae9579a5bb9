import { view } from '#kit';
import { FyBySn } from '#s/m/fayBoy/v/FyBySn';

export default view(FyBySn, () => <node name="FyBySn" />, {
  BtnStrs: '金童,玉女',
  dontChangeTitleByBtn: true,
  defultTitle: '仙童皮肤',
});
