import { view } from '#kit';
import { ZHHT1 } from '#s/m/newAct/zhht/v/ZHHT1';

export default view(ZHHT1, () => <node name="ZHHT1" />, { BtnStrs: '绑定手机' });
