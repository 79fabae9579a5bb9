import { view } from '#kit';
import { XBActP } from '#s/m/newAct/fndBao/v/window/XBActP';

export default view(XBActP, () => <node name="XBActP" />, { BtnStrs: '寻宝,仓库,兑换' });
