import { Bar, Btn, Card, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { AtTop } from '#prefab/m/grade/marks';
import { RahMst } from '#s/m/rahi/v/plate/RahMst';

export default view(RahMst, (self) => (
  <Popup self={self} name="RahMst" size={[620, 520]} title="强化大师">
    <Card deep size={[560, 224]}>
      <node node={self.nPlate} x={-190} />
      <Text ref={self.tStage} role="heading" fontSize={38} x={80} y={56} />
      <Text ref={self.tNeed} x={80} />
      <Bar ref={self.bar} width={320} x={80} y={-50} label={{ ref: self.tCount }} />
    </Card>
    <Attrs ref={self.attrs} width={560} />
    <Btn name="bUp" node={self.bUp} form="l" text="提升" onTap={self.onUp} />
    <AtTop node={self.nFull} />
  </Popup>
));
