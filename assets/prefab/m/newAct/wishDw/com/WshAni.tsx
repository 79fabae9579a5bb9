import { view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { WshAni } from '#s/m/newAct/fndBao/v/wish/WshAni';

export default view(WshAni, (self) => <AwardPopup self={self} name="WshAni" />);
