import { view } from '#kit';
import { SYGuidP } from '#s/m/newAct/shenYu/v/book/SYGuidP';

export default view(SYGuidP, () => <node name="SYGuidP" />, { BtnStrs: '神域指南' });
