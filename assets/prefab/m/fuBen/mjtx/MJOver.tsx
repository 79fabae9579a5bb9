import { Skeleton } from '#engine';
import { skeleton } from '#engine/markup';
import { Btn, Plate, use, Veil, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MJOver } from '#s/m/fuBen/mjtx/v/map/MJOver';

export default view(MJOver, (self) => (
  <node name="MJOver">
    <Veil />
    <node y={190} with={[use(Skeleton, { ref: self.bAnim, skeletonData: skeleton('e/prefab/pass/Pass') })]} />
    <Plate node={self.prizeArea} solid size={[660, 176]} y={-80}>
      <ItemRow node={self.nPrize} side={96} gap={24} height={126} onDark />
    </Plate>
    <Btn name="bClose" text="确 定" form="l" y={-240} onTap={self.confirm} />
  </node>
));
