/*
 * Binds SectPan to a bare named node and passes BtnStrs with it.
 */
import { view } from '#kit';
import { SectPan } from '#s/m/sect/zongm/v/SectPan';

export default view(SectPan, () => <node name="SectPan" />, { BtnStrs: '大殿,功法,成员' });
