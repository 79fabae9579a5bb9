import { BIG, BigPage, VirtualList, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { OLRwd } from '#s/m/newAct/welfre/v/tasks/OLRwd';
import { OLRwIt } from '#s/m/newAct/welfre/v/tasks/OLRwIt';
import { countedRow } from '../parts';

const row = view(OLRwIt, (self) =>
  countedRow(
    self,
    'OLRwIt',
    <node name="time" node={self.timeNd} x={232} y={-40}>
      <Countdown ref={self.timeLb} fontSize={24} />
    </node>,
  ),
);

export default view(OLRwd, (self) => (
  <BigPage name="OLRwd" grows="list" gap={10}>
    <node name="adNd" node={self.adNd} size={[BIG.width, 120]} />
    <VirtualList ref={self.scroll} render={self.renderRow} item={row} size={[BIG.width, 850]} />
  </BigPage>
));
