import { view } from '#kit';
import { MthPan } from '#s/m/sect/montan/v/MthPan';

export default view(MthPan, () => <node name="MthPan" />, { BtnStrs: '仙山守护,仙宗战,御剑飞行' });
