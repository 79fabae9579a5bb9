import { view } from '#kit';
import { Holders } from '#prefab/m/pet/com/tabbed';
import { SYCptP } from '#s/m/newAct/shenYu/activity/v/tasks/SYCptP';

export default view(SYCptP, (self) => <Holders name="SYCptP" tabs={self.tabs} count={2} />, { BtnStrs: '外域,内域' });
