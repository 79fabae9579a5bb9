import { view } from '#kit';
import { SYActKH } from '#s/m/newAct/shenYu/activity/v/SYActKH';

export default view(SYActKH, () => <node name="SYActKH" />, {
  BtnStrs: '签到,许愿榜,累充,战令',
});
