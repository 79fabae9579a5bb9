import { view } from '#kit';
import { PassTaskRow } from '#prefab/com/pass';
import { SYTrTk } from '#s/m/newAct/shenYu/activity/v/pass/SYTrTk';

export default view(SYTrTk, (self) => <PassTaskRow self={self} name="SYTrTk" />);
