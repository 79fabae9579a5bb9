import { view } from '#kit';
import { SkinUI } from '#s/m/skin/v/SkinUI';

export default view(SkinUI, () => <node name="SkinUI" />, { BtnStrs: '时装,套装,庆典,御用' });
