import { view } from '#kit';
import { PYang } from '#s/m/pet/v/raise/PYang';

export default view(PYang, () => <node name="PYang" />, {
  BtnStrs: '升级,洗炼,转生',
});
