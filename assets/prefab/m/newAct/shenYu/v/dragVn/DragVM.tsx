import { view } from '#kit';
import { DragVM } from '#s/m/newAct/shenYu/vein/v/DragVM';

export default view(DragVM, () => <node name="DragVM" />, { BtnStrs: '龙脉' });
