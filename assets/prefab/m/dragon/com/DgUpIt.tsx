/*
 * One item tile with its count, its name and a minus button for taking some back.
 */
import { RoundBtn, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DgUpIt } from '#s/m/dragon/v/raise/DgUpIt';

/**
 * The minus button starts hidden, so the controller has to switch micon on.
 */
export default view(DgUpIt, (self) => (
  <node name="DgUpIt" size={[112, 140]}>
    <ItemCell ref={self.cell} side={100} y={12} />
    <Text name="num" ref={self.num} role="count" align="right" x={44} y={-22} />
    <Text name="txtName" ref={self.txtName} role="number" fontSize={19} y={-55} />
    <RoundBtn kind="minus" name="micon" node={self.micon} onTap={self.onLess} x={38} y={50} active={false} />
  </node>
));
