/*
 * Binds SSSPan to a bare named node and passes BtnStrs with it.
 */
import { view } from '#kit';
import { SSSPan } from '#s/m/sect/beast/v/SSSPan';

export default view(SSSPan, () => <node name="SSSPan" />, { BtnStrs: '神兽,试炼' });
