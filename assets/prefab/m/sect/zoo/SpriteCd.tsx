import { COLOR, Plate, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { SpriteCd } from '#s/m/sect/zoo/v/marks/SpriteCd';

export default view(SpriteCd, (self) => (
  <Plate name="SpriteCd" size={[230, 58]}>
    <Text ref={self.LabelDesc} role="light" fontSize={18} size={[216, 24]} y={13} />
    <Countdown ref={self.LabelTime} role="count" fontSize={22} timeFm="H:i:s" color={COLOR.gold} y={-12} />
  </Plate>
));
