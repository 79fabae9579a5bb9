import { view } from '#kit';
import { XXPan } from '#s/m/xiuXan/v/XXPan';

export default view(XXPan, () => <node name="XXPan" />, { BtnStrs: '境界,转生,飞升' });
