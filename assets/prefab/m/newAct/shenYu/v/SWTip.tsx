import { Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SWTip } from '#s/m/newAct/shenYu/v/position/SWTip';

export default view(SWTip, (self) => (
  <Popup self={self} name="SWTip" size={[500, 400]} title="神位">
    <Text ref={self.lab_grad} role="heading" />
    <Text ref={self.lab_xingd} />
    <Text ref={self.lab_shenwlv} />
    <ItemRow node={self.reward} side={92} />
  </Popup>
));
