/*
 * Gives the GkaPan window an empty root and two button labels.
 */
import { view } from '#kit';
import { GkaPan } from '#s/m/stage/v/GkaPan';

export default view(GkaPan, () => <node name="GkaPan" />, { BtnStrs: '关卡,挂机' });
