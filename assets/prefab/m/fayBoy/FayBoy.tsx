import { view } from '#kit';
import { FayBoy } from '#s/m/fayBoy/v/FayBoy';

export default view(FayBoy, () => <node name="FayBoy" />, {
  BtnStrs: '升级,进阶,仙药,玩具,潜能',
  dontChangeTitleByBtn: true,
  defultTitle: '仙童',
});
