import { view } from '#kit';
import { ZHHT } from '#s/m/newAct/zhht/v/ZHHT';

export default view(ZHHT, () => <node name="ZHHT" />, { BtnStrs: '绑定手机,关注仙讯' });
