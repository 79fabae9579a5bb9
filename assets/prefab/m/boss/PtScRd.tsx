import { art, Badge, Bar, Btn, Card, COLOR, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { PtScRd } from '#s/m/boss/pstBos/v/PtScRd';

const tier = (
  <Card size={[590, 122]}>
    <Text name="LabelScore" role="number" fontSize={36} x={-222} y={14} />
    <Text role="caption" text="积分" fontSize={21} x={-222} y={-24} />
    <Row name="LayoutReward" anchor={[0, 0.5]} x={-150} gap={12} scale={0.9} />
    <sprite name="SpriteMask" src={art('white')} color={COLOR.veil} opacity={50} size={[578, 110]} />
    <sprite name="SpriteGain" src={art('seal-claimed')} x={218} />
  </Card>
);

export default view(PtScRd, (self) => (
  <DialogPage name="PtScRd" size={[650, 924]}>
    <Row gap={10} height={56}>
      <Text role="heading" text="今日积分" />
      <Text name="CurJF" ref={self.CurJF} role="number" fontSize={30} />
      <Bar ref={self.bar} size={[360, 26]} />
    </Row>
    <VirtualList ref={self.ItmList} render={self.renderTier} item={tier} size={[590, 660]} />
    <Btn name="BT_get" form="l" text="领取" onTap={self.claim}>
      <Badge name="redDot" node={self.redDot} x={104} y={28} />
    </Btn>
  </DialogPage>
));
