/*
 * Binds SWarPan to a bare named node and passes BtnStrs with it.
 */
import { view } from '#kit';
import { SWarPan } from '#s/m/sect/contest/v/SWarPan';

export default view(SWarPan, () => <node name="SWarPan" />, { BtnStrs: '宗主争夺,伤害排行,伤害排行' });
