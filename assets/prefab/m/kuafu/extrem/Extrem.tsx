/*
 * Builds the survival event's page: a picture explaining the three layers, tabs for the prizes of
 * two layers, a list of prize bands, and a foot with hours, state and sign-up. A tab change goes
 * to chooseLayer, and the list calls renderBand for its bands.
 */
import { BigPage, Btn, Card, COLOR, Picture, Plate, Row, Tabs, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { Extrem } from '#s/m/kuaFu/extrem/v/page/Extrem';
import { RULES } from '#s/m/kuaFu/ids';

/**
 * Picture, name and goal of each layer, in playing order. Three plates of 204 with gaps of 8 take
 * 628, so a fourth would not fit the 652 page width.
 */
const LAYERS = [
  ['i/m/player/img_yinyaoshi', '第一层', '夺得银钥匙'],
  ['i/m/player/img_jinyaoshi', '第二层', '夺得金钥匙'],
  ['i/m/pHdIcn/6103', '第三层', '开启宝箱'],
];

/**
 * A plain element with no component of its own, so renderBand has to fill in the places and the
 * prizes. The prize row is anchored at its left end, so it grows to the right from x -110 whatever
 * the number of prizes.
 */
const band = (
  <Card size={[648, 100]}>
    <Text name="places" role="heading" x={-226} />
    <ItemRow anchor={[0, 0.5]} x={-110} />
  </Card>
);

/**
 * The sign-up button and the grey closed button lie on the same spot, so one should be visible at
 * a time. Both call signUp, which therefore also runs on a tap while the event is closed.
 */
export default view(Extrem, (self) => (
  <BigPage name="Extrem" grows="list" gap={10}>
    <Picture src="i/m/kuafu/extrem/top" height={380}>
      <Help msgId={RULES.survival} x={288} pin={{ top: 6 }} />
      <Row gap={8} pin={{ bottom: 12 }}>
        {LAYERS.map(([src, name, goal]) => (
          <Plate solid size={[204, 76]}>
            <sprite src={src} size={[56, 56]} x={-66} />
            <Text role="title" fontSize={26} text={name} align="left" x={-30} y={15} />
            <Text role="light" color={COLOR.gold} text={goal} align="left" x={-30} y={-17} />
          </Plate>
        ))}
      </Row>
    </Picture>
    <Tabs texts={['一层排名奖励', '二层排名奖励']} tabWidth={220} onChange={self.chooseLayer} />
    <VirtualList ref={self.prizes} render={self.renderBand} item={band} stretch={0.6} size={[652, 426]} gap={6} />
    <node name="foot" size={[652, 110]}>
      <Text ref={self.hours} role="number" align="left" x={-316} y={32} />
      <Text name="state" ref={self.state} align="left" x={-316} />
      <Text name="times" ref={self.times} align="left" x={-316} y={-32} />
      <Btn name="signUp" node={self.signBtn} form="l" text="报名进入" x={196} onTap={self.signUp} />
      <Btn name="closed" node={self.closedBtn} form="l" tone="off" text="尚未开启" x={196} onTap={self.signUp} />
    </node>
  </BigPage>
));
