import { art, Badge, BIG, Btn, Card, Rich, Strip, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CBRnIt } from '#s/m/xinFCB/v/offers/CBRnIt';

export default view(CBRnIt, (self) => (
  <Card name="CBRnIt" size={[BIG.width, 150]}>
    <Strip size={[BIG.width - 24, 38]} y={47} />
    <Rich ref={self.title} align="left" x={-300} y={47} />
    <Text ref={self.progress} role="number" color="#ffffff" align="right" x={300} y={47} />
    <ItemRow node={self.cells} gap={10} anchor={[0, 0.5]} x={-308} y={-21} />
    <node name="btnParent" node={self.btnParent} x={232} y={-22}>
      <Btn name="never" tone="off" width={152} text="未达成" onTap={self.claim} />
      <Btn name="go" tone="jade" width={152} text="前往" onTap={self.go} />
      <Btn name="get" width={152} text="领取" onTap={self.claim} />
      <sprite name="got" src={art('seal-claimed')} scale={0.8} />
    </node>
    <Badge name="redNd" node={self.redNd} x={298} y={0} />
  </Card>
));
