import { view } from '#kit';
import { SknXUI } from '#s/m/skin/v/SknXUI';

export default view(SknXUI, () => <node name="SknXUI" />, { BtnStrs: '仙装,荣耀' });
