import { art, Btn, COLOR, Picture, Plate, RoundBtn, Row, Scroll, Text, tappable, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { QQRedPkg } from '#s/m/pt/v/redBag/QQRedPkg';
import { INNER } from '../poster';

const face = (name: string, tone: string, color: string) => (
  <sprite name={name} src={art(`button-${tone}-s-up`)} size={[140, 46]}>
    <Text role="heading" fontSize={24} color={color} size={[124, 36]} />
  </sprite>
);

export default view(QQRedPkg, (self) => (
  <Popup self={self} name="RedBag" size={[660, 720]} title="充值红包" gap={18}>
    <Scroll name="tiers" horizontal centred content={self.tierBox} size={[INNER, 52]} />
    {tappable(
      <node name="template" node={self.template} size={[140, 52]} active={false}>
        {face('Background', 'paper', COLOR.text)}
        {face('checkmark', 'red', COLOR.light)}
      </node>,
    )}
    <Picture src="i/com/top/festival" size={[INNER, 360]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} x={-140} />
      <sprite src="i/m/pt/redBag/packet" x={-140} />
      <Plate size={[270, 220]} x={140}>
        <Text role="light" fontSize={24} text="红包最高可得" y={74} />
        <Text ref={self.packetLb} role="title" fontSize={76} size={[240, 90]} y={6} />
        <Row height={32} y={-72}>
          <Text role="light" fontSize={24} text="至少" />
          <Text ref={self.leastLb} role="count" fontSize={26} color={COLOR.gold} />
        </Row>
      </Plate>
      <sprite name="multiple" ref={self.multiple} x={-70} y={110} />
      <RoundBtn kind="help" onTap={self.showRules} pin={{ right: 8, top: 6 }} />
    </Picture>
    <Row height={40}>
      <Text role="heading" text="充值" />
      <Text ref={self.needLb} role="number" fontSize={34} />
      <Text role="heading" text="元，仙玉照得，另送红包" />
    </Row>
    <Btn name="buy" text="立即充值" form="l" onTap={self.buy} />
  </Popup>
));
