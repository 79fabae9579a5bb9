import { place, view } from '#kit';
import page from '#prefab/m/newAct/shenYu/v/SYBag';
import { SYBagP } from '#s/m/newAct/shenYu/activity/v/bag/SYBagP';

export default view(SYBagP, () => <node name="SYBagP">{place(page, {})}</node>);
