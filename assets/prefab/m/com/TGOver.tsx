import { Skeleton } from '#engine';
import { skeleton } from '#engine/markup';
import { Btn, Column, Plate, use, Veil, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TGOver } from '#s/m/com/v/TGOver';

export default view(TGOver, (self) => (
  <node name="TGOver">
    <Veil />
    <node name="YHBox" node={self.YHBox} y={220} />
    <node
      name="bAnim"
      y={190}
      with={[use(Skeleton, { ref: self.bAnim, skeletonData: skeleton('e/prefab/pass/Pass') })]}
    />
    <Column anchor={[0.5, 1]} y={10} gap={36}>
      <Plate name="prizes" size={[660, 176]}>
        <ItemRow node={self.nPrize} side={96} gap={24} height={126} onDark />
      </Plate>
      <Btn name="bClose" form="l" label={{ ref: self.btnText }} onTap={self.confirm} />
    </Column>
  </node>
));
