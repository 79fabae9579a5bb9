import { view } from '#kit';
import { RepPan } from '#s/m/sect/reputa/v/RepPan';

export default view(RepPan, () => <node name="RepPan" />, { BtnStrs: '声望' });
