import { view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { AwardPopup } from '#prefab/com/timedAward';
import { HEqAward } from '#s/m/hero/v/equip/HEqAward';

export default view(HEqAward, (self) => (
  <AwardPopup self={self} name="HEqAward">
    <ItemCell ref={self.cell} side={170} y={60} />
  </AwardPopup>
));
