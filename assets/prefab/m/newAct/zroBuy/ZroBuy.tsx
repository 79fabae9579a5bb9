import { view } from '#kit';
import { ZroBuy } from '#s/m/newAct/zroBuy/v/ZroBuy';

const TABS = ['零元购', '仙玉超值', '元宝超值'];

export default view(
  ZroBuy,
  (self) => (
    <node name="ZroBuy">
      {TABS.map((_, at) => (
        <node name={`tab${at}`} node={self.tabs[at]} active={false} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join() },
);
