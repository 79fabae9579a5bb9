import { view } from '#kit';
import { SFamPan } from '#s/m/sect/fam/v/SFamPan';

export default view(SFamPan, () => <node name="SFamPan" />, { BtnStrs: '家族,成员' });
