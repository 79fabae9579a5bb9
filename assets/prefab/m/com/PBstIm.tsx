import { art, place, use, view } from '#kit';
import UnitHead from '#prefab/com/BatUnitHead';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import { PBstIm } from '#s/com/pet/v/PBstIm';

export default view(PBstIm, (self) => (
  <node name="PBstIm" size={[116, 130]}>
    {place(UnitHead, { y: 14, with: [use(BatUnitHead, { ref: self.head })] })}
    <sprite name="chosen" node={self.chosen} src={art('cell-chosen')} size={[92, 92]} y={14} active={false} />
  </node>
));
