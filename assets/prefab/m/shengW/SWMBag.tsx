import { view } from '#kit';
import { SWMBag } from '#s/m/newAct/shengW/v/SWMBag';

export default view(SWMBag, () => <node name="SWMBag" />, { BtnStrs: '圣物,升星' });
