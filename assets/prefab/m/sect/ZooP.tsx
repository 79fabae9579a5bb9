/*
 * Binds ZooP to a bare named node and passes BtnStrs with it.
 */
import { view } from '#kit';
import { ZooP } from '#s/m/sect/zoo/v/ZooP';

export default view(ZooP, () => <node name="ZooP" />, { BtnStrs: '灵兽园' });
