import { view } from '#kit';
import { Holders } from '#prefab/m/pet/com/tabbed';
import { SYActKH } from '#s/m/newAct/shenYu/activity/v/SYActKH';

export default view(SYActKH, (self) => <Holders name="SYActKH" tabs={self.tabs} count={4} />, {
  BtnStrs: '签到,许愿榜,累充,战令',
});
