import { view } from '#kit';
import { SYCptP } from '#s/m/newAct/shenYu/activity/v/tasks/SYCptP';

export default view(SYCptP, () => <node name="SYCptP" />, { BtnStrs: '外域,内域' });
