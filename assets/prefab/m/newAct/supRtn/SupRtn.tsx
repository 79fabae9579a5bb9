import { view } from '#kit';
import { SupRtn } from '#s/m/newAct/supRtn/v/SupRtn';

export default view(SupRtn, () => <node name="SupRtn" />, { BtnStrs: '充值返利,超级返利,至尊回馈,消费赠礼' });
