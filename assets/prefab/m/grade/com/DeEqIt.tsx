/*
 * Draws an equipment slot in layers: a faded picture of the piece, the item cell over it, then a
 * plus at the lower right and a badge at the upper right.
 */
import { art, Badge, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DeEqIt } from '#s/m/grade/v/cells/DeEqIt';

export default view(DeEqIt, (self) => (
  <sprite name="DeEqIt" src={art('cell-0')} size={[92, 92]}>
    <sprite name="iconBg" ref={self.iconBg} size={[70, 70]} opacity={150} />
    <ItemCell name="itmeNd" ref={self.cell} side={92} />
    <sprite name="jiaNd" node={self.jiaNd} src={art('round-plus')} size={[34, 34]} x={24} y={-24} />
    <Badge node={self.redNd} x={38} y={38} />
  </sprite>
));
