import { COLOR, Plate, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FlowEq } from '#s/com/item/FlowEq';

export default view(FlowEq, (self) => (
  <Plate solid name="FlowEq" size={[270, 92]}>
    <ItemCell ref={self.cell} side={76} x={-87} />
    <Text role="title" fontSize={26} text="获得极品" align="left" x={-30} y={19} />
    <Text role="count" ref={self.itemName} fontSize={25} color={COLOR.gold} align="left" x={-30} y={-18} />
  </Plate>
));
