import { Btn, Column, place, use, view } from '#kit';
import Place from '#prefab/m/guanKa/com/PasRnk';
import { TianXianUI } from '#s/m/fuBen/paTa/v/TianXianUI';
import { RId } from '#s/m/redDot/RId';
import { PasRnk } from '#s/m/stage/v/PasRnk';
import { Boss, storey, Tower } from '../parts';

export default view(TianXianUI, (self) => (
  <Tower
    self={self}
    name="TianXianUI"
    backdrop="bg_heaven"
    floor={storey('teal')}
    column={[350, -128]}
    badge={RId.TX_Btn_Ft}
  >
    <Column name="rankNd" x={186} y={240} gap={6}>
      {[0, 1, 2].map((at) => place(Place, { with: [use(PasRnk, { ref: self.ranks[at] })] }))}
    </Column>
    <Btn name="BT_RK" text="排行榜" tone="paper" form="s" x={186} y={90} onTap={self.openRanking} />
    <Boss self={self} x={186} y={-280} />
  </Tower>
));
