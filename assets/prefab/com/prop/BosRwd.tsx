/*
 * A boss reward: an item cell filling an 86 square, with a small mark at its upper left.
 */
import { view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { BosRwd } from '#s/com/v/BosRwd';

const SIDE = 86;

export default view(BosRwd, (self) => (
  <node name="BosRwd" size={[SIDE, SIDE]}>
    <ItemCell node={self.nde_prop} ref={self.cell} side={SIDE} />
    <sprite name="mark" ref={self.spr_mak} x={-18} y={32} scale={0.85} />
  </node>
));
