/*
 * A popup previewing a piece to be forged, with its icon, name and type above a longer
 * description. Popup receives the whole controller, while the texts are wired one by one.
 */
import { Card, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { EqpDaZTips } from '#s/m/eqpDev/v/build/EqpDaZTips';

export default view(EqpDaZTips, (self) => (
  <Popup self={self} name="EqpDaZTips" size={[540, 440]} title="打造预览">
    <node size={[480, 120]}>
      <ItemCell ref={self.iIcon} side={108} x={-150} />
      <Text ref={self.tName} role="name" fontSize={30} align="left" x={-72} y={22} />
      <Text ref={self.tType} align="left" x={-72} y={-22} />
    </node>
    <Card deep size={[480, 200]}>
      <Text ref={self.tDesc} fontSize={24} lineHeight={42} width={440} />
    </Card>
  </Popup>
));
