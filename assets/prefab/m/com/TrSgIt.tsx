import { art, CELL } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';

/** A cell of a warehouse's grid. */
export default (
  <node name="TrSgIt" size={[CELL.bag, CELL.bag]}>
    <ItemCell name="NodeProp" side={104} />
    <sprite name="Select" src={art('cell-chosen')} size={[CELL.bag, CELL.bag]} active={false}>
      <sprite src={art('check-mark')} x={32} y={-32} />
    </sprite>
  </node>
);
