import { view } from '#kit';
import { RahiMn } from '#s/m/rahi/v/RahiMn';

export default view(RahiMn, () => <node name="RahiMn" />, { BtnStrs: '异兽,命牌,幻兽,孵化,图鉴' });
