import { view } from '#kit';
import { ZroBuy } from '#s/m/newAct/zroBuy/v/ZroBuy';

const TABS = ['零元购', '仙玉超值', '元宝超值'];

export default view(ZroBuy, () => <node name="ZroBuy" />, { BtnStrs: TABS.join() });
