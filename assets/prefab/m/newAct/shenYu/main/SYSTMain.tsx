import { view } from '#kit';
import { SYSTMain } from '#s/m/newAct/shenYu/v/altar/SYSTMain';

export default view(SYSTMain, () => <node name="SYSTMain" />, { BtnStrs: '神坛信息,神坛收益' });
