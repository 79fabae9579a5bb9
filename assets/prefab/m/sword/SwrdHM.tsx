import { view } from '#kit';
import { SwrdHM } from '#s/m/swordH/v/SwrdHM';

export default view(SwrdHM, () => <node name="SwrdHM" />, { BtnStrs: '剑魂,合成,图录,剑阵' });
