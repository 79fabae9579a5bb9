import { art, COLOR, Plate, Row, Text, turning, view } from '#kit';
import { VipUp } from '#s/m/vip/v/levelUp/VipUp';

export default view(VipUp, (self) => (
  <node name="VipUp">
    <node name="badge" node={self.badge} y={-250}>
      <sprite src={art('glow')} size={[700, 600]} color={COLOR.veil} y={-40} />
      <sprite src={art('rays')} size={[460, 460]} color={COLOR.gold} with={[turning(12)]} />
      <sprite ref={self.picture} scale={1.2} />
      <Plate solid size={[380, 76]} y={-150}>
        <Row height={70} gap={6}>
          <Text role="title" fontSize={38} text="恭喜升至" />
          <Text ref={self.tier} role="title" fontSize={50} />
          <Text ref={self.level} role="title" fontSize={52} />
        </Row>
      </Plate>
    </node>
    <Plate solid name="hint" node={self.hint} size={[290, 42]} active={false}>
      <Text role="light" text="VIP已提升，有礼包可领取" />
    </Plate>
  </node>
));
