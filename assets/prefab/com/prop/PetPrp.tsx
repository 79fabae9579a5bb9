/*
 * An item cell with count, description, chosen frame and effect.
 */
import { art, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetPrp } from '#s/com/v/PetPrp';

/**
 * Cell, frame and effect share y 15, which leaves the foot for the description; move them together
 * or the frame slips off the cell.
 */
export default view(PetPrp, (self) => (
  <node name="PetPrp" size={[130, 130]}>
    <ItemCell ref={self.cell} y={15} />
    <sprite name="chosen" node={self.seltNd} src={art('cell-chosen')} size={[98, 98]} y={15} active={false} />
    <Text name="count" ref={self.numLb} role="count" align="right" x={44} y={-17} />
    <Text name="description" ref={self.descLb} fontSize={20} size={[130, 28]} y={-51} />
    <node name="effect" node={self.amiNd} y={15} />
  </node>
));
