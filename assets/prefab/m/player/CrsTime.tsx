import { COLOR, Plate, Text, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { SpriteCd } from '#s/m/sect/zoo/v/marks/SpriteCd';

/** How long a trap still waits. */
export default view(SpriteCd, (self) => (
  <Plate name="CrsTime" size={[100, 32]}>
    <node name="light" />
    <Text ref={self.LabelDesc} role="count" fontSize={18} x={-26} />
    <Clock ref={self.LabelTime} fontSize={20} color={COLOR.gold} />
  </Plate>
));
