import { Card, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { SYHmRk } from '#s/m/newAct/shenYu/v/beast/SYHmRk';
import { SYHRIt } from '#s/m/newAct/shenYu/v/beast/SYHRIt';

const place = view(SYHRIt, (self) => (
  <Card name="SYHRIt" size={[576, 80]}>
    <sprite ref={self.SpriteRank} size={[50, 50]} x={-246} />
    <Text ref={self.LabelRank} role="heading" fontFamily="serif" x={-246} />
    <Head ref={self.NodeHead} side={60} x={-176} />
    <node name="SpriteVip" node={self.SpriteVip} x={-176} y={-26} />
    <Text ref={self.LabelName} role="name" align="left" size={[240, 32]} x={-132} />
    <Text ref={self.LabelHarm} role="number" align="right" x={274} />
  </Card>
));

export default view(SYHmRk, (self) => (
  <DialogPage name="SYHmRk" size={[650, 780]}>
    <VirtualList
      ref={self.scrollview}
      render={self.onRenderItem}
      item={place}
      size={[592, 600]}
      inset={6}
      ground={<Card deep />}
    />
    <Text name="SpriteNo" node={self.SpriteNo} role="heading" text="暂无伤害记录" />
    <Row height={40} gap={14}>
      <Text text="我的排名" />
      <Text ref={self.LabelRank} role="number" fontSize={26} />
      <Text text="我的伤害" />
      <Text ref={self.LabelHarm} role="number" fontSize={26} />
    </Row>
  </DialogPage>
));
