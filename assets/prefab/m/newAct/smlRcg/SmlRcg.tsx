import { view } from '#kit';
import { SmlRcg } from '#s/m/newAct/smlRcg/v/SmlRcg';

export default view(SmlRcg, () => <node name="SmlRcg" />, { BtnStrs: '充值转盘,每日返利,消费赠礼' });
